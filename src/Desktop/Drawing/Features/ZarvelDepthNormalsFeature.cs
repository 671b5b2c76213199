using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Draws the solids of some layers once more, as depth and normals, for the effects that need to know what is where.</summary>
/// <remarks>It costs a second drawing of the scene, so the painter asks for it only in pictures in which something reads it.</remarks>
sealed class ZarvelDepthNormalsFeature(Gpu gpu) : IDisposable
{
    /// <summary>The name under which the texture is among <see cref="Shot.Textures"/>, and by which shaders read it.</summary>
    public const string TextureName = "_CameraDepthNormalsTexture";

    readonly ZarvelDepthNormalsPass _depthNormalsPass = new(gpu, Values.Mask($"{nameof(ZarvelDepthNormalsFeature)}.LayerMask"));

    /// <summary>Gets ready what the first wave of a fight would wait for, and leaves another target in use.</summary>
    public void Rehearse(Shot shot)
    {
        while (_depthNormalsPass.Resize(new(Gpu.RehearsedSide)))
        {
        }

        _depthNormalsPass.Configure(shot);
        foreach (var cut in (ReadOnlySpan<bool>)[true, false])
        {
            _depthNormalsPass.Use(shot, "RIGID", cut);
            gpu.Rehearse();
            _depthNormalsPass.Use(shot, "SKINNED", cut);
            gpu.Rehearse();
        }
    }

    /// <returns>Whether there was something to make, which is work enough for one picture.</returns>
    public bool Resize(Vector2 size) => _depthNormalsPass.Resize(size);

    /// <summary>Comes before the solids are drawn, and leaves another target in use.</summary>
    public void AddRenderPasses(Shot shot)
    {
        _depthNormalsPass.Configure(shot);
        _depthNormalsPass.Execute(shot);
    }

    public static void FrameCleanup(Shot shot) => shot.Textures.Remove(TextureName);

    public void Dispose() => _depthNormalsPass.Dispose();

    sealed class ZarvelDepthNormalsPass(Gpu gpu, LayerMask layers) : IDisposable
    {
        RenderTarget? _target;

        public bool Resize(Vector2 size)
        {
            if (_target?.Size == size)
                return _target.AddFineDepth();

            Dispose();
            _target = RenderTarget.Data((int)size.X, (int)size.Y);
            return true;
        }

        public void Configure(Shot shot)
        {
            shot.Textures[TextureName] = _target!.Texture;
            _target.Use();
            Pass.Solid();
            Rlgl.ClearColor(0, 0, 0, byte.MaxValue);
            Gl.Clear(Gl.ColourBit | Gl.DepthBit);
        }

        public void Execute(Shot shot)
        {
            foreach (var scenery in Scenes.Live<Scenery>())
            {
                if (layers.Has(scenery.SceneObject.Layer))
                    Draw(shot, scenery);
            }
            foreach (var model in shot.Models)
            {
                if (!model.InView || model.Material.Surface != Surface.Solid || !layers.Has(model.Renderer.SceneObject.Layer))
                    continue;

                Use(shot, model.Switch, cut: model.Renderer.Outline is null && shot.Cuts.Reach(model.Bounds)).SetAll("bones", model.Bones.Span);
                gpu.Meshes[model.Mesh].Draw();
            }
            Gl.Clip(false);
        }

        public void Dispose() => _target?.Dispose();

        void Draw(Shot shot, Scenery scenery)
        {
            var (place, picture) = (scenery.SceneObject.Matrix, scenery.Picture);
            for (var i = 0; i < picture.Parts.Count; i++)
            {
                if (picture.Parts[i] is not { Layer: not SceneryLayer.Crowd, Far: var mesh })
                    continue;

                var bounds = mesh.Bounds.Transformed(place);
                if (!shot.View.Sees(bounds))
                    continue;

                Use(shot, "RIGID", cut: shot.Cuts.Reach(bounds)).Set("bones", Placement.Of(place));
                gpu.Meshes[mesh].Draw();
            }
            if (picture.Floor is not { } floor)
                return;

            Use(shot, "RIGID", cut: false).Set("bones", Placement.Of(place));
            gpu.Meshes[floor.Mesh].Draw();
        }

        public ShaderProgram Use(Shot shot, string placing, bool cut)
        {
            Gl.Clip(cut);
            return cut
                ? shot.Cuts.Tell(gpu.Shader("depth-normals", placing, CutShapes.Switch).Use(shot.Frame))
                : gpu.Shader("depth-normals", placing).Use(shot.Frame);
        }
    }
}
