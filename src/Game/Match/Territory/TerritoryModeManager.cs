namespace Zarvel.Game.Match;

/// <summary>Not built yet: the territory mode, whose zones are taken pillar by pillar. It has none.</summary>
public class TerritoryModeManager : Component
{
    public ZoneBase? GetNextZoneToTakeOver(Ownership team) => null;
}
