namespace Zarvel.Game.Input;

/// <summary>Where the weapon's crosshair rests, and its glide back there after a shot.</summary>
public sealed partial class UIShootingInputPanelCrosshairController : Component, IFrameStep, ILateStep
{
    const float Middle = 0.5f;

    [Inject] CrosshairSettingsSO _crosshairSettings = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    WeaponSettingsSO? _weaponSettings;
    Vector2 _crosshairSlideStartPosition;
    Vector2 _crosshairSlideEndPosition;
    float _retractionTimer;
    float _stayInPlaceTimer;
    bool _retractingPaused;

    public event Action? OnCrosshairRetracted;

    public bool RetractingCrosshair { get; private set; }
    public float RetractionProgressNormalized => Maths.InverseLerp(0, Glide.LastTime, _retractionTimer);
    public int RetractionDirection => _crosshairSlideStartPosition.Y > _crosshairSlideEndPosition.Y ? -1 : 1;
    public bool RetractingDown => RetractingCrosshair && RetractionDirection < 0;
    public bool RetractingUp => RetractingCrosshair && RetractionDirection > 0;
    public Weapon? Weapon => ShootingPanel.Weapon;

    UIShootingInputPanel ShootingPanel => field ??= SceneObject.Need<UIShootingInputPanel>();
    Widget Crosshair => ShootingPanel.CrosshairTransform;
    Area PanelRect => SceneObject.Need<Widget>().Rect;
    Curve Glide => _crosshairSettings.CrosshairMovementAnimationCurve;

    protected override void OnEnabled() => Register(this);

    protected override void OnDisabled()
    {
        _startAimProgressImage.Fill = 0;
        _leanOutProgress.Clear();
        UnRegister(this);
    }

    [Subscribe]
    public void OnWeaponFireModeChanged(WeaponFireModeChangedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId && !e.ChangedAltFire)
            ResetCrosshairPosition();
    }

    public void FrameStep()
    {
        if (RetractingCrosshair && !_retractingPaused)
            Retract();
    }

    public void InitializeCrosshairForWeapon(WeaponSettingsSO weaponSettings)
    {
        _weaponSettings = weaponSettings;
        StopRetractingCrosshair(resetPosition: true);
    }

    public void StartRetractingCrosshair(float stayInPlaceTime)
    {
        RetractingCrosshair = true;
        _crosshairSlideStartPosition = Crosshair.LocalPosition;
        _crosshairSlideEndPosition = GetCrosshairStartingPosition();
        _retractionTimer = 0;
        _stayInPlaceTimer = stayInPlaceTime;
    }

    public void FinishRetractingCrosshair()
    {
        if (!RetractingCrosshair)
            return;

        StopRetractingCrosshair(resetPosition: true);
        OnCrosshairRetracted?.Invoke();
    }

    /// <summary>Ends a glide without telling anybody.</summary>
    public void StopRetractingCrosshair(bool resetPosition)
    {
        RetractingCrosshair = _retractingPaused = false;
        if (resetPosition)
            ResetCrosshairPosition();
    }

    public void OnReadyAim() => StopRetractingCrosshair(resetPosition: false);

    public void ResetCrosshairPosition()
    {
        Crosshair.LocalPosition = GetCrosshairStartingPosition();
        _recoilTransform.Position = Vector2.Zero;
    }

    public void OnFingerDown(Finger finger) =>
        _retractingPaused = RetractingCrosshair && _debugOptionsManager.GetValue(DebugOption.HoldCrosshairRetraction);

    public void OnFingerUp(Finger finger) => _retractingPaused = false;

    public Vector2 GetCrosshairStartingPosition()
    {
        var share = Weapon is { UsingSecondaryFireMode: true }
            ? _crosshairSettings.SecondaryCrosshairPositionY
            : GetCrosshairStartingPositionYNormalized();
        return new Vector2(0, Maths.Lerp(PanelRect.Min.Y, PanelRect.Max.Y, NavigationManager.IsPhysical ? Middle : share));
    }

    public float GetCrosshairStartingPositionYNormalized() => _weaponSettings?.CrosshairPositionY ?? Middle;

    public float GetNormalizedCrosshairPositionY() => Maths.InverseLerp(PanelRect.Min.Y, PanelRect.Max.Y, Crosshair.LocalPosition.Y);

    void Retract()
    {
        var gliding = _stayInPlaceTimer <= 0;
        if (gliding)
            _retractionTimer += Time.Delta;
        else
            _stayInPlaceTimer -= Time.Delta;

        var share = Maths.Clamp01(Glide.Evaluate(_retractionTimer));
        Crosshair.LocalPosition = Vector2.Lerp(_crosshairSlideStartPosition, _crosshairSlideEndPosition, share);
        Post(new AimEvent(Crosshair.ScreenPosition, Crosshair.LocalPosition, Vector2.Zero, WeaponReady: true, RotateToCrosshair: false));
        if (gliding && _retractionTimer >= Glide.LastTime)
            FinishRetractingCrosshair();
    }
}
