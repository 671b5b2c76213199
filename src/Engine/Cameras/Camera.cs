namespace Zarvel.Engine;

/// <summary>The eye through which the scene is seen and aimed at, also without a window. The newest virtual camera moves it.</summary>
/// <remarks>
/// Its object, from which shots and looks start, is never in or behind a wall. The picture is taken from the <see cref="Lens"/>,
/// which may stand further back on the same line of sight and look through that wall.
/// </remarks>
public sealed class Camera : Component
{
    /// <summary>Fields of view are meant for this shape of window. A narrower one sees as wide, and higher.</summary>
    const float UsualAspect = 16f / 9;

    float _setback;

    /// <summary>Raised in every frame when the main camera has its final place.</summary>
    public static event Action Updated
    {
        add => App.Current.One<CameraDirector>().Updated += value;
        remove => App.Current.One<CameraDirector>().Updated -= value;
    }

    /// <summary>The live camera that was enabled last.</summary>
    public static Camera? Main => App.Current.One<CameraDirector>().Main;

    /// <summary>Vertical, in degrees.</summary>
    public float Fov { get; set; } = 54;

    public float Near { get; set; } = 0.15f;
    public float Far { get; set; } = 420;

    /// <summary>The layers whose renderers it shows.</summary>
    public LayerMask Mask { get; set; } = LayerMask.All;

    /// <summary>For each layer, the distance beyond which it shows none of its renderers; 0 for no limit.</summary>
    public float[] LayerReach { get; } = new float[32];

    /// <summary>Off: its picture gets no bloom, colour grade, blur or scan wave.</summary>
    public bool PostProcessed { get; set; } = true;

    public bool ShowsOutlines { get; set; } = true;

    /// <summary>The layers whose outlines it shows.</summary>
    public LayerMask OutlineMask { get; set; } = LayerMask.All;

    /// <summary>
    /// Tells by how many degrees, to the right and down, mouse motion that no frame has taken yet will turn the view.
    /// Pictures between frames turn ahead by that.
    /// </summary>
    public Func<Vector2, Vector2>? Lead { get; set; }

    /// <summary>The virtual camera that moves it.</summary>
    public VirtualCamera? Driver { get; internal set; }

    /// <summary>The one that it is coming from, or last came from.</summary>
    public VirtualCamera? DriverBefore { get; internal set; }

    /// <summary>How far it has come over to its driver, from 0 to 1.</summary>
    public float Blend { get; internal set; } = 1;

    /// <summary>From where the picture is taken.</summary>
    public Vector3 Lens => SceneObject.Position - SceneObject.Forward * _setback;

    public Cutaway Cutaway { get; } = new();

    public CameraState State
    {
        get => new(Lens, SceneObject.Rotation, Fov, Driver?.State.Pivot ?? Lens) { Setback = _setback };
        internal set
        {
            (Fov, _setback) = (value.Fov, value.Setback);
            SceneObject.Pose = new(value.Position + value.Rotation * Vector3.Forward * _setback, value.Rotation);
        }
    }

    /// <summary>What walls, blending and shaking have added to the place that its driver asks for.</summary>
    public Vector3 PositionCorrection => Lens - (Driver?.State ?? State).Position;

    public Quaternion OrientationCorrection => Quaternion.Conjugate((Driver?.State ?? State).Rotation) * SceneObject.Rotation;

    /// <summary>Half the width and height of the view, one unit ahead.</summary>
    public static Vector2 HalfView(float fov, Vector2 screen)
    {
        var aspect = screen.X / screen.Y;
        var halfHeight = float.TanPi(fov / 360) * MathF.Max(1, UsualAspect / aspect);
        return new(halfHeight * aspect, halfHeight);
    }

    /// <summary>Swings the view by degrees, to the right and down, for the rest of this frame; then its driver places it anew.</summary>
    public void TurnAhead(Vector2 degrees) => State = State.Turned(degrees.X, degrees.Y);

    public bool Shows(SceneObject thing) => Mask.Has(thing.Layer)
        && (LayerReach[thing.Layer] == 0 || Vector3.Distance(thing.Position, SceneObject.Position) <= LayerReach[thing.Layer]);

    /// <summary>The ray through a pixel, counted from the lower left. It starts past the walls that the lens looks through.</summary>
    public (Vector3 Origin, Vector3 Direction) Ray(Vector2 pixel)
    {
        var ahead = (pixel / Screen.Size * 2 - Vector2.One) * HalfView(Fov, Screen.Size);
        var way = SceneObject.Rotation * new Vector3(ahead, 1);
        return (Lens + way * _setback, Vector3.Normalize(way));
    }

    /// <summary>The pixel of a point, from the lower left, and as z its depth, which is negative behind the camera.</summary>
    public Vector3 ToScreen(Vector3 point) => ToViewport(point) * new Vector3(Screen.Size, 1);

    /// <summary>As <see cref="ToScreen"/>, with x and y from 0 to 1.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var seen = SceneObject.ToLocalDirection(point - Lens);
        var depth = MathF.Abs(seen.Z) < 1e-6f ? 1e-6f : seen.Z;
        return new(seen.XY / depth / HalfView(Fov, Screen.Size) / 2 + new Vector2(0.5f), seen.Z);
    }

    protected override void OnEnabled() => App.Current.One<CameraDirector>().Cameras.Add(this);

    protected override void OnDisabled() => App.Current.One<CameraDirector>().Cameras.Remove(this);
}
