using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>
/// Collects vertices and triangles. What is added takes the current place, coat and bone; <see cref="MeshShapes"/> has the shapes.
/// </summary>
public sealed class MeshBuilder
{
    readonly List<Vertex> _vertices = [];
    readonly List<ushort> _indices = [];
    Matrix4x4 _place = Matrix4x4.Identity;
    Matrix4x4 _normalPlace = Matrix4x4.Identity;

    /// <summary>From the shape's own frame into the mesh's. It may scale and mirror.</summary>
    public Matrix4x4 Place
    {
        get => _place;
        set
        {
            _place = value;
            _normalPlace = Matrix4x4.Invert(value, out var inverse) ? Matrix4x4.Transpose(inverse) : value;
        }
    }

    public Coat Coat { get; set; } = new(Vector3.One);

    public int Bone { get; set; }

    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(_indices);

    /// <summary>Adds a vertex and returns its number. With a weight above 0 a second bone carries that share of it.</summary>
    public int Add(Vector3 position, Vector3 normal, int secondBone = 0, float secondWeight = 0)
    {
        if (_vertices.Count == Mesh.MostVertices)
            throw new InvalidOperationException($"A mesh holds at most {Mesh.MostVertices} vertices. Split the model.");

        var facing = PackedDirection.Of(Unit(Vector3.TransformNormal(normal, _normalPlace)));
        _vertices.Add(new Vertex
        {
            Position = Vector3.Transform(position, _place),
            Normal = facing,
            Outward = facing,
            Red = Byte(Coat.Rgb.X),
            Green = Byte(Coat.Rgb.Y),
            Blue = Byte(Coat.Rgb.Z),
            Openness = byte.MaxValue,
            Glow = Byte(Coat.Glow),
            Gloss = Byte(Coat.Gloss),
            Slot = Coat.Slot,
            Bone = (byte)Bone,
            SecondBone = (sbyte)secondBone,
            SecondWeight = (sbyte)MathF.Round(Math.Clamp(secondWeight, 0, 1) * sbyte.MaxValue),
        });
        return _vertices.Count - 1;
    }

    /// <summary>
    /// Adds a triangle that faces the way of its vertices' normals, in whatever order they come. One without area is left out.
    /// </summary>
    public void Triangle(int a, int b, int c)
    {
        var vertices = Vertices;
        var facing = Vector3.Cross(vertices[c].Position - vertices[a].Position, vertices[b].Position - vertices[a].Position);
        if (facing.LengthSquared() < 1e-18f)
            return;

        var outwards = vertices[a].Normal.Unpacked + vertices[b].Normal.Unpacked + vertices[c].Normal.Unpacked;
        var inOrder = Vector3.Dot(facing, outwards) >= 0;
        _indices.Add((ushort)a);
        _indices.Add((ushort)(inOrder ? b : c));
        _indices.Add((ushort)(inOrder ? c : b));
    }

    /// <summary>Adds two triangles between four vertices that are listed round their edge.</summary>
    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Lets all vertices in one spot inflate the same way, so that outlines do not tear at hard edges.</summary>
    public void WeldOutlines()
    {
        var sums = new Dictionary<(Vector3, byte), Vector3>();
        foreach (ref var vertex in Vertices)
            CollectionsMarshal.GetValueRefOrAddDefault(sums, Spot(vertex), out _) += vertex.Normal.Unpacked;
        foreach (ref var vertex in Vertices)
            vertex.Outward = PackedDirection.Of(Unit(sums[Spot(vertex)]));

        static (Vector3, byte) Spot(in Vertex vertex) => (Vector3.Round(vertex.Position * 2000) + Vector3.Zero, vertex.Bone);
    }

    public Mesh Build() => new([.. _vertices], [.. _indices]);

    static Vector3 Unit(Vector3 direction) => direction.LengthSquared() > 1e-20f ? Vector3.Normalize(direction) : Vector3.UnitY;

    static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * byte.MaxValue);
}
