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

    readonly Shape[] _shapes = new Shape[Cutaway.MostWalls];
    int _count;

    /// <summary>The normal of the plane at which the cut ends, how far along that it stands, and the number of boxes.</summary>
    Vector4 _end;

    public bool Any => _count > 0;

    public void Read(Cutaway cutaway, in CameraState camera)
    {
        _count = 0;
        foreach (var cut in cutaway.Cuts)
        {
            if (cut.Strength > 0 && cut.Wall.Exists())
                _shapes[_count++] = Shape.Round(cut.Wall, cut.Strength, camera.Position);
        }

        var ahead = (camera.Rotation * Vector3.Forward).Flat.Normalized.XZ;
        _end = new(ahead, Vector2.Dot(ahead, camera.Pivot.XZ) - Behind, _count);
    }

    public bool Reach(Box box)
    {
        foreach (var shape in _shapes.AsSpan(0, _count))
        {
            if (Vector2.Distance(box.ClosestPoint(shape.Centre.OnFloor).XZ, shape.Centre) < Vector2.Max(-shape.Min, shape.Max).Length())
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
    }
}
