namespace Zarvel.Desktop;

/// <summary>A renderer as it stands in one picture.</summary>
/// <param name="Mesh">The one that suits its distance.</param>
/// <param name="Bounds">In the world, with room for any pose.</param>
/// <param name="Slot">Which of the renderer's materials it wears.</param>
/// <param name="Outline">The one that this picture shows of it.</param>
readonly record struct Model(
    Renderer Renderer, Mesh Mesh, ReadOnlyMemory<Placement> Bones, Box Bounds, bool InView, int Slot = 0, Outline? Outline = null)
{
    public Material Material => Renderer.SharedMaterials[Slot];

    public Mesh Plain => Slot > 0 ? Mesh : Renderer.Plain ?? Renderer.Far ?? Mesh;

    /// <summary>The shaders' switch for placing it.</summary>
    public string Switch => Bones.Length > 1 ? "SKINNED" : "RIGID";

    /// <summary>Around the place where it is drawn, which for something fast is well behind where its object is.</summary>
    public static Box BoundsOf(Renderer renderer, Mesh mesh, ReadOnlySpan<Placement> bones)
    {
        var drawn = mesh.Bounds.Transformed(bones[0].Matrix);
        if (renderer.Bones is not { Skin.Length: > 0 })
            return drawn;

        // A fallen fighter can lie far from his object; his first bone is always with him.
        return new(drawn.Centre, new Vector3(mesh.Bounds.Transformed(renderer.SceneObject.Matrix).Half.Length() * 1.25f));
    }
}
