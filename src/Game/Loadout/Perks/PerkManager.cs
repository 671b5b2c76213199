namespace Zarvel.Game.Loadout;

// SHELL(bots)
public sealed class PerkManager : NetworkComponent
{
    public Perk EquippedPerks { get; }
}
