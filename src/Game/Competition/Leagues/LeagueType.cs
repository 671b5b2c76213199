namespace Zarvel.Game.Competition;

/// <summary>The three tiers, lowest first.</summary>
public enum LeagueType
{
    StreetBraggers,
    CityOpen,
    MasterLeague,
}
