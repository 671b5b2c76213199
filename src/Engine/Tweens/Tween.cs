namespace Zarvel.Engine;

/// <summary>
/// A change spread over time. It runs from the moment it is made, also while its target is inactive, and ends with its target.
/// </summary>
public abstract class Tween : IPending
{
    Ease _ease = Ease.OutQuad;
    float _overshoot = Eases.UsualOvershoot;
    Curve? _curve;
    float _delay;
    float _elapsed;
    int _loops = 1;
    bool _realTime;
    bool _begun;
    Action? _onDone;
    Action? _onEnded;

    private protected Tween(float seconds, object? target)
    {
        Seconds = MathF.Max(seconds, 0);
        Target = target;
        App.Current.One<TweenRunner>().Add(this);
    }

    /// <summary>Of one loop, without the delay.</summary>
    public float Seconds { get; private protected set; }

    public object? Target { get; }

    /// <summary>True once it has completed or was killed.</summary>
    public bool IsDone { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsPlaying => !IsDone && !IsPaused;

    /// <summary>Part of a sequence, which moves it.</summary>
    internal bool IsNested { get; set; }

    internal float WholeSeconds => _delay + Seconds * Math.Max(_loops, 1);

    private protected LoopType LoopType { get; private set; }

    private protected bool IsRelative { get; private set; }

    /// <summary>Moves a float, int, vector, rotation or colour. The start value is read when the tween's turn comes.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, float seconds, object? target = null) where T : struct =>
        new ValueTween<T>(get, set, end, seconds, target);

    /// <summary>Tells the eased share of the way, from 0 to 1.</summary>
    public static Tween Progress(Action<float> show, float seconds, object? target = null) =>
        To(static () => 0f, show, 1f, seconds, target);

    public static TweenSequence Sequence(object? target = null) => new(target);

    /// <summary>Ends all tweens of a target.</summary>
    public static void Kill(object target, bool complete = false) => App.Current.One<TweenRunner>().Kill(target, complete);

    public Tween With(Ease ease, float overshoot = Eases.UsualOvershoot)
    {
        (_ease, _overshoot, _curve) = (ease, overshoot, null);
        return this;
    }

    public Tween With(Curve curve)
    {
        _curve = curve;
        return this;
    }

    public Tween After(float seconds)
    {
        _delay = seconds;
        return this;
    }

    public Tween InRealTime(bool real = true)
    {
        _realTime = real;
        return this;
    }

    /// <summary>The end value is added to the start value.</summary>
    public Tween Relative(bool relative = true)
    {
        IsRelative = relative;
        return this;
    }

    /// <summary>Plays so many times in all; -1 is for ever.</summary>
    public Tween Loops(int count, LoopType type = LoopType.Restart)
    {
        (_loops, LoopType) = (count == 0 ? 1 : count, type);
        return this;
    }

    /// <summary>Called only when the tween reaches its end.</summary>
    public Tween OnDone(Action callback)
    {
        _onDone += callback;
        return this;
    }

    /// <summary>Called however it ends, after <see cref="OnDone"/>.</summary>
    public Tween OnEnded(Action callback)
    {
        _onEnded += callback;
        return this;
    }

    public void Pause() => IsPaused = true;

    public void Play() => IsPaused = false;

    /// <summary>Back to the start value and before the delay, and playing. A tween that has ended stays so.</summary>
    public void Restart()
    {
        if (IsDone)
            return;
        _elapsed = 0;
        IsPaused = false;
        Rewind();
    }

    /// <summary>Plays it anew from the value as it now is, also after its end: what recurs need not be made each time.</summary>
    public Tween Replay()
    {
        (IsDone, IsPaused, _begun, _elapsed) = (false, false, false, 0);
        App.Current.One<TweenRunner>().AddAgain(this);
        return this;
    }

    /// <param name="complete">Whether to jump to the end first, as if its time were over.</param>
    public void Kill(bool complete = false)
    {
        if (IsDone)
            return;
        IsDone = true;
        if (complete && _loops > 0)
        {
            ShowAt(float.PositiveInfinity);
            Log.Guard(_onDone, Target);
        }
        Log.Guard(_onEnded, Target);
    }

    internal void Advance(float scaled, float real)
    {
        if (Target is Component { IsDestroyed: true } or SceneObject { IsDestroyed: true })
            Kill();
        if (!IsPlaying)
            return;

        _elapsed += _realTime ? real : scaled;
        if (_loops > 0 && _elapsed >= WholeSeconds - 1e-5f)
            Kill(complete: true);
        else
            ShowAt(_elapsed);
    }

    /// <summary>Shows the state at a time that counts the delay and all loops.</summary>
    internal void ShowAt(float time)
    {
        if (time < _delay && !_begun)
            return;
        if (!_begun)
        {
            _begun = true;
            Begin();
        }

        var played = MathF.Max(time - _delay, 0);
        var over = Seconds == 0 || (_loops > 0 && played >= Seconds * _loops);
        var loop = over ? Math.Max(_loops, 1) - 1 : (int)(played / Seconds);
        var share = over ? 1 : played / Seconds - loop;
        Show(loop, LoopType == LoopType.BackAndForth && loop % 2 == 1 ? 1 - share : share);
    }

    internal void Rewind()
    {
        if (_begun)
            Show(0, 0);
    }

    internal void TellDone() => Log.Guard(_onDone, Target);

    private protected float Eased(float share) =>
        _curve?.Evaluate(share * _curve.LastTime) ?? (share >= 1 ? 1 : _ease.At(share, _overshoot));

    private protected virtual void Begin()
    {
    }

    /// <param name="share">Of one loop's time; on the way back it falls.</param>
    private protected abstract void Show(int loop, float share);
}
