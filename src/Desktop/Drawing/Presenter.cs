namespace Zarvel.Desktop;

/// <summary>
/// Owns the picture into which the scene is drawn, and brings it into the window: scaled, smoothed, with bloom and grade.
/// </summary>
sealed class Presenter(Gpu gpu) : IDisposable
{
    const int BloomShrink = 4;
    const float BloomStrength = 0.5f;

    readonly List<RenderTarget> _owned = [];
    (Vector2 Window, QualityLevel? Quality) _madeFor;
    bool _blurIsReady;
    RenderTarget _scene = null!, _merged = null!, _bloomAcross = null!, _bloom = null!;

    /// <summary>The target for the scene, made anew if the window or the quality has changed.</summary>
    public RenderTarget Prepare(Vector2 window, QualityLevel quality)
    {
        if (_madeFor == (window, quality))
            return _scene;

        Dispose();
        (_madeFor, _blurIsReady) = ((window, quality), false);
        var size = quality.SceneSize(window);
        var (width, height) = ((int)size.X, (int)size.Y);
        var sampled = quality.AntiAliasing == QualityLevel.Smoothing.Msaa4;
        _scene = Own(RenderTarget.Deep(width, height, sampled ? 4 : 1));
        _merged = sampled ? Own(RenderTarget.Flat(width, height)) : _scene;
        _bloomAcross = Own(RenderTarget.Flat(width / BloomShrink, height / BloomShrink));
        _bloom = Own(RenderTarget.Flat(width / BloomShrink, height / BloomShrink));
        return _scene;
    }

    public void Present(float blur)
    {
        var (window, quality) = (_madeFor.Window, _madeFor.Quality!);
        Pass.Flat();
        if (_merged != _scene)
            _scene.CopyTo(_merged);
        if (quality.Bloom)
        {
            Blur(_merged, _bloomAcross, Vector2.UnitX);
            Blur(_bloomAcross, _bloom, Vector2.UnitY);
        }

        RenderTarget.UseWindow(window);

        // It first shows in the middle of a slide, which must not wait for its shader. The picture itself comes on top.
        if (!_blurIsReady)
            Show("BLURRED", quality);
        _blurIsReady = true;

        if (blur > 0 || quality.AntiAliasing != QualityLevel.Smoothing.Fxaa)
            Show(blur > 0 ? "BLURRED" : "PLAIN", quality, blur);
        else
            ShowSmoothed(quality);
        Gl.Flush();
    }

    public void Dispose()
    {
        _owned.ForEach(target => target.Dispose());
        _owned.Clear();
    }

    void ShowSmoothed(QualityLevel quality)
    {
        Pass.Solid(Gl.Always);
        Show("MARK_EDGES", quality);
        Pass.Solid(writesDepth: false);
        Show("SMOOTH_EDGES", quality);
    }

    void Show(string filter, QualityLevel quality, float blur = 0)
    {
        gpu.Shader("present", filter, quality.Bloom ? "BLOOM" : quality.ColourGrade ? "GRADE" : "PLAIN").Use()
            .Bind("bloom", _bloom.Texture, slot: 1)
            .Bind("scene", _merged.Texture)
            .Set("settings", new Vector4(Vector2.One / _merged.Size, blur, 0))
            .Set("finish", new Vector4(BloomStrength, quality.ColourGrade ? 1 : 0, 0, 0));
        gpu.Fill();
    }

    RenderTarget Own(RenderTarget target)
    {
        _owned.Add(target);
        return target;
    }

    void Blur(RenderTarget source, RenderTarget target, Vector2 direction)
    {
        target.Use();
        gpu.Shader("bloom").Use().Bind("source", source.Texture).Set("direction", new Vector4(direction / target.Size, 0, 0));
        gpu.Fill();
    }
}
