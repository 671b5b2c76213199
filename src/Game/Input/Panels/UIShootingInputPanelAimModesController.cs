namespace Zarvel.Game.Input;

/// <summary>The touch gestures that switch to a weapon's alternative fire, and the moments that end close aiming.</summary>
public sealed class UIShootingInputPanelAimModesController(
    UIShootingInputPanel panel, InputSettingsSO settings, DebugOptionsManager options) : BusService
{
    readonly DoubleTapDetector _doubleTapDetector = new(panel._touchArea.SceneObject);
    readonly FingerUpDownDetector _fingerUpDownDetector = new(panel._touchArea.SceneObject);

    public Weapon? Weapon => panel.Weapon;

    bool CanGoFullAuto => Weapon is { UsingSecondaryFireMode: true, CanUseFullAutoInAltFire: true };

    public override void Initialize()
    {
        _doubleTapDetector.OnDoubleTap += OnDoubleTapDetected;
        _fingerUpDownDetector.OnFingerUpDown += OnFingerUpDownDetected;
        base.Initialize();
    }

    public override void Dispose()
    {
        _doubleTapDetector.Destroy();
        _fingerUpDownDetector.Destroy();
        base.Dispose();
    }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => ReturnToPrimaryFireMode();

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => ReturnToPrimaryFireMode();

    [Subscribe]
    public void OnHolster(ShootingInputPanelHolsterEvent e) => ReturnToPrimaryFireMode();

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            ReturnToPrimaryFireMode();
    }

    [Subscribe]
    public void OnWeaponFireModeChanged(WeaponFireModeChangedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            _fingerUpDownDetector.Enabled = !e.UsingPrimaryFireMode;
    }

    public void Update()
    {
        _doubleTapDetector.DistanceThreshold = ScreenUtils.InchesToPixels(settings.SecondaryFireDoubleTapDistanceThresholdInch);
        _doubleTapDetector.TimeThreshold = settings.SecondaryFireDoubleTapTimeThreshold;
        _doubleTapDetector.MinFingerDownTime = settings.SecondaryFireDoubleTapMinFingerDownTime;
        _fingerUpDownDetector.DistanceThreshold = ScreenUtils.InchesToPixels(settings.SecondaryFireFingerUpDownDistanceThresholdInch);
        _fingerUpDownDetector.TimeThreshold = settings.SecondaryFireFingerUpDownTimeThreshold;
        if (CanGoFullAuto && Weapon is { UsingAltFireMode: false } && panel.AutoFireOnEnemyEnabled())
            Post(new EnableFireModeAltEvent());
    }

    public void OnFingerUp(Finger finger)
    {
        if (Weapon is { UsingAltFireMode: true })
            Post(new DisableFireModeAltEvent());
    }

    void OnDoubleTapDetected(Finger finger)
    {
        var listening = panel.SceneObject.ActiveInScene && NavigationManager.CurrentNavigationType == NavigationType.Buttonless;
        if (listening && Weapon is { UsingSecondaryFireMode: true, HasAltFireMode: true, UsingAltFireMode: false })
            Post(new EnableFireModeAltEvent());
    }

    void OnFingerUpDownDetected()
    {
        if (!CanGoFullAuto || !panel.CrosshairOnEnemy || !options.GetValue(DebugOption.FullAutoOnFingerUpDown))
            return;

        Post(new EnableFireModeAltEvent());
        Post(new SetAutoFireAtEnemyProgressFullEvent());
    }

    void ReturnToPrimaryFireMode()
    {
        if (Weapon is { UsingSecondaryFireMode: true })
            Post(new SetPrimaryFireModeEvent());
    }
}
