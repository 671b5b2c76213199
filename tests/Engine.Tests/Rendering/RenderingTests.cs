namespace Zarvel.Engine.Tests;

public class RenderingTests
{
    static readonly Dictionary<string, Action<MeshBuilder>> Shapes = new()
    {
        ["box"] = mesh => mesh.Box(new(1, 2, 3)),
        ["bevelled box"] = mesh => mesh.Box(new(1, 2, 3), bevel: 0.05f, storeys: 3),
        ["tapered box"] = mesh => mesh.Box(new(1, 2, 3), top: new(0.5f, 1)),
        ["cylinder"] = mesh => mesh.Lathe([new(0, 0), new(1, 0), new(1, 2), new(0, 2)], sides: 64),
        ["ball"] = mesh => mesh.Ball(new(2, 2, 4), sides: 64),
    };

    // A hole, or a triangle that faces inwards, changes the volume that the triangles enclose.
    [Theory]
    [InlineData("box", 6)]
    [InlineData("bevelled box", 5.97)]
    [InlineData("tapered box", 4.5)]
    [InlineData("cylinder", 6.27)]
    [InlineData("ball", 8.34)]
    public void A_shape_is_closed_and_faces_outwards_even_when_mirrored(string shape, float volume)
    {
        var builder = new MeshBuilder { Place = Matrix4x4.CreateScale(-1, 1, 1) * Matrix4x4.CreateTranslation(3, 4, 5) };
        Shapes[shape](builder);
        var points = builder.Vertices.ToArray().Select(vertex => vertex.Position).ToArray();

        var enclosed = builder.Indices.ToArray().Chunk(3)
            .Sum(corner => Vector3.Dot(points[corner[0]], Vector3.Cross(points[corner[2]], points[corner[1]])) / 6);
        Assert.Equal(volume, enclosed, 0.01f);
    }

    [Fact]
    public void Changing_ones_own_material_leaves_the_shared_one_alone()
    {
        var shared = new Material();
        shared.Set("_Amount", 1);
        var (one, other) = (new Renderer { Material = shared }, new Renderer { Material = shared });

        one.Material.Set("_Amount", 2);
        Assert.Equal((2, 1), (one.SharedMaterials[0].Get("_Amount").X, other.SharedMaterials[0].Get("_Amount").X));
    }

    [Fact]
    public void Many_bullet_holes_do_not_crowd_out_the_smoke()
    {
        using var test = new TestApp(change: setup => setup with { HasWindow = true });
        var (hole, smoke) = (Lasting(60), Lasting(18));
        Resources.Add(Effects.Folder + "Hole", () => hole);
        Resources.Add(Effects.Folder + "Smoke", () => smoke);

        Effects.Play("Smoke", Vector3.Zero);
        for (var shot = 0; shot < 1000; shot++)
            Effects.Play("Hole", new(shot));
        Assert.Same(smoke, Effects.Playing[0].Effect);
        Assert.Equal(new(999), Effects.Playing[^1].Position);
        Assert.InRange(Effects.Playing.Length, 50, 200);

        test.Run(19);
        Assert.Same(hole, Effects.Playing[0].Effect);

        static Effect Lasting(float seconds) =>
            new([new() { Shape = ParticleShape.Mark, Life = seconds, Size = Curve.Linear, Colour = new() }]);
    }
}
