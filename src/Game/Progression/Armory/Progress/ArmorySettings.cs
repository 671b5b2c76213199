namespace Zarvel.Game.Progression;

/// <summary>What a new player owns.</summary>
public sealed record ArmorySettings
{
    public required IReadOnlyList<UnlockedWeapon> UnlockedWeapons { get; init; }
    public required IReadOnlyList<GrenadeType> UnlockedGrenades { get; init; }
}
