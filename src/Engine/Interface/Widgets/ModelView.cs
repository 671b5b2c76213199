namespace Zarvel.Engine;

/// <summary>A picture of a living model, taken anew whenever the window draws. Views shown together need different names.</summary>
public sealed class ModelView : Picture, IFrameStep
{
    const float Fov = 22;

    /// <summary>Far below any room, where no camera of the scene sees the model.</summary>
    static readonly Vector3 Backstage = new(0, -400, 0);

    Box? _bounds;

    /// <param name="pixels">The side of the square picture.</param>
    public ModelView(string name, int pixels, At? at = null) : base("Live/" + name, at)
    {
        Stage = SceneObject.Add(new SceneObject("Stage") { LocalPosition = Backstage });
        Portrait = new(pixels, pixels, () => Stage, Eye);
    }

    /// <summary>The models below this object are the ones shown; their front is +z.</summary>
    public SceneObject Stage { get; }

    public Portrait Portrait { get; set; }

    /// <summary>The degrees by which the eye has gone round the model.</summary>
    public float Yaw { get; set; } = 25;

    public float DegreesASecond { get; set; }

    /// <summary>Above 1 the eye comes nearer than the whole model needs.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Replaces what is on the stage by a new object of the template, or by nothing.</summary>
    public SceneObject? Show(Template? model)
    {
        Stage.DestroyChildren();
        _bounds = null;
        return model?.Create(Stage, Stage.Pose);
    }

    public void FrameStep() => Yaw += DegreesASecond * Time.RealDelta;

    /// <summary>Keeps the distance at which the model first fitted, so that the picture stands still while its parts move.</summary>
    (Pose, float) Eye(SceneObject stage)
    {
        _bounds ??= stage.GetAll<Renderer>(In.Children)
            .Aggregate((Box?)null, (all, renderer) => all?.Including(renderer.Bounds) ?? renderer.Bounds);
        var (centre, across) = _bounds is { } bounds ? (bounds.Centre, bounds.Size.Length()) : (Backstage, 1);
        var rotation = Quaternion.Euler(12, 180 + Yaw, 0);
        return (new(centre + rotation * Vector3.Back * (across / 2 / Zoom / float.TanPi(Fov / 360)), rotation), Fov);
    }
}
