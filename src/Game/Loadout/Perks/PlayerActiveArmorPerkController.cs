namespace Zarvel.Game.Loadout;

/// <summary>Not built yet: the perk that lessens damage for a while. It is never active.</summary>
public sealed class PlayerActiveArmorPerkController : NetworkComponent
{
    public float GetDamageModified(float damage) => damage;
}
