namespace Zarvel.Game.Combat;

/// <summary>A fighter's weapons: which he carries, which is in his hand on every peer, and whether it may fire.</summary>
public abstract class PlayerWeaponController : NetworkComponent
{
    [Inject] WeaponsListSO _weaponsList = null!;
    [Inject] PlayerAnimationSettingsSO _animationSettings = null!;
    [Inject] Context _diContainer = null!;

    readonly List<Weapon> _weapons = [];
    readonly List<Weapon> _equippedWeapons = [];
    Routine? _changingWeaponCoroutine;
    bool _infiniteAmmo;

    /// <summary>Raised once for each shot that leaves.</summary>
    public event Action? WeaponFiredEvent;

    [Synced(nameof(SyncWeaponIndex))] public int WeaponIndex { get; private set => Set(ref field, value); } = -1;

    /// <summary>None until the first swap; on a remote owner it changes only when the server has answered.</summary>
    public Weapon? CurrentWeapon { get; private set; }

    public WeaponSettingsSO? CurrentSettings => CurrentWeapon?.Settings;
    public IReadOnlyList<Weapon> EquippedWeapons => _equippedWeapons;
    public WeaponContainer? WeaponContainer => Hands.WeaponContainer;

    /// <summary>What the current weapon's level adds; known on the server.</summary>
    public WeaponUpgradeStats WeaponUpgradeStats { get; private set; }

    public bool ChangingWeapon { get; private set; }
    public bool Reloading => CurrentWeapon is { Reloading: true };

    /// <summary>One weapon for each entry of the weapons list, carried or not.</summary>
    protected IReadOnlyList<Weapon> Weapons => _weapons;

    protected PlayerHands Hands => field ??= new PlayerHands(this);
    protected PlayerStance Stance => field ??= SceneObject.Need<PlayerStance>();

    protected override void OnCreated()
    {
        LoadWeapons();
        Hands.StartListening();
    }

    protected override void OnDestroyed()
    {
        Hands.StopListening();
        UnRegisterIfRegistered(this);
    }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => ResetAllWeapons();

    [Subscribe]
    public void OnPlayerStateUpdated(PlayerStateUpdatedEvent e)
    {
        if (e.SceneObjectId != SceneObject.Id || e.CurrentState == PlayerTeamController.PlayerState.Alive)
            return;

        ResetAllWeapons();
        ShowWeaponsContainer();
    }

    public void LoadWeapons()
    {
        for (var index = _weapons.Count; index < _weaponsList.Weapons.Length; index++)
        {
            var weapon = new Weapon(_weaponsList.Weapons[index], index, SceneObject.Id);
            _diContainer.Inject(weapon);
            _weapons.Add(weapon);
        }
    }

    /// <summary>Says which weapons are carried, at least one, and takes the first in hand at once.</summary>
    public void SetEquippedWeapons(ReadOnlySpan<int> weaponsIndexes)
    {
        _equippedWeapons.Clear();
        foreach (var index in weaponsIndexes)
            _equippedWeapons.Add(_weapons[index]);
        SwapWeapon(_equippedWeapons[0].WeaponIndex, instant: true);
    }

    /// <summary>An animated swap is dropped while another runs; an instant one cuts it short.</summary>
    public void SwapWeapon(int weaponIndex, bool instant)
    {
        var level = GetWeaponLevel(_weapons[weaponIndex].Settings.Weapon);
        if (instant)
        {
            StopChangeWeaponAnimation();
            SwapWeaponInstant(weaponIndex, level);
        }
        else if (!ChangingWeapon)
        {
            _changingWeaponCoroutine = Run(ChangeWeapon(weaponIndex, level));
        }
    }

    public void StopChangeWeaponAnimation()
    {
        _changingWeaponCoroutine?.Stop();
        _changingWeaponCoroutine = null;
        ChangingWeapon = false;
    }

    public void TryToShoot(bool autoFire)
    {
        if (ChangingWeapon || CurrentWeapon is null || WeaponContainer is not { SceneObject.ActiveInScene: true })
            return;

        for (var shots = CurrentWeapon.Shoot(autoFire, _infiniteAmmo); shots > 0; shots--)
            WeaponFiredEvent?.Invoke();
    }

    public void ResetAllWeapons()
    {
        foreach (var weapon in _weapons)
            weapon.InstantReload();
    }

    public void SetInfiniteAmmo(bool infiniteAmmo) => _infiniteAmmo = infiniteAmmo;

    /// <summary>The distance at which the current weapon's recoil offsets apply, by stance and fire mode.</summary>
    public float GetWeaponTargetRecoil()
    {
        if (CurrentWeapon?.Settings.RecoilData is not { } recoil)
            return 0;

        var crouched = Stance.CurrentStance.HasAny(PlayerStance.Stance.Crouching | PlayerStance.Stance.StandingFromCrouch);
        if (CurrentWeapon.UsingSecondaryFireMode)
            return crouched ? recoil.SecondaryFireModeTargetDistanceCrouch : recoil.SecondaryFireModeTargetDistance;
        return crouched ? recoil.TargetDistanceCrouch : recoil.TargetDistance;
    }

    public Vector3 GetBulletExitPosition() => WeaponContainer?.GetBulletExitPosition() ?? SceneObject.Position;

    public void PlayShootSound(Vector3 target) => WeaponContainer?.PlayFireAnimation(target);

    public void PlayHitSound() => WeaponContainer?.ActiveWeaponModel?.ConfirmHit();

    public void ShowWeaponsContainer() => Hands.ShowWeapon();

    public void ShowGrenadeContainer() => Hands.ShowGrenade();

    public void ShowGrenadeOrWeapon(GranadeSO? grenade) => Hands.ShowGrenadeOrWeapon(grenade);

    public void ShowShieldHolderContainer() => Hands.ShowShieldHolder();

    public virtual void DeactivateWeapon() => CurrentWeapon?.DeactivateWeapon();

    protected virtual int GetWeaponLevel(WeaponSettingsSO.WeaponType type) => 0;

    protected void UpdateWeapons()
    {
        var seconds = Time.Delta;
        foreach (var weapon in _weapons)
            weapon.Update(seconds);
    }

    IEnumerator<Wait> ChangeWeapon(int weaponIndex, int weaponLevel)
    {
        ChangingWeapon = true;
        yield return Wait.Seconds(_animationSettings.ChangeWeaponStep1Duration);
        SwapWeaponInstant(weaponIndex, weaponLevel);
        yield return Wait.Seconds(_animationSettings.ChangeWeaponStep2Duration);
        ChangingWeapon = false;
    }

    void SwapWeaponInstant(int weaponIndex, int weaponLevel)
    {
        if (IsServer)
            ServerSwapWeapon(weaponIndex, weaponLevel);
        else if (HasAuthority)
            CmdSwapWeapon(weaponIndex, weaponLevel);
    }

    [Command]
    public void CmdSwapWeapon(int weaponIndex, int weaponLevel)
    {
        if (Sent(weaponIndex, weaponLevel))
            return;
        ServerSwapWeapon(weaponIndex, weaponLevel);
    }

    void ServerSwapWeapon(int weaponIndex, int weaponLevel)
    {
        if (NotServer())
            return;
        if (_weapons.ElementAtOrDefault(weaponIndex) is not { } weapon)
            return;

        SyncWeaponIndex(WeaponIndex, weaponIndex);
        WeaponUpgradeStats = weapon.Settings.LevelUpgrades.ElementAtOrDefault(weaponLevel);
    }

    void SyncWeaponIndex(int old, int index)
    {
        LoadWeapons();
        if (_weapons.ElementAtOrDefault(index) is not { } weapon || weapon == CurrentWeapon)
            return;

        CurrentWeapon = weapon;
        WeaponIndex = index;
        if (HasAuthority)
        {
            Post(new LocalPlayerWeaponChangedEvent(weapon));
            weapon.SetPrimaryFireMode();
        }

        Hands.LoadWeapon();
    }
}
