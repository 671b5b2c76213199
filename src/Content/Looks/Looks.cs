/*
 * Registers factories under resource paths for effects, materials, the zone material settings and
 * the portraits, and gives the rest of the content its shared materials and palette colours.
 * Register has to run before Material is asked for anything, since Material only looks up what was
 * registered. The private records mirror the JSON: they hold names, which become colours or
 * materials when a factory runs.
 */
namespace Zarvel.Content;

/// <summary>Makes the effects of effects.json, the materials of materials.json and the portraits into resources.</summary>
public static class Looks
{
    public static void Register()
    {
        foreach (var name in Values.Names("Effects"))
            Resources.Add(Effects.Folder + name, () => Values.Named<Effect>(name, "Effects"));
        foreach (var name in Values.Names("Materials"))
            Resources.Add(Engine.Material.Folder + name, () => Values.Named<MaterialValues>(name, "Materials").Create(name));

        // This factory looks its materials up through Material, so the names it lists must be
        // among those registered in the loop above.
        Resources.Add(OwnershipVisuals.SettingsPath, () => Values.Get<ZoneMaterialNames>(nameof(YardModeMaterialSO)).Resolve());
        Portraits.Register();
    }

    /// <summary>The shared material of this name.</summary>
    public static Material Material(string name) => Resources.Need<Material>(Engine.Material.Folder + name);

    /// <summary>The colour of a role in the palette of the places, such as "BlueGlow".</summary>
    public static Colour ColourOf(string role) => Colour.From(new(KindCatalogue.Arenas.Palette[role], 1));

    /// <summary>
    /// The material's own name is no part of the record; Create gets it from the key under which
    /// the values stand.
    /// </summary>
    sealed record MaterialValues(string Colour = "FFFFFF", float Glow = 1, float Tint = 1)
    {
        public Material Create(string name) => new(name) { Colour = ColourOf(Colour), Glow = Glow, Tint = Tint };
    }

    sealed record ZoneMaterialNames(ZoneMaterialNames.Entry[] Material)
    {
        public YardModeMaterialSO Resolve() => new([.. Material.Select(entry => entry.Resolve())]);

        public sealed record Entry(
            YardModeMaterialSO.MaterialTag Tag, string[] BlueMaterials, string[] RedMaterials, string[] NextZoneMaterials)
        {
            public YardModeMaterialSO.MaterialSettings Resolve() => new(Tag, All(BlueMaterials), All(RedMaterials), All(NextZoneMaterials));

            /// <summary>
            /// Keeps the order and length of the names, so an empty list gives an empty array.
            /// </summary>
            static Material[] All(string[] names) => Array.ConvertAll(names, Looks.Material);
        }
    }
}
