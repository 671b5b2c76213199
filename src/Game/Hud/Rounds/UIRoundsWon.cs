namespace Zarvel.Game.Hud;

/// <summary>How many rounds each side has won, the player's own first; hidden until one has been decided.</summary>
public sealed class UIRoundsWon : BusComponent
{
    public required Label _tally;
    bool _gameIsOver;

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        var results = e.RoundsResults ?? [];
        var (own, other) = LocalSide.Sort(results.Count(round => round.WinnerTeamId == 1), results.Count(round => round.WinnerTeamId == 2));
        _tally.Set($"{own}:{other}");
        _tally.Active = true;
    }

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => _gameIsOver = true;

    /// <summary>After a game's end this is how the next one begins, still before its introduction.</summary>
    [Subscribe]
    public void OnResetRound(ResetRoundEvent e)
    {
        if (_gameIsOver)
            _tally.Active = _gameIsOver = false;
    }
}
