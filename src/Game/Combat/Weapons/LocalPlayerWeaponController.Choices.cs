namespace Zarvel.Game.Combat;

// What the player takes in hand, and in which fire mode.
public sealed partial class LocalPlayerWeaponController
{
    [Inject(ForOwner = true)] PlayerCameraModeController _cameraModeController = null!;

    bool _secondaryFireModeEnabled = true;
    bool _waitUntilGrenadeThrowEndEvent;

    public void SetCanUseSecondaryFireMode(bool canUse) => _secondaryFireModeEnabled = canUse;

    [Subscribe]
    public void OnSetPrimaryFireMode(SetPrimaryFireModeEvent e) => CurrentWeapon?.SetPrimaryFireMode();

    [Subscribe]
    public void OnSetSecondaryFireMode(SetSecondaryFireModeEvent e)
    {
        if (_secondaryFireModeEnabled)
            CurrentWeapon?.SetSecondaryFireMode();
    }

    [Subscribe]
    public void OnToggleFireMode(ToggleFireModeEvent e) => SelectFamily(primary: CurrentWeapon is { UsingSecondaryFireMode: true });

    [Subscribe]
    public void OnSetFireMode(SetFireModeEvent e) => SelectFamily(e.UsePrimaryFireMode);

    [Subscribe]
    public void OnEnableFireModeAlt(EnableFireModeAltEvent e) => CurrentWeapon?.EnableAltFireMode();

    [Subscribe]
    public void OnDisableFireModeAlt(DisableFireModeAltEvent e) => CurrentWeapon?.DisableAltFireMode();

    [Subscribe]
    public void OnSetEquippedWeapons(SetEquippedWeaponsEvent e) => SetEquippedWeapons([.. e.WeaponsIndexes]);

    [Subscribe]
    public void OnLocalRefillAmmoRequest(LocalRefillAmmoRequestEvent e) => ResetAllWeapons();

    [Subscribe]
    public void OnNextWeaponRequest(NextWeaponRequestEvent e) =>
        SwapTo(EquippedWeapons.SkipWhile(weapon => weapon != CurrentWeapon).ElementAtOrDefault(1) ?? EquippedWeapons.FirstOrDefault());

    [Subscribe]
    public void OnWeaponRequest(WeaponRequestEvent e) => SwapTo(EquippedWeapons.ElementAtOrDefault(e.Index));

    [Subscribe]
    public void OnInventoryWheelItemPicked(InventoryWheelItemPickedEvent e)
    {
        if (e.ItemType == ItemType.Weapon)
            SwapTo(EquippedWeapons.FirstOrDefault(weapon => weapon.Settings.Weapon.ToString() == e.ItemId));
    }

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e) => Hands.LoadGrenade(e.Settings);

    [Subscribe]
    public void OnGrenadeInputEnabled(GrenadeInputEnabledEvent e)
    {
        ShowGrenadeContainer();
        _waitUntilGrenadeThrowEndEvent = false;
    }

    [Subscribe]
    public void OnGrenadeInputDisabled(GrenadeInputDisabledEvent e)
    {
        if (!_waitUntilGrenadeThrowEndEvent)
            ShowWeaponsContainer();
    }

    [Subscribe]
    public void OnThrowGrenade(ThrowGrenadeEvent e)
    {
        if (!NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Throw) && _cameraModeController.UsingFppCamera)
            _waitUntilGrenadeThrowEndEvent = true;
    }

    [Subscribe]
    public void OnGrenadeThrowAnimation(GrenadeThrowAnimationEvent e)
    {
        if (e.SceneObjectId == SceneObject.Id)
            Hands.HideGrenade();
    }

    [Subscribe]
    public void OnGrenadeThrowEndAnimation(GrenadeThrowEndAnimationEvent e)
    {
        if (e.SceneObjectId != SceneObject.Id || !_waitUntilGrenadeThrowEndEvent)
            return;

        _waitUntilGrenadeThrowEndEvent = false;
        ShowWeaponsContainer();
    }

    void SelectFamily(bool primary)
    {
        if (CurrentWeapon is null || CurrentWeapon.UsingPrimaryFireMode == primary)
            return;

        if (primary)
            CurrentWeapon.SetPrimaryFireMode();
        else
            CurrentWeapon.SetSecondaryFireMode();
    }

    void SwapTo(Weapon? weapon)
    {
        if (weapon != null)
            SwapWeapon(weapon.WeaponIndex, instant: false);
    }
}
