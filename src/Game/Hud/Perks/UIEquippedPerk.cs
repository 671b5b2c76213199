/*
 * Keeps the perks of the last event and draws the label from the data found for them.
 */
namespace Zarvel.Game.Hud;

/// <summary>The name of the equipped perk, when it is a single one.</summary>
public sealed class UIEquippedPerk : BusComponent
{
    public required Label _perkName;
    public required Widget _equippedStatus;
    public required Colour _originalTextColor, _equippedTextColor;
    [Inject] PerkManagerSO _settings = null!;
    Perk _currentPerk;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        _currentPerk = e.EquippedPerks;
        RefreshUI();
    }

    public void RefreshUI()
    {
        // When no data is found, the label falls back to the plain word in the original colour and
        // the equipped sign is off.
        var perk = _settings.GetPerkData(_currentPerk);
        _perkName.Text = perk?.PerkName ?? "Perk";
        _perkName.Colour = perk is null ? _originalTextColor : _equippedTextColor;
        _equippedStatus.Active = perk is not null;
    }

    protected override void OnCreated()
    {
        // Draws the state without a perk, so the label is right before the first event.
        RefreshUI();
        base.OnCreated();
    }
}
