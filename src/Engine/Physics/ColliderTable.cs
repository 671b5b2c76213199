using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace Zarvel.Engine;

/// <summary>
/// All colliders of an app in parallel arrays, which queries scan eight at a time.
/// For the few hundred colliders of a level this is several times faster than a tree, and moving one costs next to nothing.
/// </summary>
sealed class ColliderTable
{
    const int Width = 8;

    /// <summary>Stands for an endless sweep's length where that is multiplied, perhaps by 0.</summary>
    const float Farthest = 1e9f;

    readonly Stack<int> _freeSlots = [];
    readonly List<int> _movedSlots = [];
    Collider?[] _colliders = [];
    RoundedBox[] _shapes = [];
    bool[] _moved = [];
    float[] _minX = [], _minY = [], _minZ = [], _maxX = [], _maxY = [], _maxZ = [];

    // A slot's layer bit; 0 while it is free, and in the second array also while it is not solid.
    uint[] _allBits = [], _solidBits = [];
    uint _movedLayers;
    int _count;

    public int Add(Collider collider)
    {
        if (_freeSlots.Count == 0 && _count == _colliders.Length)
            Grow();
        var slot = _freeSlots.Count > 0 ? _freeSlots.Pop() : _count++;
        _colliders[slot] = collider;
        return slot;
    }

    public void Remove(int slot)
    {
        _colliders[slot] = null;
        _allBits[slot] = _solidBits[slot] = 0;
        _freeSlots.Push(slot);
    }

    /// <summary>The shape is read again only by the first query that asks for its layer, so unseen moves cost nothing.</summary>
    public void Update(int slot, int layer, bool solid)
    {
        _allBits[slot] = 1u << layer;
        _solidBits[slot] = solid ? _allBits[slot] : 0;
        _movedLayers |= _allBits[slot];
        if (!_moved[slot])
            _movedSlots.Add(slot);
        _moved[slot] = true;
    }

    /// <summary>Fills the buffer with what the sweep meets, nearest first, and returns the count.</summary>
    public int Cast(in Sweep sweep, in CollisionFilter filter, Span<Hit> into)
    {
        ReadMoved(filter.Layers);
        var inverse = RoundedBox.Inverse(sweep.Direction);
        var margin = new Vector3(sweep.Radius, sweep.Radius + sweep.HalfSpine, sweep.Radius);
        var (upper, lower) = (sweep.From + margin, sweep.From - margin);
        var length = sweep.Length;
        var found = 0;
        var endZ = sweep.From.Z + sweep.Direction.Z * MathF.Min(length, Farthest);
        var strip = new Strip(this, filter, MathF.Min(sweep.From.Z, endZ) - margin.Z, MathF.Max(sweep.From.Z, endZ) + margin.Z);
        for (var block = 0; block < _count; block += Width)
        {
            var lanes = strip.In(block);
            if (lanes == 0)
                continue;

            var entry = Lanes.Zero;
            var exit = Vector256.Create(length);
            Clip(Load(_minX, block), Load(_maxX, block), upper.X, lower.X, inverse.X, ref entry, ref exit);
            Clip(Load(_minY, block), Load(_maxY, block), upper.Y, lower.Y, inverse.Y, ref entry, ref exit);
            Clip(Load(_minZ, block), Load(_maxZ, block), upper.Z, lower.Z, inverse.Z, ref entry, ref exit);
            for (lanes &= Vector256.LessThanOrEqual(entry, exit).ExtractMostSignificantBits(); lanes != 0; lanes &= lanes - 1)
            {
                var slot = block + BitOperations.TrailingZeroCount(lanes);
                var collider = _colliders[slot]!;
                if (!filter.Admits(collider) || !_shapes[slot].Meets(sweep, length, out var hit))
                    continue;
                found = InsertByDistance(into, found, hit with { Collider = collider });
                if (found == into.Length)
                    length = into[^1].Distance;
            }
        }

        return found;
    }

    /// <summary>Replaces the list's content by the colliders that touch the shape, in the order of their slots.</summary>
    public void Overlap(in RoundedBox shape, in CollisionFilter filter, List<Collider> into)
    {
        ReadMoved(filter.Layers);
        into.Clear();
        var reach = shape.Reach;
        var (min, max) = (shape.Centre - reach, shape.Centre + reach);
        var strip = new Strip(this, filter, min.Z, max.Z);
        for (var block = 0; block < _count; block += Width)
        {
            var lanes = strip.In(block);
            if (lanes == 0)
                continue;

            var near = Intersect(Load(_minX, block), Load(_maxX, block), min.X, max.X) &
                Intersect(Load(_minY, block), Load(_maxY, block), min.Y, max.Y);
            for (lanes &= near.ExtractMostSignificantBits(); lanes != 0; lanes &= lanes - 1)
            {
                var slot = block + BitOperations.TrailingZeroCount(lanes);
                if (filter.Admits(_colliders[slot]!) && _shapes[slot].Overlaps(shape))
                    into.Add(_colliders[slot]!);
            }
        }
    }

    static Lanes Load(float[] values, int block) => Vector256.Create(values, block);

    static void Clip(Lanes min, Lanes max, float upper, float lower, float inverse, ref Lanes entry, ref Lanes exit)
    {
        var first = (min - Vector256.Create(upper)) * inverse;
        var second = (max - Vector256.Create(lower)) * inverse;
        entry = Vector256.MaxNative(entry, Vector256.MinNative(first, second));
        exit = Vector256.MinNative(exit, Vector256.MaxNative(first, second));
    }

    static Lanes Intersect(Lanes min, Lanes max, float from, float to) =>
        Vector256.LessThanOrEqual(min, Vector256.Create(to)) & Vector256.GreaterThanOrEqual(max, Vector256.Create(from));

    static int InsertByDistance(Span<Hit> hits, int count, in Hit hit)
    {
        var place = count;
        while (place > 0 && hits[place - 1].Distance > hit.Distance)
            place--;
        if (place == hits.Length)
            return count;

        count = Math.Min(count + 1, hits.Length);
        for (var i = count - 1; i > place; i--)
            hits[i] = hits[i - 1];
        hits[place] = hit;
        return count;
    }

    void ReadMoved(uint layers)
    {
        if ((_movedLayers & layers) == 0)
            return;

        _movedLayers &= ~layers;
        var waiting = 0;
        for (var i = 0; i < _movedSlots.Count; i++)
        {
            var slot = _movedSlots[i];
            if ((_allBits[slot] & layers) != 0)
                ReadShape(slot);
            else
                _movedSlots[waiting++] = slot;
        }

        _movedSlots.RemoveRange(waiting, _movedSlots.Count - waiting);
    }

    void ReadShape(int slot)
    {
        var shape = _shapes[slot] = _colliders[slot]!.Shape;
        var reach = shape.Reach;
        var (min, max) = (shape.Centre - reach, shape.Centre + reach);
        (_minX[slot], _minY[slot], _minZ[slot]) = (min.X, min.Y, min.Z);
        (_maxX[slot], _maxY[slot], _maxZ[slot]) = (max.X, max.Y, max.Z);
        _moved[slot] = false;
    }

    void Grow()
    {
        var size = Math.Max(32 * Width, 2 * _colliders.Length);
        Array.Resize(ref _colliders, size);
        Array.Resize(ref _shapes, size);
        Array.Resize(ref _moved, size);
        Array.Resize(ref _minX, size);
        Array.Resize(ref _minY, size);
        Array.Resize(ref _minZ, size);
        Array.Resize(ref _maxX, size);
        Array.Resize(ref _maxY, size);
        Array.Resize(ref _maxZ, size);
        Array.Resize(ref _allBits, size);
        Array.Resize(ref _solidBits, size);
        _movedSlots.Capacity = size;
    }

    /// <summary>A query's layers and its stretch of the z axis. Arenas are long, so this alone rules out most blocks.</summary>
    readonly struct Strip(ColliderTable table, in CollisionFilter filter, float from, float to)
    {
        readonly uint[] _bits = filter.Triggers ? table._allBits : table._solidBits;
        readonly float[] _min = table._minZ, _max = table._maxZ;
        readonly Vector256<uint> _layers = Vector256.Create(filter.Layers);

        /// <summary>A bit for each slot of the block that lies in it.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public uint In(int block)
        {
            var elsewhere = Vector256.Equals(Vector256.Create(_bits, block) & _layers, Vector256<uint>.Zero);
            return Vector256.AndNot(Intersect(Load(_min, block), Load(_max, block), from, to).AsUInt32(), elsewhere)
                .ExtractMostSignificantBits();
        }
    }
}
