namespace Zarvel.Desktop;

/// <summary>Draws what the main camera sees into the window.</summary>
sealed class ScenePainter(Gpu gpu, Motion motion) : IDisposable
{
    const double SweepSeconds = 30;

    static readonly Lighting UsualLighting = new();

    readonly Shot _shot = new();
    readonly ShadowPainter _shadows = new(gpu);
    readonly SceneryPainter _scenery = new(gpu);
    readonly ModelPainter _models = new(gpu);
    readonly EffectPainter _effects = new(gpu, motion);
    readonly Presenter _presenter = new(gpu);
    double _nextSweep;

    public void Paint(Vector2 window, QualityLevel quality)
    {
        if (Camera.Main is { } camera)
        {
            Paint(camera, _presenter.Prepare(window, quality), quality);
            _presenter.Present(camera.Blur);
        }
        else
        {
            RenderTarget.UseWindow(window);
            Gl.Clear(Gl.ColourBit);
        }

        if (Time.RealNow >= _nextSweep)
            Sweep();
    }

    /// <summary>By how many pixels a point of the world lies elsewhere in the last picture than the last frame had it.</summary>
    public Vector2 ShiftOf(Vector3 point)
    {
        var (shown, stepped) = (_shot.View.ToViewport(point), Camera.Main?.ToViewport(point) ?? default);
        return shown.Z > 0.1f && stepped.Z > 0.1f ? (shown - stepped).XY * Screen.Size : Vector2.Zero;
    }

    public void Dispose()
    {
        _shadows.Dispose();
        _scenery.Dispose();
        _effects.Dispose();
        _presenter.Dispose();
    }

    void Paint(Camera camera, RenderTarget target, QualityLevel quality)
    {
        var state = motion.CameraState;
        _shot.Quality = quality;
        var halfView = Camera.HalfView(state.Fov, Screen.Size);
        _shot.View = new(new(state.Position, state.Rotation), halfView, target.Size, camera.Near, camera.Far);
        var (lighting, light) = Illuminate(camera);
        _shot.Frame = new(_shot.View, light, motion.Seconds);
        FindModels(camera.Mask);

        _shadows.Paint(_shot, lighting);
        target.Use();
        Pass.Solid();
        Gl.Clear(Gl.DepthBit);
        _scenery.Paint(_shot);
        _models.PaintSolids(_shot);
        _models.PaintVeils(_shot);
        _effects.Paint(_shot);
    }

    /// <summary>A camera with a light of its own brings it in as it blends.</summary>
    (Lighting, Daylight) Illuminate(Camera camera)
    {
        var atmosphere = Scenes.Live<Atmosphere>() is [.., var newest] ? newest : null;
        var lighting = LightingOf(camera.Driver);
        var before = LightingOf(camera.DriverBefore);
        return (lighting, ReferenceEquals(before, lighting) ? Of(lighting) : Daylight.Lerp(Of(before), Of(lighting), camera.Blend));

        Lighting LightingOf(VirtualCamera? driver) => driver?.Lighting ?? atmosphere?.Lighting ?? UsualLighting;

        Daylight Of(Lighting set) => new(set, set.TurnsWithCamera
            ? Quaternion.Euler(0, MathF.Round((_shot.View.Rotation * Vector3.Forward).Yaw, 1), 0)
            : atmosphere?.SceneObject.Rotation ?? Quaternion.Identity);
    }

    void FindModels(LayerMask layers)
    {
        _shot.Models.Clear();
        foreach (var renderer in Scenes.Live<Renderer>())
        {
            if (renderer.Mesh is null || renderer.SharedMaterials.Length == 0 || !layers.Has(renderer.SceneObject.Layer))
                continue;

            renderer.Mesh.BuildAhead();
            var far = renderer.Far ?? renderer.Mesh;
            var bones = motion.Of(renderer);
            var bounds = Model.BoundsOf(renderer, far, bones.Span);
            var mesh = _shot.View.SeemingDistance(bounds) < _shot.Quality.DetailReach ? renderer.Mesh : far;
            _shot.Models.Add(new(renderer, mesh, bones, bounds, _shot.View.Sees(bounds)));
        }
    }

    void Sweep()
    {
        _nextSweep = Time.RealNow + SweepSeconds;
        gpu.Meshes.Sweep();
        _scenery.Sweep();
    }
}
