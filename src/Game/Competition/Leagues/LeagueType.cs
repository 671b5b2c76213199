namespace Zarvel.Game.Competition;

/// <summary>The three tiers, lowest first. Stored as its number.</summary>
public enum LeagueType
{
    StreetBraggers,
    CityOpen,
    MasterLeague,
}
