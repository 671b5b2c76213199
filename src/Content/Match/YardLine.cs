namespace Zarvel.Content;

/// <summary>An arena's zones with their spawn points, and beside them the mode that is played over them.</summary>
public static class YardLine
{
    public static SceneObject Create(Arena arena, YardModeManager mode)
    {
        var line = new SceneObject("Yard") { new SceneObject("Mode") { mode } };
        foreach (var zone in arena.Zones)
            line.Add(Zone(arena, zone));
        return line;
    }

    static SceneObject Zone(Arena arena, ArenaZone zone)
    {
        var (offset, volume) = arena.Fixtures.YardZone;
        var made = new SceneObject($"Zone {zone.Zone}") { Layer = GameLayers.Trigger, LocalPosition = zone.Middle + offset };

        // Only its bounds are asked, so it stays out of every query and contact.
        made.Add(new Collider { Centre = volume.Centre, Half = volume.Half, Trigger = true, Enabled = false });
        made.Add(new YardZone
        {
            ZoneType = zone.IsBase ? YardZoneType.Base : YardZoneType.Zone,
            InitialOwnership = zone.Ownership,
            YardsValue = zone.YardsValue,
            ZonesVisibleForward = zone.ZonesVisibleForward,
            ZonesVisibleBack = zone.ZonesVisibleBack,
            Team1EconomySettings = Values.Named<EconomyDamageSO>(zone.Team1EconomySettings),
            Team2EconomySettings = Values.Named<EconomyDamageSO>(zone.Team2EconomySettings),
        });
        YardFixtures.AddLights(made, arena);

        foreach (var point in zone.PlayerSpawnPoints)
            made.Add(point.Create(offset));
        return made;
    }
}
