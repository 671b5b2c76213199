using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Squares for particle.glsl, which are all drawn in one call.</summary>
sealed unsafe class ParticleBatch : IDisposable
{
    const int Capacity = 4096;
    const uint FirstAttribute = 5;

    readonly List<Square> _squares = new(Capacity);
    readonly uint _array = Rlgl.LoadVertexArray();
    readonly uint _buffer;

    public ParticleBatch()
    {
        Rlgl.EnableVertexArray(_array);
        _buffer = Rlgl.LoadVertexBuffer(null, Capacity * sizeof(Square), true);
        for (var part = 0u; part < 4; part++)
        {
            Rlgl.SetVertexAttribute(FirstAttribute + part, 4, Gl.Float, false, sizeof(Square), (int)part * sizeof(Vector4));
            Rlgl.EnableVertexAttribute(FirstAttribute + part);
            Rlgl.SetVertexAttributeDivisor(FirstAttribute + part, 1);
        }

        Rlgl.DisableVertexArray();
    }

    /// <summary>What a square's axis means.</summary>
    public enum Stance
    {
        /// <summary>Nothing: it faces the camera.</summary>
        Facing,

        /// <summary>The normal of the surface on which it lies.</summary>
        Lying,

        /// <summary>It reaches so far to either side, and turns about that to the camera.</summary>
        Stretched,

        /// <summary>The same, but it widens from a point and fades on the way.</summary>
        Cone,
    }

    public int Count => _squares.Count;

    public void Add(
        ParticleShape shape, Stance stance, Vector3 middle, float size, Vector3 axis, Colour colour, float glow, float chance = 0)
    {
        if (_squares.Count < Capacity && colour.A > 0 && size > 0)
            _squares.Add(new(new(middle, size), new(axis, (int)stance), colour.Rgba, new((int)shape, chance, glow, 0)));
    }

    /// <summary>Orders the squares from <paramref name="first"/> on by their distance from a point.</summary>
    public void Sort(int first, Vector3 eye, bool nearestFirst)
    {
        var squares = CollectionsMarshal.AsSpan(_squares)[first..];
        Span<float> order = stackalloc float[squares.Length];
        for (var i = 0; i < squares.Length; i++)
            order[i] = Vector3.DistanceSquared(squares[i].MiddleAndSize.AsVector3(), eye) * (nearestFirst ? 1 : -1);
        order.Sort(squares);
    }

    /// <summary>Draws the squares with the current shader.</summary>
    public void Draw()
    {
        fixed (Square* squares = CollectionsMarshal.AsSpan(_squares))
            Rlgl.UpdateVertexBuffer(_buffer, squares, _squares.Count * sizeof(Square), 0);

        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayInstanced(0, 6, _squares.Count);
    }

    public void Clear() => _squares.Clear();

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_buffer);
    }

    readonly record struct Square(Vector4 MiddleAndSize, Vector4 AxisAndStance, Vector4 Colour, Vector4 ShapeChanceGlow);
}
