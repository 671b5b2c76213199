namespace Zarvel.Desktop;

/// <summary>Draws the renderers: fighters, guns, crates, signs and gates.</summary>
sealed class ModelPainter(Gpu gpu)
{
    const int MostLamps = 4;

    /// <summary>The width of outlines and of a silhouette's stripes, as shares of the picture's height.</summary>
    const float OutlineWidth = 2.2f / 1080, StripeWidth = 2.6f / 1080;

    /// <summary>A silhouette shows only behind things at least so far in front of it, and not where feet touch the floor.</summary>
    const float HidingDepth = 0.3f;

    /// <summary>From this distance on, a line round the plain mesh is as good as one round the drawn one, and far cheaper.</summary>
    const float PlainOutlinesFrom = 10;

    readonly Vector4[] _lamps = new Vector4[3 * MostLamps];

    /// <summary>Uses the shaders of lit models once.</summary>
    public void Rehearse(Shot shot, params ReadOnlySpan<string> densities)
    {
        RehearseLit(shot, "RIGID", densities);
        RehearseLit(shot, "SKINNED", densities);
    }

    public void RehearseVeils()
    {
        Pass.SeeThrough();
        var picture = Gl.NewTexture(Gpu.RehearsedSide, Gpu.RehearsedSide, Gl.Rgba8, Gl.Trilinear, mipmaps: 1);
        foreach (var pattern in Enum.GetValues<Surface>().Select(PatternOf).Distinct())
        {
            gpu.Shader("veil", "RIGID", pattern).Use().Bind("picture", picture);
            gpu.Rehearse();
        }

        Raylib_cs.Rlgl.UnloadTexture(picture);

        gpu.Shader("shell", "SKINNED").Use();
        gpu.Rehearse();
    }

    /// <summary>The lines and silhouettes of those who are behind something, and of what they hold.</summary>
    public void RehearseOutlines()
    {
        Pass.Solid(Gl.Greater, writesDepth: false);
        foreach (var placing in (ReadOnlySpan<string>)["RIGID", "SKINNED"])
        {
            gpu.Shader("outline", placing, "INTERLACED").Use();
            gpu.Rehearse();
        }
    }

    /// <summary>Silhouettes go between what can hide a fighter and the fighters, who must not hide themselves.</summary>
    public void PaintSolids(Shot shot)
    {
        PaintLit(shot, fighters: false);
        PaintSilhouettes(shot);
        Gl.Flush();
        PaintLit(shot, fighters: true);
        Gl.Flush();
        PaintOutlines(shot);
    }

    /// <summary>Only their shapes, as icons are.</summary>
    public void PaintWhite(Shot shot)
    {
        Pass.Flat();
        foreach (var model in shot.Models)
            PaintFlat(shot, model, model.Mesh, Colour.White, inflated: false, nearer: 0, interlaced: false);
    }

    public void PaintVeils(Shot shot)
    {
        Pass.SeeThrough();
        foreach (var model in shot.Models)
        {
            if (model is { InView: true, Renderer: { Opacity: 1, SharedMaterials: [.., { Surface: Surface.Shell } shell] } })
                PaintShell(shot, model, shell);

            var material = model.Material;
            if (!model.InView || material.Surface == Surface.Solid)
                continue;

            // The signs and frames on a cover go with it.
            var marksCover = material.Surface is Surface.Veil or Surface.Frame;
            var opacity = material.Colour.A * (marksCover ? 1 - shot.Cuts.FadedAt(model.Bounds.Centre) : 1);
            if (opacity <= 0)
                continue;

            // An arena's screen reads a picture of its own, which may just have been painted.
            if (material.Shows is not null)
                Gl.Flush();

            gpu.Shader("veil", model.Switch, PatternOf(material.Surface)).Use(shot.Frame)
                .SetAll("bones", model.Bones.Span)
                .Set("colour", material.Colour.WithAlpha(opacity).Rgba)
                .Bind("picture", material.Shows is { } canvas ? gpu.Canvases[canvas].Texture : 0)
                .Set("player", material.Get("_Player"))
                .SetAll("bounds", [model.Mesh.Bounds.Centre.AsVector4(), model.Mesh.Bounds.Half.AsVector4()])
                .Set("shape", new Vector4(model.Mesh.Bounds.Max.Y, material.Get("_flippRotation").X, 0, 0));
            gpu.Meshes[model.Mesh].Draw();
        }
    }

    void RehearseLit(Shot shot, string placing, ReadOnlySpan<string> densities)
    {
        Pass.Solid();
        foreach (var density in densities)
        {
            Gl.Clip(density == CutShapes.Switch);
            shot.UseLit(gpu, "model", placing, density);
            gpu.Rehearse();
        }

        Gl.Clip(false);
    }

    void PaintShell(Shot shot, in Model model, Material shell)
    {
        var share = (shell.Get("_LineHeight").X + 1) / 2;
        if (share <= 0)
            return;

        gpu.Shader("shell", model.Switch).Use(shot.Frame)
            .SetAll("bones", model.Bones.Span)
            .Set("colour", shell.Colour.Rgba)
            .Set("sweep", new Vector4(share * (model.Mesh.Bounds.Max.Y + 0.1f), shell.Get("_VisibilityRange").X, 0, 0));
        gpu.Meshes[model.Mesh].Draw();
    }

    static string PatternOf(Surface surface) => surface switch
    {
        Surface.Curtain => "CURTAIN",
        Surface.Chevrons => "CHEVRONS",
        Surface.Frame => "FRAME",
        Surface.Display => "DISPLAY",
        _ => "PLAIN",
    };

    /// <param name="fighters">Those who can have an outline. The fallen show none, and silhouettes must not lie on them either.</param>
    void PaintLit(Shot shot, bool fighters)
    {
        Pass.Solid();
        foreach (var model in shot.Models)
        {
            var material = model.Material;
            if (!model.InView || material.Surface != Surface.Solid || model.Renderer.Outline is not null != fighters)
                continue;

            // A picture without shadows is a portrait, which stands in no scene.
            var lamps = shot.Shadows == 0 ? 0 : FindLamps(model.Bounds);
            var cut = model.Renderer is { Opacity: 1, Outline: null } && shot.Cuts.Reach(model.Bounds);
            Gl.Clip(cut);
            UseShader(shot, model, lamps, cut)
                .SetAll("bones", model.Bones.Span)
                .SetAll("paints", [Vector4.One, material.Accent.Rgba, material.AccentGlow.Rgba, material.Colour.Rgba])
                .SetAll<Vector4>("lamps", _lamps)
                .Set("finish", new Vector4(material.Tint, material.Glow, material.Dulled ? 1 : 0, lamps));
            Pass.ShowInside(model.Bones.Span[0].IsMirrored);
            gpu.Meshes[model.Mesh].Draw();
        }

        Pass.ShowInside(false);
        Gl.Clip(false);
    }

    /// <summary>Fighters, and what they hold, are never cut: they thin out as a whole.</summary>
    ShaderProgram UseShader(Shot shot, in Model model, int lamps, bool cut)
    {
        if (model.Renderer.Opacity < 1)
            return shot.UseLit(gpu, "model", model.Switch, "THIN").Set("opacity", new Vector4(model.Renderer.Opacity));

        return cut
            ? shot.Cuts.Tell(shot.UseLit(gpu, "model", model.Switch, CutShapes.Switch))
            : shot.UseLit(gpu, "model", model.Switch, lamps > 0 ? "PLAIN" : "NO_LAMPS");
    }

    void PaintSilhouettes(Shot shot)
    {
        Pass.Solid(Gl.Greater, writesDepth: false);
        foreach (var model in shot.Models)
        {
            if (model is { InView: true, Outline.Hidden: { Enabled: true, Colour.A: > 0 } pass })
                PaintFlat(shot, model, model.Plain, pass.Colour, inflated: true, HidingDepth, pass.Interlaced);
        }

        foreach (var model in shot.Models)
        {
            if (model is { InView: true, Outline.Hidden: { Enabled: true, Fill.A: > 0 } pass } && pass.Fill != pass.Colour)
                PaintFlat(shot, model, model.Plain, pass.Fill, inflated: false, HidingDepth, pass.Interlaced);
        }
    }

    void PaintOutlines(Shot shot)
    {
        Pass.Solid();
        Pass.ShowInside(true);
        foreach (var model in shot.Models)
        {
            if (model is { InView: true, Renderer.Opacity: 1, Outline.Seen: { Enabled: true } pass })
                PaintFlat(shot, model, OutlineMeshOf(shot, model), pass.Colour, inflated: true, nearer: -0.05f, interlaced: false);
        }

        Pass.ShowInside(false);
    }

    static Mesh OutlineMeshOf(Shot shot, in Model model) =>
        shot.View.SeemingDistance(model.Bounds) < PlainOutlinesFrom ? model.Mesh : model.Plain;

    void PaintFlat(Shot shot, in Model model, Mesh mesh, Colour colour, bool inflated, float nearer, bool interlaced)
    {
        var height = shot.View.Size.Y;
        var outline = inflated ? MathF.Max(1.2f, OutlineWidth * height) : 0;
        gpu.Shader("outline", model.Switch, interlaced ? "INTERLACED" : "PLAIN").Use(shot.Frame)
            .SetAll("bones", model.Bones.Span)
            .Set("colour", colour.Rgba)
            .Set("style", new Vector4(outline, nearer, MathF.Ceiling(StripeWidth * height), 0));
        gpu.Meshes[mesh].Draw();
    }

    /// <summary>Writes down the lamps that reach a box, the newest first, and tells how many there are.</summary>
    int FindLamps(Box bounds)
    {
        var count = 0;
        var lamps = Scenes.Live<Lamp>();
        for (var i = lamps.Length - 1; i >= 0 && count < MostLamps; i--)
        {
            var (light, holder) = (lamps[i].Light, lamps[i].SceneObject);
            var at = holder.ToWorld(light.At);
            if (Vector3.Distance(at, bounds.Centre) > light.Reach)
                continue;

            var (direction, edge, core) = light.Aim is { } aim
                ? ((holder.ToWorld(aim) - at).Normalized, float.CosPi(light.Cone / 180), float.CosPi(LampLight.Core * light.Cone / 180))
                : (Vector3.Zero, -2, -1);
            _lamps[3 * count] = new(at, 1 / (light.Reach * light.Reach));
            _lamps[3 * count + 1] = new(lamps[i].Colour.ToLight() * light.Strength, edge);
            _lamps[3 * count + 2] = new(direction, core);
            count++;
        }

        return count;
    }
}
