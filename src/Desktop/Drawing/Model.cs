namespace Zarvel.Desktop;

/// <summary>A renderer as it stands in one picture.</summary>
/// <param name="Mesh">The one that suits its distance.</param>
/// <param name="Bounds">In the world, with room for any pose.</param>
readonly record struct Model(Renderer Renderer, Mesh Mesh, ReadOnlyMemory<Placement> Bones, Box Bounds, bool InView)
{
    public Material Material => Renderer.SharedMaterials[0];

    public Mesh Plain => Renderer.Plain ?? Renderer.Far ?? Mesh;

    /// <summary>The shaders' switch for placing it.</summary>
    public string Switch => Bones.Length > 1 ? "SKINNED" : "RIGID";

    public static Box BoundsOf(Renderer renderer, Mesh mesh)
    {
        var bounds = mesh.Bounds.Transformed(renderer.SceneObject.Matrix);
        if (renderer.Bones is not { Skin: { Length: > 0 } skin })
            return bounds;

        // A fallen fighter can lie far from his object; his first bone is always with him.
        var middle = Vector3.Transform(mesh.Bounds.Centre, skin[0] * renderer.SceneObject.Matrix);
        return new(middle, new Vector3(bounds.Half.Length() * 1.25f));
    }
}
