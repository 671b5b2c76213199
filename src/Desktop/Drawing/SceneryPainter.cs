using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Draws all that stands still, near to far, so that hidden pixels cost least, and last the sky.</summary>
sealed class SceneryPainter(Gpu gpu) : IDisposable
{
    readonly Uploads<PaintedFloor, FloorMap> _floors = new(floor => new FloorMap(floor));
    readonly List<(float Distance, SceneryPart Part)> _seen = [];
    readonly Vector4[] _lights = new Vector4[Scenery.MostLights];

    public void Paint(Shot shot)
    {
        Pass.Solid();
        foreach (var scenery in Scenes.Live<Scenery>())
        {
            var place = scenery.SceneObject.Matrix;
            ReadLights(scenery);
            FindSeen(shot.View, scenery.Picture, place);
            PaintLayer(shot, shot.UseLit(gpu, "scenery"), SceneryLayer.Stage, place);
            if (scenery.Picture.Floor is { } floor)
                PaintFloor(shot, floor, place);

            Gl.Flush();
            if (shot.Quality.Crowd)
                PaintLayer(shot, gpu.Shader("scenery", "CROWD", "NO_SHADOWS").Use(shot.Frame), SceneryLayer.Crowd, place);
            PaintLayer(shot, gpu.Shader("scenery", "PLAIN", "NO_SHADOWS").Use(shot.Frame), SceneryLayer.Backdrop, place);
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

    void FindSeen(in View view, SceneryPicture picture, in Matrix4x4 place)
    {
        _seen.Clear();
        for (var i = 0; i < picture.Parts.Count; i++)
        {
            var bounds = picture.Parts[i].Near.Bounds.Transformed(place);
            if (view.Sees(bounds))
                _seen.Add((view.SeemingDistance(bounds), picture.Parts[i]));
        }

        _seen.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    void PaintLayer(Shot shot, ShaderProgram shader, SceneryLayer layer, in Matrix4x4 place)
    {
        shader.Set("bones", Placement.Of(place)).SetAll<Vector4>("lights", _lights);
        foreach (var (distance, part) in CollectionsMarshal.AsSpan(_seen))
        {
            if (part.Layer == layer)
                gpu.Meshes[distance < shot.Quality.DetailReach ? part.Near : part.Far].Draw();
        }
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
            Gl.MakeMipmaps();
        }

        public uint Texture { get; }

        public void Dispose() => Raylib_cs.Rlgl.UnloadTexture(Texture);
    }
}
