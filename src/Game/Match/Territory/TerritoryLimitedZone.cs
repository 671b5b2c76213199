namespace Zarvel.Game.Match;

/// <summary>Not built yet: a zone that is taken over against the clock.</summary>
public class TerritoryLimitedZone;
