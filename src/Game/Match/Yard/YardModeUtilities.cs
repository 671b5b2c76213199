namespace Zarvel.Game.Match;

/// <summary>Zones by their place in the line, with or without the bases. Offsets count in the team's direction of advance.</summary>
public class YardModeUtilities : Component
{
    [Inject] readonly YardModePointsManager _yardMode = null!;

    public YardZone GetLastEnemyZone(Ownership team, int offset, bool includeBase) =>
        GetFirstAllyZone(team, Zones(includeBase).Count - 1 + offset, includeBase);

    public YardZone GetFirstAllyZone(Ownership team, int offset, bool includeBase)
    {
        var zones = team == Ownership.Team1 ? Zones(includeBase) : _yardMode.ZonesFromTeam2Side(includeBase);
        return zones[Math.Clamp(offset, 0, zones.Count - 1)];
    }

    /// <summary>-1 for a zone that is not in the list.</summary>
    public int YardZoneToIndex(YardZone zone, bool includeBase) => Zones(includeBase).PositionOf(zone);

    public YardZone? IndexToYardZone(int index, bool includeBase)
    {
        if (index >= 0 && index < Zones(includeBase).Count)
            return Zones(includeBase)[index];

        Log.Exception(new InvalidOperationException($"Invalid zone index: {index}"), this);
        return null;
    }

    IReadOnlyList<YardZone> Zones(bool includeBase) => _yardMode.ZonesFromTeam1Side(includeBase);
}
