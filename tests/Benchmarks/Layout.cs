namespace Zarvel.Benchmarks;

/// <summary>What the display of a full match costs: laid out, turned into quads, and asked what lies under the pointer.</summary>
[MemoryDiagnoser]
public class Layout : IDisposable
{
    readonly List<Widget> _hits = [];
    readonly InterfaceDrawList _drawList = new();
    HudTour _tour = null!;
    Widget _hud = null!;

    [GlobalSetup]
    public void JoinAMatch()
    {
        _tour = new HudTour();
        _tour.EnterTheYard();
        _tour.JoinTheFight();
        _hud = _tour.Get<CanvasManager>().MainCanvas;
    }

    [GlobalCleanup]
    public void Dispose()
    {
        _tour.Dispose();
        GC.SuppressFinalize(this);
    }

    [Benchmark]
    public Vector2 LayOut()
    {
        _hud.Gap = 1 - _hud.Gap;
        return _hud.Extent;
    }

    [Benchmark]
    public bool LayOutAndList()
    {
        _hud.Gap = 1 - _hud.Gap;
        return _drawList.Update();
    }

    [Benchmark]
    public bool NothingChanged() => _drawList.Update();

    [Benchmark]
    public void Ray() => Canvases.Raycast(new Vector2(1700, 120), _hits);
}
