namespace Zarvel.Content;

/// <summary>The shapes of what stands across an arena from wall to wall: goals, barriers and gates.</summary>
static class Frames
{
    public const float Height = 3.4f;
    public const float HalfWidth = Arena.Width / 2 - 0.15f;

    /// <summary>Two posts and a beam, dark with a strip in the material's colour.</summary>
    public static Mesh Arch { get; } = new(mesh =>
    {
        mesh.Coat = new(Looks.ColourOf("Cap").Rgb);
        AddArch(mesh, width: 0.34f, depth: 0.2f);
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 1);
        AddArch(mesh, width: 0.14f, depth: 0.24f);
    });

    public static Mesh Curtain(float height) =>
        new(mesh => mesh.Sheet(Vector3.Up * height / 2, Vector3.Right * Arena.Width / 2, Vector3.Up * height / 2, Vector3.Back));

    /// <summary>Boxes that shine in the material's colour.</summary>
    public static Mesh Lights(IEnumerable<(Vector3 Centre, Vector3 Size)> boxes) => new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 1);
        foreach (var (centre, size) in boxes)
            AddBox(mesh, centre, size);
    });

    /// <summary>A renderer on an object of its own.</summary>
    public static Renderer Part(string name, Mesh mesh, Material material) =>
        new SceneObject(name).Add(new Renderer { Mesh = mesh, Material = material, CastsShadow = false });

    static void AddArch(MeshBuilder mesh, float width, float depth)
    {
        AddBox(mesh, new(-HalfWidth, Height / 2, 0), new(width, Height, depth));
        AddBox(mesh, new(HalfWidth, Height / 2, 0), new(width, Height, depth));
        AddBox(mesh, new(0, Height, 0), new(2 * HalfWidth + width, width, depth));
    }

    static void AddBox(MeshBuilder mesh, Vector3 centre, Vector3 size)
    {
        mesh.Place = Matrix4x4.CreateTranslation(centre);
        mesh.Box(size);
    }
}
