namespace Zarvel.Game.Competition;

/// <summary>A few lines of the table around the row that the league view shows, with the player's own lit.</summary>
public sealed class UILeagueExcerpt : Component
{
    public required UILeague _league;
    public required Line[] _lines;
    public required Style _ownStyle;
    public required Style _shownStyle;
    public required Style _otherStyle;

    [Inject] UserRepresentation _userRepresentation = null!;

    protected override void OnCreated() => _league.OnVisibleRankChanged += Show;

    protected override void OnDestroyed() => _league.OnVisibleRankChanged -= Show;

    void Show(PlayerRankingData shown, bool isOwn)
    {
        var table = _league.CurrentRank.GetSubLeague().RankingList;
        var first = Math.Max(0, Math.Min(table.IndexOf(shown) - _lines.Length / 2, table.Count - _lines.Length));
        foreach (var (i, line) in _lines.Index())
        {
            line.Plate.Active = first + i < table.Count;
            if (!line.Plate.Active)
                continue;

            var row = table[first + i];
            line.Show(row, row.User.Id == _userRepresentation.User.Id ? _ownStyle : row == shown ? _shownStyle : _otherStyle);
        }
    }

    public sealed record Style(Look Plate, Colour Ink);

    public sealed record Line(Panel Plate, Label Place, Label Name, Label Fame)
    {
        public void Show(PlayerRankingData row, Style style)
        {
            Plate.Look = style.Plate;
            Place.Text = row.ShownPlace;
            Name.Set($"{row.ShownName}");
            Fame.Text = row.ShownFame;
            Place.Colour = Name.Colour = Fame.Colour = style.Ink;
        }
    }
}
