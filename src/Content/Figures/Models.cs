namespace Zarvel.Content;

/// <summary>Makes the scene objects that show guns and props, by their section's name in weapon-parts.txt or prop-parts.txt.</summary>
public static class Models
{
    /// <summary>The templates "Models/name", for screens that show a thing from close by.</summary>
    public static void Register()
    {
        foreach (var name in ShapeLibrary.ThingNames)
            Resources.Add(new Template("Models/" + name, () => Thing(name, Detail.Close)));
    }

    /// <summary>
    /// A gun with its grip at the origin and a child "Muzzle". Below a hero's hand it is held, recoils and reloads by itself.
    /// </summary>
    public static SceneObject Gun(string name, Detail detail = Detail.Near)
    {
        var gun = Thing(name, detail);
        var muzzle = ShapeLibrary.Thing(name).Muzzle ?? throw new DataException("*-parts.txt", $"[{name}]", "it has no \"muzzle\" line.");
        gun.Add(new SceneObject("Muzzle") { LocalPosition = muzzle });

        // The hero's animator moves the gun's parts in time with the hands; the gun's own only keeps the parameters it is told.
        gun.Add(new Animator { Enabled = false });
        return gun;
    }

    /// <summary>A prop with a <see cref="ShapeModel"/> and a child for each of its groups.</summary>
    public static SceneObject Thing(string name, Detail detail = Detail.Near)
    {
        var shape = ShapeLibrary.Thing(name);
        var thing = new SceneObject(name) { new ShapeModel(shape) };
        foreach (var group in shape.Groups)
            thing.Add(new SceneObject(group.Name) { RendererOf(group.Mesh, detail) });
        return thing;
    }

    /// <summary>A prop placed as it lies in a hero's hand.</summary>
    public static SceneObject InHand(string name)
    {
        var thing = Thing(name);
        thing.LocalPosition = ShapeLibrary.Thing(name).Held;
        return thing;
    }

    /// <summary>Close models are for menus, where nothing is far away.</summary>
    internal static Renderer RendererOf(Func<Detail, Mesh> meshes, Detail detail) =>
        new() { Mesh = meshes(detail), Far = detail == Detail.Close ? null : meshes(Detail.Far), Plain = meshes(Detail.Plain) };
}
