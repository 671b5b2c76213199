using static Zarvel.Game.Match.YardModeMaterialSO;

namespace Zarvel.Content;

/// <summary>Makes all of an arena that is only seen: its scenery and sun, and the surfaces that show who holds a zone.</summary>
public static class ArenaLook
{
    public static SceneObject Create(Arena arena)
    {
        var scenery = new Scenery(arena.Picture);
        var look = new SceneObject("Look") { scenery, new Atmosphere(arena.Lighting) };
        foreach (var (tag, prefix) in new[] { (MaterialTag.WallLights, "Light"), (MaterialTag.WindowLights, "Window") })
        {
            foreach (var zone in arena.Zones)
            {
                // The scenery has these surfaces merged in, and takes only their material from here.
                var surface = new Renderer { Material = Looks.Material(PlacedMaterial(zone, prefix)) };
                look.Add(new SceneObject($"{tag} {zone.Zone}") { surface, new OwnershipVisuals { ZoneId = zone.Zone, MaterialDataTag = tag } });
                scenery.Lights.Add(surface);
            }
        }

        return look;
    }

    static string PlacedMaterial(ArenaZone zone, string prefix) => zone.Ownership switch
    {
        PlayerTeamController.Ownership.Team1 => $"{prefix}Blue",
        PlayerTeamController.Ownership.Team2 => $"{prefix}Red",
        _ => "LightNeutral",
    };
}
