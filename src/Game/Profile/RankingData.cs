namespace Zarvel.Game.Profile;

/// <summary>Where a player stands in a table, and with what statistics.</summary>
public sealed class RankingData
{
    /// <summary>1 is first.</summary>
    public int Rank;

    /// <summary>Positive when the row moved up.</summary>
    public int RankChange;
    public int PreviousFame;
    public Stats Stats;
}
