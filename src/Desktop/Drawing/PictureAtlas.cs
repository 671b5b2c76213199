using System.Diagnostics;

namespace Zarvel.Desktop;

/// <summary>Photographs heroes and guns ahead, or when the interface first asks for them, and keeps the pictures.</summary>
sealed class PictureAtlas(Gpu gpu) : IPictures, IDisposable
{
    /// <summary>A screen full of new portraits gets them over several pictures, rather than holding up its first one.</summary>
    const double MillisecondsAPicture = 4;

    readonly Stopwatch _spent = new();
    readonly Dictionary<string, PictureCell?> _cells = [];
    readonly Dictionary<string, Mesh[]> _meshes = [];
    readonly Dictionary<string, RenderTarget> _liveStudios = [];
    readonly PicturePages _pages = new();
    readonly ModelPainter _models = new(gpu);
    readonly Shot _shot = new();
    RenderTarget? _studio;
    bool _unhurried;

    public bool IsBehind { get; private set; }

    public uint TextureOf(int page) => _pages.TextureOf(page);

    /// <summary>Uses the studio's shaders once, so that no screen waits for them.</summary>
    public void Rehearse()
    {
        using RenderTarget studio = NewStudio(2, 2), merged = RenderTarget.Flat(2, 2);
        studio.Use();
        _models.Rehearse(_shot, "NO_LAMPS");
        studio.CopyTo(merged);
    }

    /// <param name="unhurried">The picture is to be whole, however long that takes.</param>
    public void BeginPicture(bool unhurried)
    {
        _unhurried = unhurried;
        _spent.Reset();
        Retake();

        // As long as the last picture lacked any, those that are looked at come first.
        foreach (var ahead in Scenes.Live<PicturesAhead>())
        {
            if (!unhurried && !IsBehind && ahead.Names.Count > 0)
                ahead.Names.RemoveAll(IsSettled);
        }

        if (!IsBehind)
            FreeStudio();
        IsBehind = false;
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
                _liveStudios[name] = studio = NewStudio(portrait.Width, portrait.Height);
            Photograph(portrait, view.Stage, studio);
            _pages.Store(studio, cell);
        }
    }

    public void Dispose()
    {
        _pages.Dispose();
        FreeStudio();
        foreach (var studio in _liveStudios.Values)
            studio.Dispose();
    }

    bool IsSettled(string name) => Find(name, out _) || _cells.ContainsKey(name);

    PictureCell? AddIfThereIsTime(string name)
    {
        if (!_unhurried && _spent.Elapsed.TotalMilliseconds > MillisecondsAPicture)
        {
            IsBehind = true;
            return null;
        }

        _spent.Start();
        if (Resources.Load<Portrait>(name) is not { } portrait)
        {
            Log.Error($"There is neither an icon nor a picture \"{name}\": correct the name where the data or a screen asks for it.");
            _cells[name] = null;
        }
        else if (_unhurried || HasMeshes(name, portrait))
        {
            _cells[name] = Add(name, portrait);
        }
        else
        {
            IsBehind = true;
        }

        _spent.Stop();
        return _cells.GetValueOrDefault(name);
    }

    /// <summary>The first to ask only orders them: they are made on other threads, and his picture has usually had a whole screen to make.</summary>
    bool HasMeshes(string name, Portrait portrait)
    {
        if (_meshes.TryGetValue(name, out var meshes))
            return Array.TrueForAll(meshes, mesh => mesh.BuildAhead());

        var model = portrait.Model();
        _meshes[name] = [.. ShownIn(model).Select(renderer => renderer.Mesh!)];
        model.Destroy();
        Array.ForEach(_meshes[name], mesh => mesh.BuildAhead());
        return false;
    }

    PictureCell? Add(string name, Portrait portrait)
    {
        if (Reserve(name, portrait) is not { } cell)
            return null;

        if (_studio?.Size != new Vector2(portrait.Width, portrait.Height))
        {
            FreeStudio();
            _studio = NewStudio(portrait.Width, portrait.Height);
        }

        var model = portrait.Model();
        Photograph(portrait, model, _studio);
        model.Destroy();
        _pages.Store(_studio, cell);
        _meshes.Remove(name);
        return cell;
    }

    PictureCell? Reserve(string name, Portrait portrait)
    {
        if (Math.Max(portrait.Width, portrait.Height) <= PicturePages.LongestSide)
            return _pages.Reserve(portrait.Width, portrait.Height);

        Log.Error($"The picture \"{name}\" is too large. Make its sides at most {PicturePages.LongestSide} pixels long.");
        return null;
    }

    /// <summary>With its four samples a pixel it takes some megabytes, and most of a match needs none.</summary>
    void FreeStudio()
    {
        _studio?.Dispose();
        _studio = null;
    }

    static RenderTarget NewStudio(int width, int height) => RenderTarget.Deep(width, height, samples: 4);

    void Photograph(Portrait portrait, SceneObject model, RenderTarget studio)
    {
        var (eye, fov) = portrait.Eye(model);
        _shot.View = new(eye, studio.Size / studio.Height * float.TanPi(fov / 360), studio.Size, near: 0.1f, far: 50);
        _shot.Frame = new(_shot.View, new Daylight(portrait.Lighting, eye.Rotation), seconds: 0);
        _shot.Frame.Light.FogRangeAndLeastAlpha = Vector4.UnitW;
        _shot.Models.Clear();
        _shot.Models.AddRange(ShownIn(model).Select(Posed));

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

    static IEnumerable<Renderer> ShownIn(SceneObject model) =>
        model.GetAll<Renderer>(In.Children).Where(renderer => renderer is { Enabled: true, Mesh: not null });

    static Model Posed(Renderer renderer)
    {
        var track = new Track();
        track.Record(0, renderer.SceneObject.Matrix, renderer.Bones is { } bones ? bones.Skin : default);
        return new(renderer, renderer.Mesh!, track.At(1), renderer.Bounds, InView: true);
    }
}
