using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Where a picture leaves the scene out: upright boxes round the walls that the camera looks through, up to its pivot.</summary>
sealed class CutShapes
{
    /// <summary>Caps, leaves and ribs stand out from a wall's collider.</summary>
    const float Trim = 0.3f;

    /// <summary>A box reaches back so far round the camera, for what stands behind its wall, as the stands do.</summary>
    const float RoomForTheLens = 1;

    /// <summary>The cut ends this short of the pivot, so that a wall which runs on past the followed one still hides what it did.</summary>
    const float Behind = 0.05f;

    /// <summary>The shaders' switches. Mostly one wall is cut, and a loop of a length that is known costs far less.</summary>
    public static readonly string[] Switches = ["CUT 1", $"CUT {Cutaway.MostWalls}"];

    readonly Shape[] _shapes = new Shape[Cutaway.MostWalls];
    int _count;

    /// <summary>The normal of the plane at which the cut ends, and how far along that it stands.</summary>
    Vector4 _end;

    public bool Any => _count > 0;

    public string Switch => Switches[_count > 1 ? 1 : 0];

    public void Read(Cutaway cutaway, in CameraState camera)
    {
        _count = 0;
        Array.Clear(_shapes);
        foreach (var cut in cutaway.Cuts)
        {
            if (cut.Strength > 0 && cut.Wall.Exists())
                _shapes[_count++] = Shape.Round(cut.Wall, cut.Strength, camera.Position);
        }

        var ahead = (camera.Rotation * Vector3.Forward).Flat.Normalized.XZ;
        _end = new(ahead, Vector2.Dot(ahead, camera.Pivot.XZ) - Behind, 0);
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

    public ShaderProgram Tell(ShaderProgram shader) => shader.SetAll<Shape>("cuts", _shapes).Set("cutEnd", _end);

    /// <summary>A wall's place on the floor, and in the wall's own frame the corners of what is cut; as common.glsl reads it.</summary>
    [StructLayout(LayoutKind.Sequential)]
    readonly record struct Shape(Vector2 Centre, Vector2 Right, Vector2 Half, float Top, float Strength, Vector2 Min, Vector2 Max)
    {
        public static Shape Round(Collider wall, float strength, Vector3 lens)
        {
            var holder = wall.SceneObject;
            var (centre, right, ahead) = (holder.ToWorld(wall.Centre).XZ, holder.Right.XZ, holder.Forward.XZ);
            var half = wall.Half.XZ * Vector2.Abs(holder.Scale.XZ);
            var eye = new Vector2(Vector2.Dot(lens.XZ - centre, right), Vector2.Dot(lens.XZ - centre, ahead));
            var (outer, room) = (half + new Vector2(Trim), new Vector2(RoomForTheLens));
            return new(centre, right, half, wall.Bounds.Max.Y, strength, Vector2.Min(-outer, eye - room), Vector2.Max(outer, eye + room));
        }

        /// <summary>Seen from above, two rectangles overlap unless a side of either parts them.</summary>
        public bool Overlaps(Box box)
        {
            var (ahead, reach) = (new Vector2(-Right.Y, Right.X), (Max - Min) / 2);
            var way = box.Centre.XZ - (Centre + Right * (Min.X + reach.X) + ahead * (Min.Y + reach.Y));
            var (across, along) = (Vector2.Abs(Right), Vector2.Abs(ahead));
            return Vector2.LessThanAll(Vector2.Abs(way), box.Half.XZ + across * reach.X + along * reach.Y)
                && MathF.Abs(Vector2.Dot(way, Right)) < reach.X + Vector2.Dot(across, box.Half.XZ)
                && MathF.Abs(Vector2.Dot(way, ahead)) < reach.Y + Vector2.Dot(along, box.Half.XZ);
        }
    }
}
