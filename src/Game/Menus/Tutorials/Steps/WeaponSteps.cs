namespace Zarvel.Game.Menus;

/// <summary>Says whether an empty magazine is reloaded unasked.</summary>
public sealed class SetAutoReloadEnabledTutorialStep : SetterStep
{
    public required bool _enabled;

    protected override void Apply() => OfPlayer<LocalPlayerWeaponController>().SetAutoReloadEnabled(_enabled);
}

/// <summary>Waits for a reload. A full magazine cannot be reloaded, so it empties that, and one that is being filled.</summary>
public sealed class ReloadTutorialStep : EventStep<ReloadStartedEvent>
{
    protected override void DoStep()
    {
        if (Player.WeaponController.CurrentWeapon is not { } weapon)
            return;

        var wasReloading = weapon.Reloading;
        if (wasReloading)
            weapon.InstantReload();
        if (wasReloading || weapon.Bullets >= weapon.Settings.AutoFireShots)
            weapon.SetBullets(0);
    }
}

/// <summary>Waits until the player asks for a reload, whether or not one is needed.</summary>
public sealed class WaitForReloadReqeustStep : EventStep<RequestReloadWeaponEvent>;

/// <summary>Makes the fighter's reserve endless, or finite again.</summary>
public sealed class InfinitAmmoStep : LocalPlayerStep
{
    public required Action _action;

    public enum Action { TurnOn, TurnOff }

    protected override void Apply() => Player.WeaponController.SetInfiniteAmmo(_action == Action.TurnOn);
}

/// <summary>Leaves the fighter with one weapon.</summary>
public sealed class TutorialForceChangeWeaponStep : SetterStep
{
    public required WeaponSettingsSO.WeaponType _weaponType;

    [Inject] WeaponsListSO _weaponList = null!;

    protected override void Apply() => Post(new SetEquippedWeaponsEvent([_weaponList.GetIndexOfWeaponSo(_weaponType)]));
}

/// <summary>Hands the fighter two weapons, and has him draw one.</summary>
public sealed class TutorialForceEquipWeaponStep : SetterStep
{
    public required WeaponSettingsSO.WeaponType _primaryWeapon;
    public required WeaponSettingsSO.WeaponType _SecondaryWeapon;
    public WeaponSlotType _currentEquipedSlot;

    protected override void Apply()
    {
        if (LocalPlayerTeamController.LocalController?.Get<Inventory>() is not { } inventory)
            return;

        inventory.ForceEquipWeapon(_primaryWeapon, (int)WeaponSlotType.Primary, forceEquip: true);
        inventory.ForceEquipWeapon(_SecondaryWeapon, (int)WeaponSlotType.Secondary, forceEquip: true);
        Post(new WeaponRequestEvent((int)_currentEquipedSlot));
    }
}

/// <summary>Waits until the player has another weapon in hand.</summary>
public sealed class TutorialDetectWeaponChangesStep : EventStep<LocalPlayerWeaponChangedEvent>;

/// <summary>Waits until the fighter carries a weapon.</summary>
public sealed class TutorialWaitForEquippWeaponStep : PollStep
{
    public required WeaponSettingsSO.WeaponType _weapon;

    protected override bool IsMet() =>
        OfPlayer<Inventory>().SlotManagers[ItemType.Weapon].Slots.IndexWith(Enum.GetName(_weapon), slot => slot.EquippedItem?.ItemID) >= 0;
}

/// <summary>Makes the fighter another hero.</summary>
public sealed class SetHeroTutorialStep : SetterStep
{
    public required string _heroId;

    [Inject] HeroList _heroList = null!;
    [Inject] GamePlayHeroController _gamePlayHeroController = null!;

    protected override void Apply() => _gamePlayHeroController.SelectHero(
        _heroList.GetById(_heroId) ?? throw new InvalidOperationException($"{this} names the hero \"{_heroId}\", and there is none."));
}

/// <summary>Says whether a finger may open the wheel of weapons.</summary>
public sealed class TutorialWeaponSwapActionStep : SetterStep
{
    public required Swapping _swapping;

    public enum Swapping { Locked, Unlocked }

    protected override void Apply() => InScene<UIShowInventoryWheelInputPanel>().LockeSwapping(_swapping == Swapping.Locked);
}
