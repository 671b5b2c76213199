namespace Zarvel.Playtest;

/// <summary>
/// Tells how much of a picture's middle two thirds is lost: to near walls that hide what the fighter sees, or to what lies outside.
/// </summary>
sealed class PictureWatch
{
    const int Columns = 18, Rows = 10;
    const float Middle = 2 / 3f, Much = 0.15f;

    readonly Collider[] _walls = new Collider[32];
    int _pictures, _hidden, _outside;

    public double PercentHidden => Math.Round(100.0 * _hidden / Math.Max(1, _pictures), 2);

    public double PercentOutside => Math.Round(100.0 * _outside / Math.Max(1, _pictures), 2);

    public void Look(Camera camera)
    {
        var (eye, rotation, fov, pivot) = camera.State;
        var ahead = (rotation * Vector3.Forward).Flat.Normalized;
        var depth = Vector3.Dot(ahead, pivot - eye);
        var walls = _walls.AsSpan(0, Physics.Overlap((eye + pivot) / 2, 6, BodyWatch.Solids, _walls, triggers: false));
        var half = Camera.HalfView(fov, new(1280, 720)) * Middle;
        var (lost, outside) = (0, 0);
        for (var i = 0; i < Columns * Rows; i++)
        {
            var at = new Vector2((i % Columns + 0.5f) / Columns, (i / Columns + 0.5f) / Rows) * 2 - Vector2.One;
            var way = rotation * new Vector3(at * half, 1);
            way /= MathF.Max(0.05f, Vector3.Dot(way, ahead));
            var (end, leaves) = (0f, false);
            foreach (var wall in walls)
            {
                var (enter, leave) = Through(wall, eye, way);
                if (enter >= leave || leave < camera.Near)
                    continue;

                if (camera.Cutaway.StrengthOf(wall) >= 0.5f)
                    leaves |= wall.SceneObject.Layer == GameLayers.Wall && IsInside(eye + way * enter) && !IsInside(eye + way * leave);
                else if (enter < depth - 0.1f && !ShowsHimToo(wall, eye + way * enter, pivot))
                    end = MathF.Max(end, leave);
            }

            lost += end > 0 && IsSeen(pivot, eye + way * (end + 0.05f), way) ? 1 : 0;
            outside += end == 0 && (leaves || NeverEnters(eye, way)) ? 1 : 0;
        }

        _pictures++;
        _hidden += lost + outside > Much * Columns * Rows ? 1 : 0;
        _outside += outside > 0 ? 1 : 0;
    }

    /// <summary>Whether the fighter sees what the player would, were the wall not there.</summary>
    static bool IsSeen(Vector3 pivot, Vector3 from, Vector3 way)
    {
        var next = Physics.Cast(from, way, 30, BodyWatch.Solids | LayerMask.Of(GameLayers.Floor), triggers: false);
        return next.Found && !Physics.Line(pivot, next.Point + next.Normal * 0.05f, BodyWatch.Solids, triggers: false).Found;
    }

    /// <summary>Whether the fighter sees the face of the wall that the player sees.</summary>
    static bool ShowsHimToo(Collider wall, Vector3 spot, Vector3 pivot)
    {
        var (at, he) = (InBox(wall, spot), InBox(wall, pivot));
        return Shows(at.X, he.X) || Shows(at.Y, he.Y) || Shows(at.Z, he.Z);

        static bool Shows(float at, float he) => MathF.Abs(at) > 0.999f && MathF.Abs(he) > 1 && at * he > 0;
    }

    static bool IsInside(Vector3 point) => MathF.Abs(point.X) < Arena.Width / 2 + 0.01f && MathF.Abs(point.Z) < Arena.Length / 2 + 0.01f;

    static bool NeverEnters(Vector3 eye, Vector3 way)
    {
        var (x, z) = (Slab(eye.X / (Arena.Width / 2), way.X / (Arena.Width / 2)), Slab(eye.Z / (Arena.Length / 2), way.Z / (Arena.Length / 2)));
        var (enter, leave) = (MathF.Max(x.Enter, z.Enter), MathF.Min(x.Leave, z.Leave));
        return enter >= leave || leave <= 0;
    }

    static (float Enter, float Leave) Through(Collider wall, Vector3 eye, Vector3 way)
    {
        var from = InBox(wall, eye);
        var along = InBox(wall, eye + way) - from;
        var (x, y, z) = (Slab(from.X, along.X), Slab(from.Y, along.Y), Slab(from.Z, along.Z));
        return (MathF.Max(MathF.Max(x.Enter, y.Enter), MathF.Max(z.Enter, 0)), MathF.Min(MathF.Min(x.Leave, y.Leave), z.Leave));
    }

    /// <summary>From -1 to 1 on each axis.</summary>
    static Vector3 InBox(Collider wall, Vector3 point) => (wall.SceneObject.ToLocal(point) - wall.Centre) / wall.Half;

    static (float Enter, float Leave) Slab(float from, float way)
    {
        way = MathF.Abs(way) < 1e-6f ? 1e-6f : way;
        var (a, b) = ((-1 - from) / way, (1 - from) / way);
        return (MathF.Min(a, b), MathF.Max(a, b));
    }
}
