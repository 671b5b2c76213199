namespace Zarvel.Content;

/// <summary>Writes the points on a board above an arena's end, the local team's in blue on the left.</summary>
sealed class Scoreboard(Numeral own, Numeral other) : BusComponent
{
    (int Team1, int Team2) _points;
    bool _asTeam2;

    public static SceneObject Create(Fitting board)
    {
        var (size, depth) = (board.Size, -board.Size.Z / 2 - 0.1f);
        var own = Numeral.Create(new(-size.X / 4, size.Y * 0.55f, depth), size.Y / 2, Looks.ColourOf("BlueGlow"));
        var other = Numeral.Create(new(size.X / 4, size.Y * 0.55f, depth), size.Y / 2, Looks.ColourOf("RedGlow"));
        var face = new SceneObject("Scoreboard") { own, other, new Scoreboard(own, other) };
        face.Pose = new(board.Box.At, board.Box.Turn + 180);
        return face;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Show();
    }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        _asTeam2 = e.TeamId == (int)Ownership.Team2;
        Show();
    }

    [Subscribe]
    public void OnYardPointsUpdated(YardPointsUpdatedEvent e)
    {
        _points = (e.BlueTeamPoints, e.RedTeamPoints);
        Show();
    }

    void Show() => (own.Text, other.Text) = _asTeam2 ? ($"{_points.Team2}", $"{_points.Team1}") : ($"{_points.Team1}", $"{_points.Team2}");
}
