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

    /// <summary>What belongs to that owner.</summary>
    public static T Pick<T>(this Ownership ownership, T team1, T team2, T neutral) =>
        ownership switch { Ownership.Team1 => team1, Ownership.Team2 => team2, _ => neutral };
}
