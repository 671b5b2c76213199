namespace Zarvel.Game.Competition;

/// <summary>What the details of every ranking row show: who, where, how far he moved, and a pulse while his place moves up.</summary>
public abstract class UIRankingDetails : Component
{
    public required Label _nameText;
    public required Label _leagueNameText;
    public required Label _placeText;
    public required Label _rankUpText;
    public required Label _rankDownText;
    public required Label _fameText;
    public required UICountdownTimer _countdownTimer;
    public required Graphic _rankPlaceBackground;
    public Colour _advancingColor = new(0, 1, 0, 1);
    public float _duration = 1.5f;
    public Ease _ease = Ease.InOutSine;
    public Colour _playerNameColor = Colour.White;
    public Colour _myPlayerNameColor = Colour.White;

    [Inject] LeagueAndTournamentNamesSO _names = null!;
    readonly GroupTween _advancingColorGroup = new();

    protected LeagueAndTournamentNamesSO Names => _names;

    protected override void OnCreated()
    {
        Pulses(_rankPlaceBackground.Colour, colour => _rankPlaceBackground.Colour = colour);
        Pulses(_leagueNameText.Colour, colour => _leagueNameText.Colour = colour);
    }

    protected override void OnDisabled() => Tween.Kill(_advancingColorGroup);

    public void SetAdvancing(bool advancing)
    {
        Tween.Kill(_advancingColorGroup);
        _advancingColorGroup.SetProgress(0);
        if (advancing)
            _advancingColorGroup.DOProgress(1, _duration).With(_ease).Loops(-1, LoopType.BackAndForth);
    }

    protected void Pulses(Colour from, Action<Colour> set) => _advancingColorGroup.Add(new GroupColorTween(from, _advancingColor, set));

    protected void SetRow(PlayerRankingData row, string competitionName, bool myPlayer)
    {
        _nameText.Set($"{row.ShownName}");
        _nameText.Colour = myPlayer ? _myPlayerNameColor : _playerNameColor;
        _leagueNameText.Text = competitionName;
        _placeText.Text = row.ShownPlace;
        _fameText.Text = row.ShownFame;

        var change = row.Ranking.RankChange;
        _rankUpText.Active = change > 0;
        _rankDownText.Active = change < 0;
        _rankUpText.Text = _rankDownText.Text = StringFormat.FormatWithCommas(change);
    }
}
