using static Zarvel.Game.Progression.ArmoryProgress;
using static Zarvel.Game.Progression.ArmoryUserProgressManager;

namespace Zarvel.Game.Progression;

/// <summary>The tag under one item on the wall: its name, how far the player has come with it, and what he can do.</summary>
public sealed class ArmoryUIView : Component
{
    public required ArmorySlot _slot;
    public required Label _weaponNameUnlocked;
    public required Label _weaponNameLocked;
    public required Label _levelText;
    public required Label _pointsText;
    public required Button _claimButtonPrimary;
    public required Button _claimButtonSecondary;
    public required string _claimText, _claimSecondaryText;
    public required Button _upgradeButton;
    public required Button _selectDetailsButton;
    public required ArmoryProgress _progress;
    public required Widget _claimButtonCanvasGroup;
    [Inject] WeaponUpgradeSystem _upgrades = null!;
    [Inject] WeaponLevelDataService _levels = null!;
    [Inject] WeaponsListSO _weapons = null!;
    [Inject] GrenadeListSO _grenades = null!;

    public enum ClaimView { None, Primary, Secondary }

    public event Action<ArmoryUIView>? OnPrimaryClickEvent;
    public event Action<ArmoryUIView>? OnSecondaryClickEvent;
    public event Action<ArmoryUIView>? OnSelectDetailsClickEvent;

    public Armory Armory => _slot.Armory;

    public WeaponDetailsWeaponIdentifier Item => _slot.Item;

    /// <summary>Whether it offers a claim or an upgrade.</summary>
    public bool IsWaiting => _claimButtonPrimary.Active || _claimButtonSecondary.Active || _upgradeButton.Active;

    public void ShowName(bool unlocked)
    {
        _weaponNameUnlocked.Text = _weaponNameLocked.Text = Item.NameIn(_weapons, _grenades);
        (_weaponNameUnlocked.Active, _weaponNameLocked.Active) = (unlocked, !unlocked);
        (_levelText.Parent!.Active, _pointsText.Parent!.Active) = (unlocked && Item.HasLevelsIn(_grenades), !unlocked);
        _levelText.Set(_levels.LevelOf(Item.LevelId) + 1);
    }

    public void Show(ArmoryProgressStatus status, bool focused)
    {
        var gun = status as WeaponProgressStatus;
        var claim = gun is { SecondaryAvailableToClaim: true } ? ClaimView.Secondary
            : status.PrimaryAvailableToClaim ? ClaimView.Primary
            : ClaimView.None;
        ButtonView(claim, focused);

        // The second claim brings the gun too, which matters more to a player who lacks it.
        _claimButtonSecondary.Text.Text = status.Claimed ? _claimSecondaryText : _claimText;
        _selectDetailsButton.Active = focused && claim == ClaimView.None;
        _pointsText.Set($"{status.CollectedPrimaryPoints} / {status.PrimaryPoints}");

        // The first mode's points stop at its own requirement, and alone would leave the second circle standing there.
        var points = Math.Max(status.CollectedPrimaryPoints, gun?.CollectedSecondaryPoints ?? 0);
        _progress.SetProgress(points, status.PrimaryPoints, gun?.SecondaryPoints ?? 0);
        SetProgressStatus(ProgressView.Small, ProgressView.Small);
    }

    public void ButtonView(ClaimView view, bool isClickAble)
    {
        _claimButtonPrimary.Active = view == ClaimView.Primary;
        _claimButtonSecondary.Active = view == ClaimView.Secondary;
        _upgradeButton.Active = _levels.DoesLevelExists(Item.LevelId) && _upgrades.IsReadyToUpgrade(_levels.Get(Item.LevelId));
        _claimButtonCanvasGroup.Interactable = _claimButtonCanvasGroup.BlocksRays = isClickAble;
    }

    /// <summary>A grenade has no second circle.</summary>
    public void SetProgressStatus(ProgressView primary, ProgressView secondary) =>
        _progress.SetProgressStatus(primary, Item.IsGrenade ? ProgressView.None : secondary);

    protected override void OnCreated()
    {
        _claimButtonPrimary.Clicked += () => OnPrimaryClickEvent?.Invoke(this);
        _claimButtonSecondary.Clicked += () => OnSecondaryClickEvent?.Invoke(this);
        _selectDetailsButton.Clicked += () => OnSelectDetailsClickEvent?.Invoke(this);
        _upgradeButton.Clicked += () => OnSelectDetailsClickEvent?.Invoke(this);
    }
}
