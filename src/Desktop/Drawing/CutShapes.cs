using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>The walls that a picture leaves out, as upright boxes.</summary>
sealed class CutShapes
{
    /// <summary>How far caps, leaves and numbers stand out from a cover's collider, at its ends and faces; and posts from an outer wall.</summary>
    static readonly Vector2 Trim = new(0.3f, 0.1f), EdgeTrim = new(0.1f, 0.2f);

    /// <summary>Where two walls meet, a spot so far below a surface tells whose that is. Outer walls overlap by their depth.</summary>
    const float Inset = 0.12f, EdgeInset = 1.2f;

    /// <summary>Signs and frames of light stand so far before their cover.</summary>
    const float MarkGap = 0.05f;

    /// <summary>The shaders' switch.</summary>
    public const string Switch = "CUT";

    readonly Shape[] _shapes = new Shape[Cutaway.MostWalls];
    int _count;

    public bool Any => _count > 0;

    public void Read(Cutaway cutaway)
    {
        _count = 0;
        Array.Clear(_shapes);
        foreach (var cut in cutaway.Cuts)
        {
            if (cut.Strength > 0 && cut.Wall.Exists())
                _shapes[_count++] = cut.IsEdge ? Shape.Of(cut, EdgeTrim, EdgeInset) : Shape.Of(cut, Trim, Inset);
        }
    }

    public bool Reach(Box box)
    {
        foreach (var shape in _shapes.AsSpan(0, _count))
        {
            if (shape.Overlaps(box))
                return true;
        }

        return false;
    }

    /// <summary>How far a mark on or just before a wall has faded with it.</summary>
    public float FadedAt(Vector3 point)
    {
        var faded = 0f;
        foreach (var shape in _shapes.AsSpan(0, _count))
            faded = shape.Holds(point.XZ, MarkGap) ? MathF.Max(faded, shape.Strength) : faded;
        return faded;
    }

    public ShaderProgram Tell(ShaderProgram shader) => shader.SetAll<Shape>("cuts", _shapes);

    /// <summary>A wall's place on the floor, as common.glsl reads it: its middle, the way that it runs, half its length and depth.</summary>
    [StructLayout(LayoutKind.Sequential)]
    readonly record struct Shape(Vector2 Centre, Vector2 Along, Vector2 Half, float Strength, float Inset)
    {
        Vector2 Across => new(-Along.Y, Along.X);

        public static Shape Of(in Cutaway.Cut cut, Vector2 trim, float inset)
        {
            var (wall, holder) = (cut.Wall, cut.Wall.SceneObject);
            var (centre, half) = (holder.ToWorld(wall.Centre).XZ, wall.Half.XZ * Vector2.Abs(holder.Scale.XZ));
            return half.X >= half.Y
                ? new(centre, holder.Right.XZ, half + trim, cut.Strength, inset)
                : new(centre, holder.Forward.XZ, new Vector2(half.Y, half.X) + trim, cut.Strength, inset);
        }

        public bool Holds(Vector2 point, float gap)
        {
            var way = point - Centre;
            return MathF.Abs(Vector2.Dot(way, Along)) < Half.X + gap && MathF.Abs(Vector2.Dot(way, Across)) < Half.Y + gap;
        }

        /// <summary>Seen from above, two rectangles overlap unless a side of either parts them.</summary>
        public bool Overlaps(Box box)
        {
            var way = box.Centre.XZ - Centre;
            var (along, across) = (Vector2.Abs(Along), Vector2.Abs(Across));
            return Vector2.LessThanAll(Vector2.Abs(way), box.Half.XZ + along * Half.X + across * Half.Y)
                && MathF.Abs(Vector2.Dot(way, Along)) < Half.X + Vector2.Dot(along, box.Half.XZ)
                && MathF.Abs(Vector2.Dot(way, Across)) < Half.Y + Vector2.Dot(across, box.Half.XZ);
        }
    }
}
