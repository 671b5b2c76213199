/*
 * Builds one root object holding the mode, then for each section a zone and beside it either a
 * pillar or a base arch. A single kit serves the whole loop, so paints are shared and pillar
 * letters follow section order.
 */
namespace Zarvel.Content;

/// <summary>An arena's sections as a domination's zones: a base at each end, a pillar in each of the others, and the mode.</summary>
static class DominationField
{
    public static SceneObject Create(Arena arena, IReadOnlyList<ArenaSection> sections, DominationSettingsSO settings)
    {
        var kit = new PillarKit(arena);
        var made = kit.Root("Domination");
        made.Add(new SceneObject("Mode") { new DominationModeManager { DominationSettings = settings } });
        foreach (var section in sections)
        {
            // Null marks a base, and the same null selects the arch below.
            var pillar = section.Pillar is null ? null : kit.Pillar(section, setup => new DominationPillar(setup, settings));
            made.Add(kit.Section(section)).Add(new DominationZone { PlacedOwnership = section.Owner, Pillar = pillar });
            made.Add(pillar?.SceneObject ?? BaseArch(section, kit.Solid));
        }

        return made;
    }

    static SceneObject BaseArch(ArenaSection home, OwnerPaint paint)
    {
        var arch = Frames.Part("Base Arch", Frames.Arch, paint.Of(home.Owner)).SceneObject;
        // Stands on the section's inner edge: a middle at z -40 with depth 20 gives z -30.
        arch.LocalPosition = Vector3.MoveTowards(home.Middle, Vector3.Zero, home.Depth / 2);
        arch.Add(new DominationObject { BlueMaterials = [paint.Team1], RedMaterials = [paint.Team2], NeutralMaterials = [paint.Neutral] });
        return arch;
    }
}
