using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Game.Progression.ArmoryProgress;

namespace Zarvel.Game.Progression;

/// <summary>What lies over the armory's room: the bar of groups, and a tag for every item.</summary>
public sealed class ArmoryUIManager : Component
{
    public required Widget ArmoryNavigationCanvas;
    public required Button ExitArmoryButton;
    public required Button NextArmoryButton;
    public required Button PreviousArmoryButton;
    [Inject] ArmoryUserProgressManager _progress = null!;
    [Inject] WeaponUnlockManager _unlocks = null!;
    [Inject] ItemUnlockSettingsSO _requirements = null!;

    public List<ArmoryUIButton> ArmoryButtons => field ??= SceneObject.GetAll<ArmoryUIButton>(In.Children, inactive: true);

    public List<ArmoryUIView> Views => field ??= SceneObject.GetAll<ArmoryUIView>(In.Children, inactive: true);

    public Dictionary<WeaponType, ArmoryUIView> WeaponViews =>
        field ??= Views.Where(view => !view.Item.IsGrenade).ToDictionary(view => view.Item.WeaponType);

    public Dictionary<GrenadeType, ArmoryUIView> GrenadeViews =>
        field ??= Views.Where(view => view.Item.IsGrenade).ToDictionary(view => view.Item.GrenadeType);

    /// <summary>None for what has no place on the walls.</summary>
    public ArmoryUIView? ViewOf(WeaponDetailsWeaponIdentifier item) =>
        item.IsGrenade ? GrenadeViews.GetValueOrDefault(item.GrenadeType) : WeaponViews.GetValueOrDefault(item.WeaponType);

    /// <param name="index">Of the group's button; below zero for none.</param>
    public void ShowGroup(int index)
    {
        foreach (var (place, button) in ArmoryButtons.Index())
            button.SetCurrent(place == index);
        NextArmoryButton.Active = index < ArmoryButtons.Count - 1;
        PreviousArmoryButton.Active = index > 0;
    }

    public void Refresh(bool focused)
    {
        foreach (var view in Views)
        {
            view.ShowName(_unlocks.IsUnlocked(view.Item));
            if (_progress.Progress.TryGetValue(view.Item.Key, out var status))
                view.Show(status, focused);
        }

        foreach (var button in ArmoryButtons)
            button._waitingMark.Active = Views.Exists(view => view.Armory == button.Armory && view.IsWaiting);
        EnlargeClosestClaims();
    }

    /// <summary>Guns are listed before grenades, so a gun wins a tie.</summary>
    void EnlargeClosestClaims()
    {
        var items = _requirements.ArmoryItems.ToList();
        foreach (var item in items.Where(item => !_unlocks.IsUnlocked(item)).OrderBy(_requirements.PrimaryPointsOf).Take(1))
            ViewOf(item)?.SetProgressStatus(ProgressView.Big, ProgressView.Small);

        var lackingSecondMode = items.Where(item => !item.IsGrenade && !_unlocks.IsSecondaryUnlocked(item.WeaponType));
        foreach (var item in lackingSecondMode.OrderBy(_requirements.SecondaryPointsOf).Take(1))
            ViewOf(item)?.SetProgressStatus(ProgressView.Small, ProgressView.Big);
    }
}
