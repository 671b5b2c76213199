using static Zarvel.Game.Match.YardModeMaterialSO;

namespace Zarvel.Content;

/// <summary>Makes all of an arena that is only seen: its scenery and sun, and the surfaces that show who holds a zone.</summary>
/// <remarks>
/// A player of team 2 sees it all turned by half a turn. The solids are their own turned copies, so everything fits:
/// his base is blue, the yards count from his end, and the sun is behind him.
/// </remarks>
public static class ArenaLook
{
    /// <summary>In the order of the scenery's lights, with the beginning of their materials' names.</summary>
    static readonly (MaterialTag Tag, string Prefix)[] Surfaces = [(MaterialTag.WallLights, "Light"), (MaterialTag.WindowLights, "Window")];

    public static SceneObject Create(Arena arena)
    {
        var scenery = new Scenery(arena.Picture);
        var look = TeamSwitch.Turning("Look", Vector3.Zero);
        look.Add(scenery);
        look.Add(new Atmosphere(arena.Lighting));
        foreach (var (tag, prefix) in Surfaces)
        {
            foreach (var zone in arena.Zones)
            {
                // The scenery has these surfaces merged in, and takes only their material from here.
                var surface = new Renderer { Material = Looks.Material(PlacedMaterial(zone, prefix)) };
                var ownership = new OwnershipVisuals { ZoneId = zone.Zone, MaterialDataTag = tag };
                look.Add(new SceneObject($"{tag} {zone.Zone}") { surface, ownership });
                scenery.Lights.Add(surface);
            }
        }

        Renderer[] lights = [.. scenery.Lights];
        look.Add(new TeamSwitch(asTeam2 => ShowLights(scenery, lights, asTeam2)));
        return look;
    }

    /// <summary>In the turned picture each zone stands in its twin's place, and the teams wear each other's colours.</summary>
    static void ShowLights(Scenery scenery, Renderer[] lights, bool asTeam2)
    {
        scenery.Lights.Clear();
        scenery.Lights.AddRange(asTeam2 ? lights.Chunk(Arena.ZoneCount).SelectMany(Enumerable.Reverse) : lights);
        foreach (var (_, prefix) in Surfaces)
        {
            scenery.StandIns[$"{prefix}Blue"] = Looks.Material(prefix + (asTeam2 ? "Red" : "Blue"));
            scenery.StandIns[$"{prefix}Red"] = Looks.Material(prefix + (asTeam2 ? "Blue" : "Red"));
        }
    }

    static string PlacedMaterial(ArenaZone zone, string prefix) => zone.Ownership switch
    {
        Ownership.Team1 => $"{prefix}Blue",
        Ownership.Team2 => $"{prefix}Red",
        _ => "LightNeutral",
    };
}
