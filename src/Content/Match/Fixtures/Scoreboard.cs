namespace Zarvel.Content;

/// <summary>Writes the points on a board above an arena's end, the local team's in blue on the left.</summary>
sealed class Scoreboard(Numeral own, Numeral other, bool showsScores) : BusComponent
{
    (int Team1, int Team2) _points;
    bool _asTeam2;

    /// <param name="showsScores">The round's scores, in a mode that has no points.</param>
    public static SceneObject Of(Arena arena, bool showsScores = false)
    {
        var boards = new SceneObject("Scoreboards");
        foreach (var board in arena.Fittings.Where(fitting => fitting.Kind.Name == nameof(Scoreboard)))
            boards.Add(Create(board, showsScores));
        return boards;
    }

    static SceneObject Create(Fitting board, bool showsScores)
    {
        var (size, depth) = (board.Size, -board.Size.Z / 2 - 0.1f);
        var own = Numeral.Create(new(-size.X / 4, size.Y * 0.55f, depth), size.Y / 2, Looks.ColourOf("BlueGlow"));
        var other = Numeral.Create(new(size.X / 4, size.Y * 0.55f, depth), size.Y / 2, Looks.ColourOf("RedGlow"));
        var face = new SceneObject("Scoreboard") { own, other, new Scoreboard(own, other, showsScores) };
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

    [Subscribe]
    public void OnTeamScoreUpdated(TeamScoreUpdatedEvent e)
    {
        if (showsScores)
            OnYardPointsUpdated(new(e.Team1Score, e.Team2Score));
    }

    /// <summary>Only the mode with one war zone has such clocks, and there they are what counts.</summary>
    [Subscribe]
    public void OnZoneTimerUpdated(ZoneTimerUpdatedEvent e)
    {
        var clocks = (Maths.RoundToInt(e.Team1Timer), Maths.RoundToInt(e.Team2Timer));
        if (clocks != _points)
            OnYardPointsUpdated(new(clocks.Item1, clocks.Item2));
    }

    void Show() => (own.Text, other.Text) = _asTeam2 ? ($"{_points.Team2}", $"{_points.Team1}") : ($"{_points.Team1}", $"{_points.Team2}");
}
