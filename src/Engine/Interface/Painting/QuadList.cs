using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>Quads that stand over a point of the world.</summary>
public readonly record struct MarkedQuads(int First, int Count, Vector3 Point);

/// <summary>What one canvas draws, back to front.</summary>
public sealed class QuadList
{
    readonly List<Quad> _quads = [];
    readonly List<MarkedQuads> _marks = [];

    public ReadOnlySpan<Quad> Quads => CollectionsMarshal.AsSpan(_quads);

    public ReadOnlySpan<MarkedQuads> Marks => CollectionsMarshal.AsSpan(_marks);

    internal void Add(in Quad quad) => _quads.Add(quad);

    /// <summary>Says that the quads from <paramref name="first"/> on stand over a point.</summary>
    internal void Mark(int first, Vector3 point) => _marks.Add(new MarkedQuads(first, _quads.Count - first, point));

    internal void Clear()
    {
        _quads.Clear();
        _marks.Clear();
    }
}
