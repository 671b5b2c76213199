namespace Zarvel.Game.Progression;

/// <summary>Not built yet: which weapon modes the player has earned. None can be claimed.</summary>
public sealed class ArmoryUserProgressManager
{
    public int GetClaimCountForAllWeapons(bool primary, bool secondary) => 0;
}
