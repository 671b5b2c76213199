/*
 * Holds vertices and indices in growing lists between a MeshBuilder and the finished Mesh.
 * SceneryBuilder gets one for each fitting through Of, splits it, shades its vertices and adds it
 * to the merged one of the cell, which ToMesh turns into arrays. Splitting comes before shading,
 * because the new vertices need shade of their own.
 */
using System.Runtime.InteropServices;

namespace Zarvel.Content;

/// <summary>A mesh in the making, whose triangles can still be thinned out and cut up.</summary>
sealed class Triangles
{
    readonly List<Vertex> _vertices = [];
    List<int> _indices = [];

    /// <summary>
    /// Take this afresh after adding vertices, since the list may have moved to new storage as it
    /// grew.
    /// </summary>
    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>Takes the builder's triangles that pass the test, and only the vertices that they use.</summary>
    public static Triangles Of(MeshBuilder mesh, Func<Vector3, Vector3, Vector3, bool> keep)
    {
        var kept = new Triangles();
        var newIndex = new int?[mesh.Vertices.Length];
        for (var first = 0; first < mesh.Indices.Length; first += 3)
        {
            var corners = mesh.Indices.Slice(first, 3);
            if (!keep(mesh.Vertices[corners[0]].Position, mesh.Vertices[corners[1]].Position, mesh.Vertices[corners[2]].Position))
                continue;

            foreach (var corner in corners)
                kept._indices.Add(newIndex[corner] ??= kept.Add(mesh.Vertices[corner]));
        }

        return kept;
    }

    public void Add(Triangles more)
    {
        // Read before the vertices are appended, as it shifts the incoming indices: after 100
        // vertices, index 2 becomes 102.
        var first = _vertices.Count;
        _indices.AddRange(more._indices.Select(index => first + index));
        _vertices.AddRange(more._vertices);
    }

    /// <summary>Halves edges for as long as the test asks for it. Neighbours halve the edge they share alike, so no gaps open.</summary>
    public void Split(Func<Vector3, Vector3, bool> tooLong)
    {
        var middles = new Dictionary<(int, int), int>();
        var whole = _indices;
        _indices = [];
        for (var first = 0; first < whole.Count; first += 3)
            Cut(whole[first], whole[first + 1], whole[first + 2]);

        void Cut(int a, int b, int c)
        {
            // The longest edge that fails the test is halved and both halves are cut again: with a
            // limit of 1.1, an edge of 4 ends as four of 1. The test must turn false for short
            // edges, or the recursion never ends.
            var (ab, bc, ca) = (Excess(a, b), Excess(b, c), Excess(c, a));
            if (ab + bc + ca == 0)
                _indices.AddRange([a, b, c]);
            else if (ab >= bc && ab >= ca)
                Halve(a, b, c);
            else if (bc >= ca)
                Halve(b, c, a);
            else
                Halve(c, a, b);
        }

        void Halve(int from, int to, int opposite)
        {
            // Neighbours may run along a shared edge in opposite directions; the sorted pair lets
            // both find the same middle.
            var edge = (Math.Min(from, to), Math.Max(from, to));
            if (!middles.TryGetValue(edge, out var middle))
                middles[edge] = middle = Add(Between(_vertices[from], _vertices[to]));

            Cut(from, middle, opposite);
            Cut(middle, to, opposite);
        }

        float Excess(int from, int to) =>
            tooLong(_vertices[from].Position, _vertices[to].Position)
                ? Vector3.Distance(_vertices[from].Position, _vertices[to].Position)
                : 0;
    }

    /// <summary>
    /// Indices are narrowed to ushort here, so too large a mesh is refused rather than given
    /// wrapped indices.
    /// </summary>
    public Mesh ToMesh() => _vertices.Count <= Mesh.MostVertices
        ? new([.. _vertices], [.. _indices.Select(index => (ushort)index)])
        : throw new DataException(
            "arenas or rooms", $"near {_vertices[0].Position}", $"{_vertices.Count} vertices: spread the things out.");

    int Add(Vertex vertex)
    {
        _vertices.Add(vertex);
        return _vertices.Count - 1;
    }

    /// <summary>
    /// Colour, glow and the other values are taken from a; only position and normal are averaged.
    /// </summary>
    static Vertex Between(Vertex a, Vertex b) => a with
    {
        Position = (a.Position + b.Position) / 2,
        Normal = PackedDirection.Of((a.Normal.Unpacked + b.Normal.Unpacked).Normalized),
    };
}
