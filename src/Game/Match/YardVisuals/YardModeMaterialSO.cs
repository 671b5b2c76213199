namespace Zarvel.Game.Match;

/// <summary>The materials in which the surfaces of yard zones show their owner.</summary>
public sealed record YardModeMaterialSO(YardModeMaterialSO.MaterialSettings[] Material)
{
    public enum MaterialTag { None, WallLights, WindowLights }

    public MaterialSettings? GetMaterialData(MaterialTag tag) => Array.Find(Material, settings => settings.Tag == tag);

    public sealed record MaterialSettings(MaterialTag Tag, Material[] BlueMaterials, Material[] RedMaterials, Material[] NextZoneMaterials);
}
