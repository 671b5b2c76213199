/*
 * Takes the icon and the ability from the perk event, then reads the ability's state each frame to
 * colour and fill the ring. Perks without an ability show only their icon. The status text is
 * rewritten only when its content changes.
 */
namespace Zarvel.Game.Hud;

/// <summary>The sign of the local player's perk, and for an ability its key and whether it is ready, at work or recharging.</summary>
public sealed class UIPerkStatus : BusComponent, IFrameStep
{
    public required Picture _icon;
    public required Panel _ring;
    public required Widget _key;
    public required Label _keyName, _status;
    public required Colour _readyColor, _activeColor, _spentColor;
    public required Func<string, string> _nameOfKey;
    public required IReadOnlyDictionary<AbilityText, string> _texts;

    [Inject] PerkManagerSO _perks = null!;

    IPerkAbility? _ability;
    (AbilityText Text, int Number)? _told;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        (_icon.Sprite, _icon.Colour) = (_perks.GetPerkData(e.EquippedPerks)?.IconSprite, _readyColor);
        // Looked up again at each perk event, since another perk may bring another ability or
        // none.
        _ability = LocalSide.Player?.Get<PerkManager>()?.Ability;
        // Without an ability the key, ring and status are hidden and this component is disabled.
        Enabled = _key.Active = _ring.Active = _status.Active = _ability is not null;
        if (_ability is not null)
            _keyName.Text = _nameOfKey(_ability.Action);
    }

    public void FrameStep()
    {
        if (_ability is null)
            return;

        var state = _ability.State;
        // Every phase but ready and at work takes the spent colour.
        var colour = state.Phase switch
        {
            AbilityPhase.Ready => _readyColor,
            AbilityPhase.AtWork => _activeColor,
            _ => _spentColor,
        };
        (_ring.Fill, _ring.Colour, _icon.Colour, _status.Colour) = (state.Share, colour, colour, colour);
        // The ring moves each frame, but a countdown that stays at 3 for many frames is formatted
        // once. Nothing is told at first, so the first state is always written.
        if (_told == (state.Text, state.Number))
            return;

        _told = (state.Text, state.Number);
        _status.Text = string.Format(_texts[state.Text], state.Number);
    }
}
