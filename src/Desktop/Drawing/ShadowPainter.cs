using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Keeps the shadow map. The scenery's shadows are drawn once; a picture mends only the patches where something moves.</summary>
sealed class ShadowPainter(Gpu gpu) : IDisposable
{
    /// <summary>Shadows of things further away are too small to be missed.</summary>
    const float CasterReach = 34;

    const float Depth = 70;

    static readonly Box Pitch = new(new(0, 2, 0), new(Arena.Width / 2 + 1.5f, 2, Arena.Length / 2 + 1));

    readonly List<Box> _patches = [];
    RenderTarget? _still, _map;
    (Matrix4x4 Projection, int Scenery) _drawn;

    public void Paint(Shot shot, Lighting lighting)
    {
        var size = lighting.ShadowReach is null ? shot.Quality.ShadowMap : new Vector2(shot.Quality.ShadowMap.X);
        if (_map?.Size != size)
            Resize((int)size.X, (int)size.Y);

        shot.Frame.ShadowProjection = Projection(shot, lighting);
        shot.Shadows = _map!.Texture;
        var wanted = (shot.Frame.ShadowProjection, SceneryHash());
        if (wanted != _drawn)
            PaintScenery(shot);

        _drawn = wanted;
        _map.Use();
        Restore();
        PaintModels(shot);
    }

    public void Dispose()
    {
        _still?.Dispose();
        _map?.Dispose();
    }

    void Resize(int width, int height)
    {
        Dispose();
        (_still, _map) = (RenderTarget.Depth(width, height, compared: false), RenderTarget.Depth(width, height, compared: true));
        _drawn = default;
    }

    static Matrix4x4 Projection(Shot shot, Lighting lighting)
    {
        var sun = AlongRays(shot.Frame.Light.TowardsSun);
        var seen = Pitch;
        if (lighting.ShadowReach is { } reach)
        {
            // In whole units, or the shadows' edges would crawl while the camera moves.
            var looked = Vector3.Round((shot.View.Eye + shot.View.Rotation * Vector3.Forward * reach * 0.7f).Flat);
            var middle = lighting.Pool is [var x, var z, ..] ? new(x, 0, z) : looked;
            seen = new(middle with { Y = Pitch.Centre.Y }, new(reach, Pitch.Half.Y, reach));
        }

        seen = seen.Transformed(sun);
        return sun * Matrix4x4.CreateTranslation(-seen.Centre) * Matrix4x4.CreateScale(Vector3.One / seen.Half with { Z = Depth });
    }

    /// <summary>
    /// Brings every spot along the sun's rays to the ground, as seen from above. So the map's rows and columns run along the arena's walls,
    /// and their shadows get straight edges instead of saws.
    /// </summary>
    static Matrix4x4 AlongRays(Vector3 towardsSun)
    {
        var lean = towardsSun / towardsSun.Y;
        return new(
            1, 0, -towardsSun.X, 0,
            -lean.X, -lean.Z, -towardsSun.Y, 0,
            0, 1, -towardsSun.Z, 0,
            0, 0, 0, 1);
    }

    static int SceneryHash()
    {
        var hash = new HashCode();
        foreach (var scenery in Scenes.Live<Scenery>())
            hash.Add((scenery, scenery.SceneObject.Pose));
        return hash.ToHashCode();
    }

    void PaintScenery(Shot shot)
    {
        _still!.Use();
        Pass.Solid();
        Gl.Clear(Gl.DepthBit);
        BeginCasters();
        var shader = gpu.Shader("shadow", "RIGID").Use(shot.Frame);
        foreach (var scenery in Scenes.Live<Scenery>())
        {
            shader.Set("bones", Placement.Of(scenery.SceneObject.Matrix));
            gpu.Meshes[scenery.Picture.Shadow].Draw();
        }

        EndCasters();
        _patches.Clear();
        _patches.Add(new(Vector3.Zero, Vector3.One));
    }

    void Restore()
    {
        Pass.Solid(Gl.Always);
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableScissorTest();
        gpu.Shader("restore").Use().Bind("still", _still!.Texture);
        foreach (var patch in _patches)
        {
            var corner = (patch.Min.XY + Vector2.One) / 2 * _map!.Size;
            var size = patch.Half.XY * _map.Size;
            Rlgl.Scissor((int)corner.X - 1, (int)corner.Y - 1, (int)size.X + 3, (int)size.Y + 3);
            gpu.Fill();
        }

        _patches.Clear();
    }

    void PaintModels(Shot shot)
    {
        Pass.Solid();
        BeginCasters();
        var fall = -shot.Frame.Light.TowardsSun * 3;
        foreach (var model in shot.Models)
        {
            var casts = model.Renderer.CastsShadow && model.Material.Surface == Surface.Solid;
            if (!casts || shot.View.SeemingDistance(model.Bounds) > CasterReach)
                continue;
            if (!shot.View.Sees(model.Bounds.Including(model.Bounds with { Centre = model.Bounds.Centre + fall })))
                continue;

            gpu.Shader("shadow", model.Switch).Use(shot.Frame).SetAll("bones", model.Bones.Span);
            gpu.Meshes[model.Plain].Draw();
            _patches.Add(model.Bounds.Transformed(shot.Frame.ShadowProjection));
        }

        EndCasters();
    }

    // The map's rim stays empty, since all that lies beyond it reads the rim.
    void BeginCasters()
    {
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(2, 2, _map!.Width - 4, _map.Height - 4);
        Gl.PolygonOffset(2, 4);
    }

    static void EndCasters()
    {
        Rlgl.DisableScissorTest();
        Gl.PolygonOffset(0, 0);
    }
}
