namespace Zarvel.Game.Bots;

/// <summary>How far a weapon reaches; the value is the number of zones that its bearer keeps from the fight.</summary>
public enum WeaponRange
{
    Short,
    Medium,
    Long,
}
