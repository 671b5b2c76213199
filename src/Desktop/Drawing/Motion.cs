namespace Zarvel.Desktop;

/// <summary>Remembers the last two frames of all that is drawn, so that pictures can show the moments between them.</summary>
sealed class Motion
{
    readonly Dictionary<Component, Track> _tracks = [];
    readonly Stack<Track> _spare = [];
    CameraState _cameraBefore, _cameraNow;
    Camera? _camera;
    float _secondsBefore, _secondsNow;
    int _frame = int.MinValue;

    /// <summary>How far the picture is from the frame before to the last one.</summary>
    public float Share { get; set; } = 1;

    /// <summary>The game's time in the picture.</summary>
    public float Seconds => float.Lerp(_secondsBefore, _secondsNow, Share);

    /// <summary>The view does not wait for the next frame: it turns at once by the mouse motion that the frame will take.</summary>
    public CameraState CameraState => Led(CameraState.Lerp(_cameraBefore, _cameraNow, Share));

    public ReadOnlyMemory<Placement> Of(Component component) => _tracks[component].At(Share);

    /// <summary>What pictures have turned ahead must not be turned through again after the frame.</summary>
    public void BeforeFrame() => _cameraNow = Led(_cameraNow);

    /// <summary>Notes where everything is, unless this frame is known already.</summary>
    public void Record()
    {
        var follows = Time.Frame == _frame + 1;
        var isNew = Time.Frame != _frame;
        _frame = Time.Frame;
        foreach (var renderer in Scenes.Live<Renderer>())
            Record(renderer, renderer.Bones);
        foreach (var billboard in Scenes.Live<Billboard>())
            Record(billboard);
        foreach (var player in Scenes.Live<EffectPlayer>())
            Record(player);

        if (!isNew)
            return;

        (_secondsBefore, _secondsNow) = (follows ? _secondsNow : Time.Now, Time.Now);
        RecordCamera(follows);
        ForgetTheGone();
    }

    void Record(Component component, ISkin? bones = null)
    {
        if (!_tracks.TryGetValue(component, out var track))
            _tracks[component] = track = _spare.TryPop(out var spare) ? spare : new();
        if (track.Frame != _frame)
            track.Record(_frame, component.SceneObject.Matrix, bones is null ? default : bones.Skin);
    }

    void RecordCamera(bool follows)
    {
        var camera = Camera.Main;
        var now = camera?.State ?? default;
        var cut = !follows || camera != _camera || Vector3.Distance(now.Position, _cameraNow.Position) > Track.LongestStride;
        (_cameraBefore, _cameraNow, _camera) = (cut ? now : _cameraNow, now, camera);
    }

    void ForgetTheGone()
    {
        foreach (var (component, track) in _tracks)
        {
            if (track.Frame != _frame && _tracks.Remove(component))
                _spare.Push(track);
        }
    }

    CameraState Led(in CameraState state) =>
        _camera?.Lead?.Invoke(Controls.PendingMouseMotion) is { } turn && turn != Vector2.Zero ? state.Turned(turn.X, turn.Y) : state;
}
