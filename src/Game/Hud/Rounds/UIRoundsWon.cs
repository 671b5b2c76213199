namespace Zarvel.Game.Hud;

/// <summary>How many rounds each side has won, the player's own first.</summary>
public sealed class UIRoundsWon : BusComponent
{
    public required Label _tally;

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        var results = e.RoundsResults ?? [];
        var (own, other) = LocalSide.Sort(results.Count(round => round.WinnerTeamId == 1), results.Count(round => round.WinnerTeamId == 2));
        _tally.Set($"{own}:{other}");
    }
}
