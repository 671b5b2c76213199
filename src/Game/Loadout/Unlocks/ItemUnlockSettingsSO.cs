namespace Zarvel.Game.Loadout;

/// <summary>Not built yet: the fame that weapons, grenades, armour and perks ask for. None asks for any.</summary>
public sealed record ItemUnlockSettingsSO
{
    public bool CanUse(string itemId, int fame, ItemType type) => true;
}
