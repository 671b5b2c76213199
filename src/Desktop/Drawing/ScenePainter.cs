namespace Zarvel.Desktop;

/// <summary>Draws what the main camera sees into the window.</summary>
sealed class ScenePainter(Gpu gpu, Motion motion) : IDisposable
{
    const double SweepSeconds = 30;

    /// <summary>Half a thing's size over its distance. A far magazine adds nothing to an outline but two more draw calls.</summary>
    const float SmallestOutlined = 0.02f;

    static readonly Lighting UsualLighting = new();

    readonly Shot _shot = new();
    readonly ShadowPainter _shadows = new(gpu);
    readonly SceneryPainter _scenery = new(gpu);
    readonly ModelPainter _models = new(gpu);
    readonly EffectPainter _effects = new(gpu, motion);
    readonly ZarvelDepthNormalsFeature _depthNormals = new(gpu);
    readonly WorldScanFeature _worldScan = new(gpu);
    readonly Presenter _presenter = new(gpu);
    QualityLevel? _rehearsed, _scanRehearsed;
    double _nextSweep;

    /// <param name="unhurried">The picture is to be whole, however long that takes.</param>
    public void Paint(Vector2 window, QualityLevel quality, bool unhurried)
    {
        if (Camera.Main is { } camera)
        {
            quality = quality.Reduced(Quality.ResolutionPercent, camera.PostProcessed);
            Paint(camera, _presenter.Prepare(window, quality), quality, unhurried);
            var blur = camera.PostProcessed && Scenes.Live<MotionBlur>() is [.., var newest] ? newest.Intensity * newest.StrengthAtOne : 0;
            _presenter.Present(blur);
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
        _depthNormals.Dispose();
        _worldScan.Dispose();
        _presenter.Dispose();
    }

    void Paint(Camera camera, RenderTarget target, QualityLevel quality, bool unhurried)
    {
        var state = motion.CameraState;
        _shot.Quality = quality;
        var halfView = Camera.HalfView(state.Fov, Screen.Size);
        _shot.View = new(new(state.Position, state.Rotation), halfView, target.Size, camera.Near, camera.Far);
        var (lighting, light) = Illuminate(camera);
        _shot.Frame = new(_shot.View, light, motion.Seconds);
        _shot.Cuts.Read(camera.Cutaway);
        FindModels(camera);

        _shadows.Paint(_shot, lighting);
        if (_scanRehearsed != _rehearsed)
            RehearseScan(target);
        var scans = camera.PostProcessed && WorldScanFeature.Settings is not null && HasScanTargets(unhurried);
        if (scans)
            _depthNormals.AddRenderPasses(_shot);
        target.Use();
        if (_rehearsed != quality)
            Rehearse();
        Pass.Solid();
        Gl.Clear(Gl.DepthBit);

        // The scenery reads the shadow map.
        Gl.Flush();
        _scenery.Paint(_shot);
        _models.PaintSolids(_shot);
        _models.PaintVeils(_shot);
        _effects.Paint(_shot);
        if (scans)
            _worldScan.AddRenderPasses(_shot, target);
        ZarvelDepthNormalsFeature.FrameCleanup(_shot);
    }

    /// <summary>A scene's first picture is late anyway, so it gets ready what would otherwise stall a fight.</summary>
    void Rehearse()
    {
        _rehearsed = _shot.Quality;
        _scenery.Rehearse(_shot);
        _models.Rehearse(_shot, "PLAIN", "NO_LAMPS", "THIN", CutShapes.Switch);
        _models.RehearseVeils();
        _models.RehearseOutlines();
        _effects.Rehearse(_shot);
    }

    /// <summary>Scans come late enough to be left to the second picture.</summary>
    void RehearseScan(RenderTarget target)
    {
        _scanRehearsed = _rehearsed;
        _depthNormals.Rehearse(_shot);
        _worldScan.Rehearse(_shot, target);
    }

    /// <summary>They would take memory in every match, so the first wave makes them, a part a picture, and shows a little later.</summary>
    bool HasScanTargets(bool unhurried)
    {
        while (_depthNormals.Resize(_shot.View.Size) || _worldScan.Resize(_shot.View.Size))
        {
            if (!unhurried)
                return false;
        }

        return true;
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

    void FindModels(Camera camera)
    {
        _shot.Models.Clear();
        foreach (var renderer in Scenes.Live<Renderer>())
        {
            if (renderer.SharedMaterials.Length == 0 || !camera.Shows(renderer.SceneObject))
                continue;

            if (renderer.Mesh is { } mesh)
                AddModel(renderer, slot: 0, mesh, renderer.Far ?? mesh, camera);
            for (var i = 0; i < renderer.FurtherMeshes.Length; i++)
                AddModel(renderer, slot: i + 1, renderer.FurtherMeshes[i], renderer.FurtherMeshes[i], camera);
        }
    }

    void AddModel(Renderer renderer, int slot, Mesh near, Mesh far, Camera camera)
    {
        near.BuildAhead();
        var bones = motion.Of(renderer);
        var bounds = Model.BoundsOf(renderer, far, bones.Span);
        var distance = _shot.View.SeemingDistance(bounds);
        var mesh = distance < _shot.Quality.DetailReach ? near : far;
        var outlined = camera.ShowsOutlines
            && renderer.Outline is { IsLive: true } outline && (outline.Layers & camera.OutlineMask) != LayerMask.None
            && renderer.SharedMaterials[slot].Surface == Surface.Solid && bounds.Half.Length() > SmallestOutlined * distance;
        _shot.Models.Add(new(renderer, mesh, bones, bounds, _shot.View.Sees(bounds), slot, outlined ? renderer.Outline : null));
    }

    void Sweep()
    {
        _nextSweep = Time.RealNow + SweepSeconds;
        gpu.Meshes.Sweep();
        gpu.Canvases.Sweep();
        _scenery.Sweep();
    }
}
