/*
 * Turns two buttons into movement messages. The lean-out button moves a progress between 0 and 1
 * over the configured time and posts it on each frame step, starting from wherever it stands when
 * the thumb goes down or up. The slide button keeps the stick's last direction and whether the
 * fighter is running, and reads both on release.
 */
namespace Zarvel.Game.Input;

/// <summary>Leans out of the cover that the fighter faces, for as long as it is held.</summary>
public sealed class UIClassicNavigationLeanOutButton() : UIClassicNavigationButton(ClassicNavigationButtonType.LeanOut), IFrameStep
{
    [Inject] ClassicNavigationSettingsSO _settings = null!;

    PlayerStance? _localPlayerStance;
    float _leanOutProgress;
    float _leanOutStart;
    float _leanOutEnd;
    float _leanOutTimer;
    bool _canLeanOut;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _localPlayerStance = e.LocalController.Get<PlayerStance>();

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        // The stances of other fighters arrive here too and must not switch this button.
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;

        _canLeanOut = e.Stance.Has(PlayerStance.Stance.LookingAtObstacle);
        RefreshVisibility();
    }

    public void FrameStep()
    {
        // While aiming, the lean is left to others, such as the shoot button, which posts its own;
        // the timer stands still meanwhile.
        if (_localPlayerStance is null || _localPlayerStance.CurrentStance.Has(PlayerStance.Stance.Aiming))
            return;

        _leanOutTimer += Time.Delta;
        // Released at 0.4, the lean runs from 0.4 down to 0 over the full time, and the clamp then
        // holds it at the end value.
        _leanOutProgress = float.Lerp(_leanOutStart, _leanOutEnd, Maths.Clamp01(_leanOutTimer / _settings.LeanOutTime));
        Post(new SetDragLeanOutEvent(_leanOutProgress));
    }

    public void StartLeaningOut() => LeanTo(1);

    public void StopLeaningOut() => LeanTo(0);

    protected override bool ButtonVisible() => base.ButtonVisible() && _canLeanOut;

    // Hidden, it takes no steps: a lean that it had left would go on unasked at the next cover.
    protected override void OnDisabled()
    {
        // Posted only if some lean is left, so hiding an idle button does not undo a lean set
        // elsewhere.
        if (_leanOutProgress > 0)
            Post(new SetDragLeanOutEvent(0));
        // Must precede StopLeaningOut, which takes the progress as its starting point; both ends
        // are then 0.
        _leanOutProgress = 0;
        StopLeaningOut();
    }

    protected override void OnButtonPressed() => StartLeaningOut();

    protected override void OnButtonReleased(bool pointerInside) => StopLeaningOut();

    void LeanTo(float end) => (_leanOutStart, _leanOutEnd, _leanOutTimer) = (_leanOutProgress, end, 0);
}

/// <summary>Slides the way that the stick points, or straight ahead from a stand.</summary>
public sealed class UIClassicNavigationSlideButton() : UIClassicNavigationButton(ClassicNavigationButtonType.Slide)
{
    [Inject] PlayerStanceInformer _stanceInformer = null!;

    Vector2 _movementJoystickDirection = Vector2.UnitY;
    bool _moving;

    [Subscribe]
    public void OnMovePointer(MovePointerEvent e) => _movementJoystickDirection = e.Movement;

    [Subscribe]
    public void OnStartedFreeRun(StartedFreeRunEvent e) => _moving = true;

    [Subscribe]
    public void OnStoppedFreeRun(StoppedFreeRunEvent e) => _moving = false;

    protected override void OnButtonReleased(bool pointerInside)
    {
        if (!pointerInside)
            return;

        // When neither running nor sliding, the remembered stick direction is out of date, so the
        // slide goes straight ahead.
        Post(new MovementSwipeEvent(_moving || _stanceInformer.Sliding() ? _movementJoystickDirection : Vector2.UnitY));
        Post(new BlockMovementDuringSlideEvent());
    }
}
