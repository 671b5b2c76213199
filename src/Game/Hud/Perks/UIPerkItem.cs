/*
 * Shows one perk's state from two events: joining a team decides the lock, and a change of
 * equipped perks decides the mark. A click only posts a request. The mark changes when the event
 * for the equipped perks comes, so the view never runs ahead of it.
 */
namespace Zarvel.Game.Hud;

/// <summary>One perk to choose: locked, equipped, or asking for itself at a click.</summary>
public sealed class UIPerkItem : BusComponent
{
    public required PerkSO _settings;
    public required Widget _equipedState, _unequippedState, _lock;
    public required Label _perkName;
    public required Colour _originalTextColor, _equippedTextColor;
    [Inject] PerkUnlockManager _perkUnlockManager = null!;
    [Inject] ItemUnlockSettingsSO _unlockSettings = null!;
    Button _button = null!;
    bool _isLocked;
    bool _isEquipped;

    public PerkSO Settings => _settings;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        // A player without an identity or user counts as having fame 0.
        _isLocked = !IsUnlocked(_settings.PerkType, e.LocalController.Get<PlayerRuntimeIdentity>()?.UserIdentity?.Fame ?? 0);
        _lock.Active = _isLocked;
        _button.Interactable = _button.Enabled = !_isLocked;
    }

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        // A locked perk ignores the event and keeps its last look.
        if (_isLocked)
            return;

        // All the bits of this perk must be set: equipped 6 contains perk 2, as 6 & 2 is 2, but
        // not perk 1.
        _isEquipped = (e.EquippedPerks & _settings.PerkType) == _settings.PerkType;
        RefreshUI();
    }

    /// <summary>
    /// Both must agree: the fame rule of the settings and the unlock manager.
    /// </summary>
    public bool IsUnlocked(Perk perk, int fame) =>
        _unlockSettings.CanUse(perk.ToString(), fame, ItemType.Perk) && _perkUnlockManager.IsUnlocked(perk);

    public void RefreshUI()
    {
        _perkName.Colour = _isEquipped ? _equippedTextColor : _originalTextColor;
        (_equipedState.Active, _unequippedState.Active) = (_isEquipped, !_isEquipped);
    }

    public void OnClick()
    {
        if (!_isLocked && !_isEquipped)
            Post(new LocalEquipPerkRequestEvent(_settings.PerkType));
    }

    protected override void OnCreated()
    {
        // The team event's handler uses the button, so it has to be found here first.
        _button = SceneObject.Need<Button>();
        _button.Clicked += OnClick;
        base.OnCreated();
    }
}
