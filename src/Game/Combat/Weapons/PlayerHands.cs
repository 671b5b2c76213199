namespace Zarvel.Game.Combat;

/// <summary>Shows a weapon, a grenade or a shield in a fighter's hands. It listens on every peer, since all of them draw him.</summary>
public sealed class PlayerHands(PlayerWeaponController owner)
{
    GrenadeContainer? _grenadeContainer;
    ShieldHolderContainer? _shieldHolderContainer;

    public WeaponContainer? WeaponContainer { get; private set; }

    PlayerAnimationController? Animation => owner.Get<PlayerAnimationController>();

    public void StartListening() => Register(this);

    public void StopListening() => UnRegister(this);

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e) => FindMounts(e.SceneObjectId, firstPerson: false);

    [Subscribe]
    public void OnPlayerModelChangedToFPP(PlayerModelChangedToFPPEvent e) => FindMounts(e.SceneObjectId, firstPerson: true);

    [Subscribe]
    public void OnPlayerModelChangedToTPP(PlayerModelChangedToTPPEvent e) => FindMounts(e.SceneObjectId, firstPerson: false);

    [Subscribe]
    public void OnShieldPickedUp(ShieldPickedUpEvent e)
    {
        if (e.SceneObjectId == owner.SceneObject.Id)
            ShowShieldHolder();
    }

    [Subscribe]
    public void OnShieldDropped(ShieldDroppedEvent e)
    {
        if (e.SceneObjectId == owner.SceneObject.Id)
            ShowWeapon();
    }

    /// <summary>Puts the current weapon's model on its mount and takes over the weapon's poses.</summary>
    public void LoadWeapon()
    {
        if (owner.CurrentSettings is not { } settings)
            return;

        Animation?.SetAnimatorOverrideFromWeaponSettings(settings);
        WeaponContainer?.ShowModelFromWeaponSettings(settings);
    }

    /// <summary>Puts a grenade's model on its mount and takes over the grenade's poses.</summary>
    public void LoadGrenade(GranadeSO settings)
    {
        if (_grenadeContainer is null)
            return;

        _grenadeContainer.LoadModelFromGrenadeSettings(settings);
        Animation?.SetAnimatorOverrideFromGrenadeSettings(settings);
    }

    public void ShowWeapon()
    {
        Show(weapon: true);
        LoadWeapon();
    }

    public void ShowGrenade() => Show(grenade: true);

    /// <summary>For a fighter whom the local player only watches: his poses come with his animator.</summary>
    public void ShowGrenadeOrWeapon(GranadeSO? grenade)
    {
        if (grenade is not null)
            _grenadeContainer?.LoadModelFromGrenadeSettings(grenade);
        Show(weapon: grenade is null, grenade: grenade is not null);
    }

    public void ShowShieldHolder() => Show(shield: true);

    public void HideGrenade() => _grenadeContainer?.SetVisible(false);

    void Show(bool weapon = false, bool grenade = false, bool shield = false)
    {
        // Who carries a shield has its handle wherever others have their weapon.
        if (weapon && owner.Get<PlayerShieldController>() is { CarryingShield: true })
            (weapon, shield) = (false, true);
        WeaponContainer?.SetVisible(weapon);
        _grenadeContainer?.SetVisible(grenade);
        _shieldHolderContainer?.SetVisible(shield);
    }

    void FindMounts(int sceneObjectId, bool firstPerson)
    {
        if (sceneObjectId != owner.SceneObject.Id || owner.Get<PlayerModelContainer>(In.Children, inactive: true) is not { } character)
            return;

        var model = firstPerson ? character.FppContainer : character.TppContainer;
        WeaponContainer = model.Get<WeaponContainer>(In.Children, inactive: true);
        _grenadeContainer = model.Get<GrenadeContainer>(In.Children, inactive: true);
        _shieldHolderContainer = model.Get<ShieldHolderContainer>(In.Children, inactive: true);
        if (WeaponContainer is null)
            Log.Error("No WeaponContainer found in character model", owner);
        ShowWeapon();
    }
}
