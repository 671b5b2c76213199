namespace Zarvel.Content;

/// <summary>For developers: the score of each place that the cover search rated, a line to it, and a cross at each move.</summary>
public sealed class CoverSearchDebugView : SteeredComponent, ILateStep
{
    static readonly Vector3 Lift = Vector3.Up * 0.05f;

    readonly List<Label> _labels = [];
    readonly List<Line> _crosses = [];
    CoverSearch _search = null!;
    Canvas? _canvas;
    Line? _rays;

    protected override void OnCreated() => _search = SceneObject.Need<CoverSearch>();

    protected override void OnSteeringStopped() => Hide();

    void ILateStep.LateStep()
    {
        if (!SteeredHere || !_search.DebugDraw || Camera.Main is not { } camera)
        {
            Hide();
            return;
        }

        var canvas = _canvas ??= CreateCanvas();
        while (_labels.Count < _search.CoverSearchDebug.Count)
            _labels.Add(canvas.SceneObject.Add(new Label(Theme.Small.Haloed())));
        ShowScores(camera);
        ShowRays();
        ShowMoves([_search.CoverMoveFront, _search.CoverMoveLeft, _search.CoverMoveRight, _search.CoverMoveBack]);
    }

    Canvas CreateCanvas()
    {
        var canvas = new Canvas("Cover Search", CanvasOrder.WorldMarks);
        SceneObject.Scene.Add(canvas.SceneObject);
        return canvas;
    }

    void ShowScores(Camera camera)
    {
        var places = _search.CoverSearchDebug;
        for (var i = 0; i < _labels.Count; i++)
        {
            var seen = i < places.Count ? camera.ToScreen(places[i].Position) : default;
            _labels[i].Active = seen.Z > 0;
            if (seen.Z <= 0)
                continue;
            _labels[i].Text = places[i].ToString();
            _labels[i].PlaceAt(seen.XY);
        }
    }

    void ShowRays()
    {
        _rays ??= SceneObject.Add(new SceneObject("Cover Rays")).Add(new Line { Colour = Colour.Yellow });
        _rays.Points.Clear();
        foreach (var place in _search.CoverSearchDebug)
            _rays.Points.AddRange(SceneObject.Position + Lift, place.Position + Lift);
    }

    void ShowMoves(ReadOnlySpan<CoverMoveData> moves)
    {
        while (_crosses.Count < moves.Length)
            _crosses.Add(SceneObject.Add(new SceneObject("Cover Move")).Add(new Line { Colour = Colour.Green }));
        for (var i = 0; i < moves.Length; i++)
        {
            var (at, along, across) = (moves[i].Destination + Lift, Vector3.Forward / 2, Vector3.Right / 2);
            _crosses[i].Points.Clear();
            if (!moves[i].IsNull())
                _crosses[i].Points.AddRange(at - along, at + along, at, at - across, at + across);
        }
    }

    void Hide()
    {
        if (_canvas is null)
            return;
        _canvas.SceneObject.Destroy();
        _rays?.SceneObject.Destroy();
        (_canvas, _rays) = (null, null);
        _labels.Clear();
        _crosses.ForEach(cross => cross.SceneObject.Destroy());
        _crosses.Clear();
    }
}
