namespace Zarvel.Game.Match;

/// <summary>The other side of things.</summary>
public static class OwnershipExtensions
{
    public static Ownership Opposite(this Ownership ownership) => ownership switch
    {
        Ownership.Team1 => Ownership.Team2,
        Ownership.Team2 => Ownership.Team1,
        _ => ownership,
    };
}
