namespace Zarvel.Game.Hud;

/// <summary>How many rounds each side has won, the player's own first; hidden until one has been decided.</summary>
public sealed class UIRoundsWon : BusComponent
{
    public required Label _tally;

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        if (e.Round == 1)
            _tally.Active = false;
    }

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        var results = e.RoundsResults ?? [];
        var (own, other) = LocalSide.Sort(results.Count(round => round.WinnerTeamId == 1), results.Count(round => round.WinnerTeamId == 2));
        _tally.Set($"{own}:{other}");
        _tally.Active = true;
    }
}
