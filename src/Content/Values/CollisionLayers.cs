namespace Zarvel.Content;

/// <summary>Tells the physics which layers meet which.</summary>
public static class CollisionLayers
{
    const string Key = "Collisions";

    /// <summary>A layer without a row meets nothing.</summary>
    public static void Register()
    {
        for (var layer = 0; layer < 32; layer++)
            Physics.SetCollisions(layer, LayerMask.None);
        foreach (var name in Values.Names(Key))
            Physics.SetCollisions(Values.Named<int>(name, "Layers"), Values.Named<LayerMask>(name, Key));
    }
}
