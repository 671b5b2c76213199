namespace Zarvel.Game.Combat;

/// <summary>A person's thrower on his own client: holds the picked grenade, cooks it, and throws it from the camera.</summary>
public sealed class LocalPlayerThrower : Thrower, IFrameStep
{
    [Inject] GranadeManger _grenadeManager = null!;
    [Inject] ThrowerSettings _throwerSettings = null!;
    [Inject(ForOwner = true)] WeaponLevelDataService _weaponLevelDataService = null!;
    [Inject("MainCamera", ForOwner = true)] Camera _camera = null!;

    GrenadeStatus[] _grenadeStatus = [];
    GranadeSO? _currentGrenade;
    float _currentDelay;
    float _timer;

    /// <summary>Whether the grenade is being cooked.</summary>
    public bool TimerActivated { get; private set; }

    public ThrowInfo ThrowInfo { get; private set; }

    protected override void OnStartAuthority()
    {
        Register(this);
        Post(new SetThrowerContainersEvent(_camera.SceneObject));
        _grenadeStatus = Array.ConvertAll(Grenades.Grenades, grenade => new GrenadeStatus(grenade, 0));
        Post(new LocalGrenadeStatusUpdated(_grenadeStatus));
    }

    protected override void OnStopAuthority() => UnRegister(this);

    [Subscribe]
    public void OnRequestThrowerContainer(RequestThrowerContainerEvent e) => Post(new SetThrowerContainersEvent(_camera.SceneObject));

    [Subscribe]
    public void OnSetThrowerContainers(SetThrowerContainersEvent e) => SetAimTransform(e.AimTransform);

    [Subscribe]
    public void OnSetEquippedGrenades(SetEquippedGrenades e)
    {
        foreach (var status in _grenadeStatus)
            status.AvailableCount = e.GrenadeData.FirstWith(status.Settings.GranadeType, carried => carried.Grenade).Amount;
        Post(new LocalGrenadeStatusUpdated(_grenadeStatus));
    }

    [Subscribe]
    public void OnInventoryWheelItemPicked(InventoryWheelItemPickedEvent e)
    {
        if (e.ItemType == ItemType.Weapon)
            PutAway();
        if (e.ItemType != ItemType.Granade)
            return;
        if (Array.Find(Grenades.Grenades, kind => kind.GranadeType.ToString() == e.ItemId) is not { } picked)
            return;

        Post(new LocalGrenadeActivatedEvent(picked));
        Post(new SetThrowerStatus(true));
    }

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e) => _currentGrenade = e.Settings;

    [Subscribe]
    public void OnGrenadeInputEnabled(GrenadeInputEnabledEvent e) => ShowInHand(_currentGrenade);

    [Subscribe]
    public void OnGrenadeInputDisabled(GrenadeInputDisabledEvent e) => ShowInHand(null);

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e)
    {
        if (_currentGrenade != null)
        {
            SetThrowerActive(e.Status);
            TimerActivated = false;
            _timer = _currentDelay = _currentGrenade.ExplosionDelay;
            Post(new LocalGranadeTimerUpdateEvent(0));
        }

        Post(new LocalGrenadeStatusUpdated(_grenadeStatus));
    }

    [Subscribe]
    public void OnToggleThrowingTimer(ToggleThrowingTimerEvent e)
    {
        if (!IsActive)
            return;

        TimerActivated = !TimerActivated;
        _timer = _currentDelay;
        Post(new ThrowingTimerToggledEvent(TimerActivated));
    }

    [Subscribe]
    public void OnUpdateThrowTrajectory(UpdateThrowTrajectoryEvent e) => ThrowInfo = e.Info;

    [Subscribe]
    public void OnThrowGrenade(ThrowGrenadeEvent e)
    {
        if (_currentGrenade is not { } grenade || AimTransform is null)
            return;

        var index = _grenadeManager.IndexOfSettings(grenade);
        var level = _weaponLevelDataService.LevelOf(WeaponIdentifier.GetId(grenade.GranadeType));
        var flight = _throwerSettings.GetTrajectory(AimTransform, e.Info);
        Log.Info($"OnThrowGrenade Event index: {index}. startPosition: {flight.StartPosition}");
        SpawnAndThrowGrenade(flight.StartPosition, flight.StartVelocity, flight.Gravity, GetTimerTime(grenade), index, level);
        Post(new LocalGrenadeUsedEvent(grenade.GranadeType));
        PutAway();
    }

    [Subscribe]
    public void OnShowInventoryWheel(ShowInventoryWheelEvent e) => PutAway();

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => PutAway();

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => PutAway();

    public void FrameStep()
    {
        if (!HasAuthority || !IsActive)
            return;

        if (TimerActivated)
            _timer -= Time.Delta;

        // A grenade cooked for too long is put away, not lost.
        if (_timer <= 0)
            PutAway();
        Post(new LocalGranadeTimerUpdateEvent(TimerActivated ? 1 - _timer / _currentDelay : 0));
    }

    float GetTimerTime(GranadeSO grenade) =>
        TimerActivated ? float.Lerp(grenade.ExplosionMinDelay, _currentDelay, _timer / _currentDelay) : grenade.NotActivatedExplosionDelay;

    static void PutAway() => Post(new SetThrowerStatus(false));
}
