namespace Zarvel.Engine;

/// <summary>Triangles to draw. They are made when first asked for, so a game without a window never pays for them.</summary>
public sealed class Mesh
{
    /// <summary>Indices have 16 bits.</summary>
    public const int MostVertices = ushort.MaxValue;

    readonly Lazy<Content> _content;
    Task? _building;

    /// <summary>A mesh that <paramref name="draw"/> fills at its first use, on any thread.</summary>
    public Mesh(Action<MeshBuilder> draw)
    {
        _content = new(() =>
        {
            var builder = new MeshBuilder();
            draw(builder);
            builder.WeldOutlines();
            return new Content([.. builder.Vertices], [.. builder.Indices]);
        });
    }

    public Mesh(Vertex[] vertices, ushort[] indices) => _content = new(new Content(vertices, indices));

    public ReadOnlySpan<Vertex> Vertices => _content.Value.Vertices;

    /// <summary>Three a triangle, so that cross(c - a, b - a) points outwards.</summary>
    public ReadOnlySpan<ushort> Indices => _content.Value.Indices;

    public Box Bounds => _content.Value.Bounds;

    /// <summary>Has the triangles made on another thread, so that their first use holds up no picture.</summary>
    /// <returns>Whether they are made.</returns>
    public bool BuildAhead()
    {
        if (_content.IsValueCreated)
            return true;

        _building ??= Task.Factory.StartNew(static content => ((Lazy<Content>)content!).Value, _content);
        return _building.IsCompleted;
    }

    sealed record Content(Vertex[] Vertices, ushort[] Indices)
    {
        public Box Bounds { get; } = Box.Between(Extreme(Vertices, Vector3.Min), Extreme(Vertices, Vector3.Max));

        static Vector3 Extreme(Vertex[] vertices, Func<Vector3, Vector3, Vector3> pick) =>
            vertices.Select(vertex => vertex.Position).DefaultIfEmpty().Aggregate(pick);
    }
}
