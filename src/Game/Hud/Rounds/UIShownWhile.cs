namespace Zarvel.Game.Hud;

/// <summary>Shows a widget for as long as something holds of the match's mode.</summary>
public sealed class UIShownWhile(Widget content, Func<GameModeBase, bool> holds) : Component, IFrameStep
{
    [Inject] GameModeBase _gameMode = null!;

    public void FrameStep() => content.Active = holds(_gameMode);
}
