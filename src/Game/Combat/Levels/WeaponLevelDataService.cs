namespace Zarvel.Game.Combat;

/// <summary>Not built yet: the saved levels of weapons and grenades. None has been upgraded.</summary>
public sealed class WeaponLevelDataService
{
    /// <summary>The saved level, or 0 for a weapon without a record.</summary>
    public int LevelOf(WeaponIdentifier weapon) => 0;
}
