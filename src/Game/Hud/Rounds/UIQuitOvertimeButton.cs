/*
 * Asks the points manager every frame whether the match can be finished and overtime is on, and
 * shows the button only while both hold. A click ends the game through the same manager.
 */
namespace Zarvel.Game.Hud;

/// <summary>Lets the player end a match that has gone into overtime.</summary>
public sealed class UIQuitOvertimeButton : Component, IFrameStep
{
    public required Button _quitButton;
    public required Widget _quitButtonGameObject;
    [Inject] YardModePointsManager _yardModePointsManager = null!;

    public void FrameStep() =>
        _quitButtonGameObject.Active = _yardModePointsManager.CanFinishGameDuringMatch() && _yardModePointsManager.OverTimer;

    public void OnButtonClick() => _yardModePointsManager.FinishGameAndQuit();

    protected override void OnStarted() => _quitButton.Clicked += OnButtonClick;
}
