using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>Shows whether a fire mode or a grenade is the player's, or else how much of the fame for it he has.</summary>
public abstract class UIUnlockView : Component
{
    public required Widgets _widgets;
    public WeaponDetailsPlaybackPanel? _weaponDetailsPlaybackPanel;
    [Inject] UserRepresentation _user = null!;
    [Inject] WeaponUnlockManager _unlocks = null!;
    [Inject] ItemUnlockSettingsSO _requirements = null!;

    protected WeaponUnlockManager Unlocks => _unlocks;

    protected ItemUnlockSettingsSO Requirements => _requirements;

    protected abstract (WeaponDetailsWeaponIdentifier Item, bool Primary) Subject { get; }

    int Fame => _user.IsSet ? _user.User.Fame : 0;

    public abstract int GetFameCost();

    public abstract bool IsUnlocked();

    public float GetProgress() => ArmoryProgress.Share(Fame, GetFameCost());

    public void Refresh()
    {
        _widgets.CurrentFameText.Text = StringFormat.FormatWithCommas(Fame);
        _widgets.CostFameText.Set($"/ {StringFormat.FormatWithSpace(GetFameCost())} <sprite=\"thumbUp\" index=0>");
        _widgets.UnlockedProgress.Active = IsUnlocked();
        _widgets.FameCostContainer.Active = _widgets.LockedProgress.Active = !IsUnlocked();
        _widgets.UnlockProgressImage.Fill = GetProgress();
    }

    public void ShowPlayback(bool delayCloseButtons)
    {
        _weaponDetailsPlaybackPanel?.Subject = Subject;
        _weaponDetailsPlaybackPanel?.Show(delayCloseButtons);
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnStarted() => _widgets.ShowPlaybackButton?.Clicked += () => ShowPlayback(delayCloseButtons: false);

    /// <summary>What every kind of unlock view shows itself with.</summary>
    public sealed record Widgets(
        Widget FameCostContainer, Label CurrentFameText, Label CostFameText, Panel UnlockProgressImage, Widget LockedProgress,
        Widget UnlockedProgress, Button? ShowPlaybackButton);
}

/// <summary>The unlock view of one of a gun's modes.</summary>
public abstract class UIWeaponUnlock : UIUnlockView
{
    public required WeaponType _weaponType;
}

/// <summary>The unlock view of a gun with its first mode.</summary>
public sealed class UIPrimaryWeaponUnlock : UIWeaponUnlock
{
    protected override (WeaponDetailsWeaponIdentifier Item, bool Primary) Subject => (new(_weaponType), true);

    public override int GetFameCost() => Requirements.GetWeaponFrameCostPrimary(_weaponType);

    public override bool IsUnlocked() => Unlocks.IsPrimaryUnlocked(_weaponType);
}

/// <summary>The unlock view of a gun's second mode.</summary>
public sealed class UISecondaryWeaponUnlock : UIWeaponUnlock
{
    protected override (WeaponDetailsWeaponIdentifier Item, bool Primary) Subject => (new(_weaponType), false);

    public override int GetFameCost() => Requirements.GetWeaponFrameCostSecondary(_weaponType);

    public override bool IsUnlocked() => Unlocks.IsSecondaryUnlocked(_weaponType);
}

/// <summary>The unlock view of a grenade.</summary>
public sealed class UIGrenadeUnlock : UIUnlockView
{
    public required GrenadeType _grenadeType;

    protected override (WeaponDetailsWeaponIdentifier Item, bool Primary) Subject => (new(_grenadeType), true);

    public override int GetFameCost() => Requirements.GetGrenadeFameCost(_grenadeType);

    public override bool IsUnlocked() => Unlocks.IsGrenadeUnlocked(_grenadeType);
}
