namespace Zarvel.Game.Input;

/// <summary>A panel that aims: it owns one finger, or hears the mouse, and tells the fighter of every move of the crosshair.</summary>
public abstract partial class UIAimInputPanelBase : BusComponent, ILateStep
{
    public required Widget _touchArea;

    [Inject] protected DebugOptionsManager _debugOptionsManager = null!;
    [Inject] protected PlayerStanceInformer _playerStanceInformer = null!;
    [Inject] protected InputSettingsSO _inputSettings = null!;
    [Inject] protected UIInventoryWheel _inventoryWheel = null!;

    float _aimReadyDragTimer;
    bool _dead;

    public required Widget CrosshairTransform { get; init; }

    /// <summary>Set by who switches the panel off only to hold fire.</summary>
    public bool LooksOnly { get; set; }

    /// <summary>Whether the mouse turns the view through this panel.</summary>
    public bool Looks => IsLive || (LooksOnly && SceneObject.ActiveInScene);

    /// <summary>Whether the weapon has been raised by a drag or by its fire mode.</summary>
    public bool AimReady { get; protected set; }

    /// <summary>The signed pixels of the drag that raises the weapon, and afterwards of the drag that frees the crosshair.</summary>
    public float AimReadyDragDistance { get; protected set; }

    public float AimReadyDragProgress => Math.Abs(AimReadyDragDistance) / DragDistanceToStartAimPx();

    /// <summary>Under the classic scheme a button fires, and the panel only turns the aim.</summary>
    protected static bool ShootButtonActive => NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Shoot);

    [Subscribe]
    public void OnPhysicalInputAim(PhysicalInputAimEvent e)
    {
        var middle = Vector2.Truncate(Screen.Size / 2);
        if (Looks)
            Post(new AimEvent(middle, Vector2.Zero, e.CrosshairMoveDelta, AimEventAimReady(), RotateToCrosshair: true));
    }

    [Subscribe]
    public void OnSprintPerkRotateCharacter(SprintPerkRotateCharacterEvent e)
    {
        // Hidden panels hear this too, and each answer would turn the fighter once more. A sprint disables the shown one.
        if (SceneObject.ActiveInScene)
            PostAim(new Vector2(e.RotationSpeedNormalized, 0));
    }

    [Subscribe]
    public virtual void OnLocalPlayerKilled(LocalPlayerKilledEvent e)
    {
        _dead = true;
        StopAiming(fingerUp: false, clearFinger: true);
    }

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => _dead = false;

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            StopAiming(fingerUp: false, clearFinger: false);
    }

    [Subscribe]
    public void OnStopShooting(RequestStopShootingEvent e) => StopAiming(fingerUp: false, clearFinger: false);

    [Subscribe]
    public void OnInventoryWheelShown(InventoryWheelShownEvent e) => DisablePanelWhenInventoryIsShown();

    // A drag that stalls before it has raised the weapon starts anew.
    public void LateStep()
    {
        var dragging = PanelReady() && !_dead && FingerDown && !AimReady && AimReadyDragDistance != 0;
        if (dragging && (_aimReadyDragTimer += Time.Delta) > _inputSettings.DragTimeToStartAim)
            ResetDragValues();
    }

    /// <summary>The drag that leans out fully.</summary>
    public float ShortLeanOutScreenDistancePx() => ScreenUtils.InchesToPixels(_inputSettings.ShortLeanOutScreenDistanceInch);

    protected abstract bool PanelReady();

    protected abstract float DragDistanceToStartAimPx();

    protected virtual void DisablePanelWhenInventoryIsShown() => SceneObject.Active = false;

    protected virtual bool AimEventAimReady() => AimReady;

    protected virtual void StartAiming()
    {
        Post(new AimingStartedEvent());
        ResetDragValues();
    }

    protected virtual void ReadyAim()
    {
        AimReadyDragDistance = 0;
        AimReady = true;
        ResetDragValues();
    }

    protected virtual void StopAiming(bool fingerUp, bool clearFinger)
    {
        if (clearFinger)
            ReleaseFinger();
        AimReady = false;
        ResetDragValues();
    }

    protected virtual void ResetDragValues()
    {
        AimReadyDragDistance = 0;
        _aimReadyDragTimer = 0;
    }

    protected bool Option(DebugOption option) => _debugOptionsManager.GetValue(option);

    void PostAim(Vector2 moveDelta) =>
        Post(new AimEvent(CrosshairTransform.ScreenPosition, CrosshairTransform.LocalPosition, moveDelta, AimEventAimReady(), true));
}
