namespace Zarvel.Game.Hud;

/// <summary>How many rounds each side has won, the player's own first. He may have come after them, or change sides.</summary>
public sealed class UIRoundsWon : Component, IFrameStep
{
    public required Label _tally;

    [Inject] GameModeBase _gameMode = null!;
    (int Own, int Other)? _shown;

    public void FrameStep()
    {
        var won = LocalSide.Sort(_gameMode.Team1RoundsWon, _gameMode.Team2RoundsWon);
        if (won == _shown)
            return;

        _shown = won;
        _tally.Set($"{won.Blue}:{won.Red}");
    }
}
