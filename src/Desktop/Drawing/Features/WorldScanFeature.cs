namespace Zarvel.Desktop;

/// <summary>Draws the wave of a scan over the finished scene, wherever the depth texture has a surface just behind its front.</summary>
sealed class WorldScanFeature(Gpu gpu) : IDisposable
{
    readonly WorldScanRenderPass _pass = new(gpu);

    /// <summary>The wave that is to be drawn now, if any.</summary>
    public static WorldScanSettings? Settings => Scenes.Live<WorldScanSettings>() is [.., { IsActive: true } wave] ? wave : null;

    /// <summary>Draws a wave that the scene then covers, or the first one of a fight would wait for its shader.</summary>
    public void Rehearse(Shot shot, RenderTarget source)
    {
        var wave = new WorldScanSettings();
        wave.SetTexture(new());
        _pass.Configure(new(Gpu.RehearsedSide));
        _pass.Execute(shot, source, wave);
    }

    /// <returns>Whether there was something to make, which is work enough for one picture.</returns>
    public bool Resize(Vector2 size) => _pass.Configure(size);

    /// <summary>Comes last before the picture is presented.</summary>
    public void AddRenderPasses(Shot shot, RenderTarget source)
    {
        if (Settings is not { } settings)
            return;

        _pass.Execute(shot, source, settings);
    }

    public void Dispose() => _pass.Dispose();

    sealed class WorldScanRenderPass(Gpu gpu) : IDisposable
    {
        const int RampTexels = 9;

        RenderTarget? _mainTex;

        public bool Configure(Vector2 size)
        {
            if (_mainTex?.Size == size)
                return false;

            Dispose();
            _mainTex = RenderTarget.Flat((int)size.X, (int)size.Y);
            return true;
        }

        public void Execute(Shot shot, RenderTarget source, WorldScanSettings settings)
        {
            Span<Vector4> ramp = stackalloc Vector4[RampTexels];
            for (var i = 0; i < RampTexels; i++)
                ramp[i] = settings.OverlayRampTex!.Evaluate(i / (RampTexels - 1f)).Rgba;

            Pass.Flat();
            source.CopyTo(_mainTex!);
            source.Use();
            gpu.Shader("world-scan").Use(shot.Frame)
                .Bind(ZarvelDepthNormalsFeature.TextureName, shot.Textures[ZarvelDepthNormalsFeature.TextureName], slot: 1)
                .Bind("_MainTex", _mainTex!.Texture)
                .Set("_ScanOrigin", new Vector4(settings.ScanOrigin, 0))
                .Set("_ScanDist", new Vector4(settings.ScanDist))
                .Set("_ScanWidth", new Vector4(settings.ScanWidth))
                .SetAll<Vector4>("_OverlayRampTex", ramp)
                .Set("_OverlayColor", settings.OverlayColor.Rgba);
            gpu.Fill();
        }

        public void Dispose() => _mainTex?.Dispose();
    }
}
