using System.Diagnostics;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Photographs heroes and guns when the interface first asks for them, and keeps the pictures in one texture.</summary>
sealed class PictureAtlas(Gpu gpu) : IPictures, IDisposable
{
    /// <summary>The atlas is this wide, and gets as high as its pictures need, up to a square.</summary>
    const int Side = 4096;

    /// <summary>One step holds what a match shows.</summary>
    const int GrowthStep = 1024;
    const int Mipmaps = 3;

    /// <summary>Keeps neighbours apart in the smallest mipmap.</summary>
    const int Gap = 1 << Mipmaps;

    /// <summary>A screen full of new portraits gets them over several pictures, rather than holding up its first one.</summary>
    const double MillisecondsAPicture = 8;

    readonly Stopwatch _spent = new();
    readonly Dictionary<string, PictureCell?> _cells = [];
    readonly Dictionary<string, RenderTarget> _liveStudios = [];
    readonly List<Shelf> _shelves = [];
    readonly ModelPainter _models = new(gpu);
    readonly Shot _shot = new();
    RenderTarget _atlas = NewAtlas(GrowthStep);
    bool _unhurried;

    public uint Texture => _atlas.Texture;

    public bool IsBehind { get; private set; }

    /// <param name="unhurried">The picture is to be whole, however long that takes.</param>
    public void BeginPicture(bool unhurried)
    {
        (_unhurried, IsBehind) = (unhurried, false);
        _spent.Reset();
        Retake();
    }

    public bool Find(string name, out PictureCell cell)
    {
        if (!_cells.TryGetValue(name, out var known))
            known = AddIfThereIsTime(name);

        cell = known ?? default;
        return known is not null;
    }

    /// <summary>Photographs the living models that screens show, each into the cell that its view's name has.</summary>
    void Retake()
    {
        foreach (var view in Scenes.Live<ModelView>())
        {
            var (name, portrait) = (view.Sprite!.Name, view.Portrait);
            if (!_cells.TryGetValue(name, out var known))
                _cells[name] = known = Reserve(name, portrait);
            if (known is not { } cell)
                continue;

            if (!_liveStudios.TryGetValue(name, out var studio))
                _liveStudios[name] = studio = NewStudio(portrait);
            Photograph(portrait, view.Stage, studio);
            Store(studio, portrait, cell);
        }
    }

    public void Dispose()
    {
        _atlas.Dispose();
        foreach (var studio in _liveStudios.Values)
            studio.Dispose();
    }

    PictureCell? AddIfThereIsTime(string name)
    {
        IsBehind = !_unhurried && _spent.Elapsed.TotalMilliseconds > MillisecondsAPicture;
        if (IsBehind)
            return null;

        _spent.Start();
        var cell = _cells[name] = Resources.Load<Portrait>(name) is { } portrait ? Add(name, portrait) : null;
        _spent.Stop();
        return cell;
    }

    PictureCell? Add(string name, Portrait portrait)
    {
        if (Reserve(name, portrait) is not { } cell)
            return null;

        using var studio = NewStudio(portrait);
        var model = portrait.Model();
        Photograph(portrait, model, studio);
        model.Destroy();
        Store(studio, portrait, cell);
        return cell;
    }

    PictureCell? Reserve(string name, Portrait portrait)
    {
        if (FindRoom(Padded(portrait.Width), Padded(portrait.Height)) is not var (left, bottom))
        {
            Log.Error($"The picture atlas has no room left for \"{name}\". Make the portraits smaller.");
            return null;
        }

        GrowTo(bottom + Padded(portrait.Height));
        var corners = new Vector4(left, bottom, left + portrait.Width, bottom + portrait.Height);
        return new(corners / Side, (float)portrait.Width / portrait.Height);
    }

    void Store(RenderTarget studio, Portrait portrait, PictureCell cell)
    {
        var (left, bottom) = (Maths.RoundToInt(cell.Uv.X * Side), Maths.RoundToInt(cell.Uv.Y * Side));
        studio.CopyTo(_atlas, left, bottom);
        _atlas.Shrink(left, bottom, Padded(portrait.Width), Padded(portrait.Height), Mipmaps);
    }

    static RenderTarget NewStudio(Portrait portrait) => RenderTarget.Deep(portrait.Width, portrait.Height, samples: 4);

    void Photograph(Portrait portrait, SceneObject model, RenderTarget studio)
    {
        var (eye, fov) = portrait.Eye(model);
        _shot.View = new(eye, studio.Size / studio.Height * float.TanPi(fov / 360), studio.Size, near: 0.1f, far: 50);
        _shot.Frame = new(_shot.View, new Daylight(portrait.Lighting, eye.Rotation), seconds: 0);
        _shot.Frame.Light.FogRangeAndLeastAlpha = Vector4.UnitW;
        _shot.Models.Clear();
        var shown = model.GetAll<Renderer>(In.Children).Where(renderer => renderer is { Enabled: true, Mesh: not null });
        _shot.Models.AddRange(shown.Select(Posed));

        studio.Use();
        Pass.Flat();
        Gl.Clear(Gl.DepthBit);
        gpu.Shader("backdrop").Use().SetAll("ends", [portrait.Background.Bottom.Rgba, portrait.Background.Top.Rgba]);
        gpu.Fill();
        if (portrait.AsIcon)
            _models.PaintWhite(_shot);
        else
            _models.PaintSolids(_shot);
    }

    static Model Posed(Renderer renderer)
    {
        var track = new Track();
        track.Record(0, renderer.SceneObject.Matrix, renderer.Bones is { } bones ? bones.Skin : default);
        return new(renderer, renderer.Mesh!, track.At(1), renderer.Bounds, InView: true);
    }

    (int Left, int Bottom)? FindRoom(int width, int height)
    {
        var shelf = _shelves.Find(shelf => shelf.Height == height && shelf.Used + width <= Side);
        if (shelf is null)
        {
            var bottom = _shelves.Sum(below => below.Height);
            if (bottom + height > Side)
                return null;
            _shelves.Add(shelf = new(bottom, height));
        }

        shelf.Used += width;
        return (shelf.Used - width, shelf.Bottom);
    }

    void GrowTo(int height)
    {
        if (height <= _atlas.Height)
            return;

        using var lower = _atlas;
        _atlas = NewAtlas((height + GrowthStep - 1) / GrowthStep * GrowthStep, lower);
    }

    static RenderTarget NewAtlas(int height, RenderTarget? lower = null)
    {
        var atlas = RenderTarget.Flat(Side, height);
        atlas.Use();
        Rlgl.ClearColor(0, 0, 0, 0);
        Gl.Clear(Gl.ColourBit);
        lower?.CopyTo(atlas);
        Rlgl.EnableTexture(atlas.Texture);
        Gl.TextureParameter(Gl.MaxLevel, Mipmaps);
        atlas.MakeMipmaps();
        return atlas;
    }

    static int Padded(int pixels) => (pixels + 2 * Gap - 1) / Gap * Gap;

    sealed record Shelf(int Bottom, int Height)
    {
        public int Used { get; set; }
    }
}
