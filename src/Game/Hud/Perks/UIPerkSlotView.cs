namespace Zarvel.Game.Hud;

/// <summary>One icon for each equipped perk, over the sign of an empty slot.</summary>
public sealed class UIPerkSlotView : Component
{
    public required Widget _noPerk;
    public required IReadOnlyDictionary<Perk, Widget> _icons;
    PerkManager? _perkManager;

    public void SetPerkManager(PerkManager? perkManager) => _perkManager = perkManager;

    public void RefreshView()
    {
        _noPerk.Active = true;
        if (_perkManager is null)
            return;

        foreach (var (perk, icon) in _icons)
            icon.Active = (_perkManager.EquippedPerks & perk) != 0;
    }
}
