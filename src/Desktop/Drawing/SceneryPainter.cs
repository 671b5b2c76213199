using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Draws all that stands still, near to far, so that hidden pixels cost least, and last the sky.</summary>
sealed class SceneryPainter(Gpu gpu) : IDisposable
{
    /// <summary>The nearest parts have most of the pixels, on which a software renderer's threads can begin.</summary>
    const int PartsBeforeAFlush = 3;

    readonly Uploads<PaintedFloor, FloorMap> _floors = new(floor => new FloorMap(floor));
    readonly List<(float Distance, bool Cut, SceneryPart Part)> _seen = [];
    readonly Vector4[] _lights = new Vector4[Scenery.MostLights];

    /// <summary>Uses the shaders once that the first cut would otherwise wait for.</summary>
    public void Rehearse(Shot shot)
    {
        foreach (var layer in Enum.GetValues<SceneryLayer>().Where(layer => layer != SceneryLayer.Crowd || shot.Quality.Crowd))
        {
            Begin(shot, layer, cut: true);
            gpu.Rehearse();
        }

        Gl.Clip(false);
    }

    public void Paint(Shot shot)
    {
        foreach (var scenery in Scenes.Live<Scenery>())
        {
            var place = scenery.SceneObject.Matrix;
            ReadLights(scenery);
            FindSeen(shot, scenery.Picture, place);
            PaintLayer(shot, SceneryLayer.Stage, place);
            if (scenery.Picture.Floor is { } floor)
                PaintFloor(shot, floor, place);

            Gl.Flush();
            if (shot.Quality.Crowd)
                PaintLayer(shot, SceneryLayer.Crowd, place);
            PaintLayer(shot, SceneryLayer.Backdrop, place);
        }

        Pass.Solid(writesDepth: false);
        gpu.Shader("sky").Use(shot.Frame);
        gpu.FillGrid();
        Gl.Flush();
    }

    public void Sweep() => _floors.Sweep();

    public void Dispose() => _floors.Dispose();

    void ReadLights(Scenery scenery)
    {
        for (var i = 0; i < scenery.Lights.Count; i++)
        {
            var material = scenery.Lights[i].SharedMaterials[0];
            material = scenery.StandIns.GetValueOrDefault(material.Name, material);
            _lights[i] = new(material.Colour.ToLight() * material.Glow, 0);
        }
    }

    void FindSeen(Shot shot, SceneryPicture picture, in Matrix4x4 place)
    {
        _seen.Clear();
        for (var i = 0; i < picture.Parts.Count; i++)
        {
            var bounds = picture.Parts[i].Near.Bounds.Transformed(place);
            if (shot.View.Sees(bounds))
                _seen.Add((shot.View.SeemingDistance(bounds), shot.Cuts.Reach(bounds), picture.Parts[i]));
        }

        _seen.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>A shader that may leave pixels out is slower, so only the parts that are cut get it.</summary>
    void PaintLayer(Shot shot, SceneryLayer layer, in Matrix4x4 place)
    {
        if (shot.Cuts.Any)
            PaintParts(shot, layer, place, cutOnes: true);
        PaintParts(shot, layer, place, cutOnes: false);
    }

    void PaintParts(Shot shot, SceneryLayer layer, in Matrix4x4 place, bool cutOnes)
    {
        Begin(shot, layer, cutOnes)
            .Set("bones", Placement.Of(place)).SetAll<Vector4>("lights", _lights);
        var drawn = 0;
        foreach (var (distance, cut, part) in CollectionsMarshal.AsSpan(_seen))
        {
            if (part.Layer != layer || cut != cutOnes)
                continue;

            gpu.Meshes[distance < shot.Quality.DetailReach ? part.Near : part.Far].Draw();
            if (layer == SceneryLayer.Stage && ++drawn == PartsBeforeAFlush)
                Gl.Flush();
        }
    }

    ShaderProgram Begin(Shot shot, SceneryLayer layer, bool cut)
    {
        Pass.Solid();
        Gl.Clip(cut);
        var density = cut ? CutShapes.Switch : "PLAIN";
        var shader = layer == SceneryLayer.Stage
            ? shot.UseLit(gpu, "scenery", "PLAIN", density)
            : gpu.Shader("scenery", layer == SceneryLayer.Crowd ? "CROWD" : "PLAIN", "NO_SHADOWS", density).Use(shot.Frame);
        return cut ? shot.Cuts.Tell(shader) : shader;
    }

    void PaintFloor(Shot shot, PaintedFloor floor, in Matrix4x4 place)
    {
        var (bounds, map) = (floor.Mesh.Bounds, _floors[floor]);
        shot.UseLit(gpu, "floor")
            .Bind("map", map.Texture)
            .Set("bones", Placement.Of(place))
            .Set("cornerAndSize", new Vector4(bounds.Min.XZ, bounds.Size.X, bounds.Size.Z))
            .SetAll<Vector4>("lights", _lights)
            .SetAll("paints", [Paint(floor.Dark), Paint(floor.Light), Paint(floor.Line), Paint(floor.Accent)]);
        gpu.Meshes[floor.Mesh].Draw();

        static Vector4 Paint(Vector3 rgb) => new(Srgb.ToLight(rgb), 0);
    }

    sealed class FloorMap : IDisposable
    {
        public FloorMap(PaintedFloor floor)
        {
            Texture = Gl.NewTexture(floor.Width, floor.Height, Gl.Rgba8, Gl.LinearInNearestMipmap, floor.Texels);
            Gl.MakeMipmaps(BitOperations.Log2((uint)Math.Max(floor.Width, floor.Height)));
        }

        public uint Texture { get; }

        public void Dispose() => Raylib_cs.Rlgl.UnloadTexture(Texture);
    }
}
