/*
 * Advances _time to _duration while running and shows it as a fill. Set rewinds and leaves the
 * timer stopped, StartTimer rewinds and runs, and StopTimer freezes the fill.
 */
namespace Zarvel.Game.Core;

/// <summary>A timer shown as the fill of a bar or ring.</summary>
public sealed class UIFillImageTimer : Component, IFrameStep
{
    public required Panel _fillImage;
    public bool _countDown;
    public bool _unscaledTime;
    public float _duration = 1;
    float _time;
    bool _running;

    public void FrameStep()
    {
        if (!_running)
            return;

        // The cap makes the last step land exactly on _duration, which ends the run on the next
        // line.
        _time = Math.Min(_time + (_unscaledTime ? Time.RealDelta : Time.Delta), _duration);
        _running = _time < _duration;
        SetProgress(_time);
    }

    public void Set(float duration)
    {
        _duration = duration;
        Rewind(running: false);
    }

    public void StartTimer() => Rewind(running: true);

    public void StopTimer() => _running = false;

    /// <param name="time">In seconds, not as a share.</param>
    public void SetProgress(float time)
    {
        var progress = Maths.InverseLerp(0, _duration, time);
        // Only the picture is reversed: 1 of 4 seconds shows 0.75.
        _fillImage.Fill = _countDown ? 1 - progress : progress;
    }

    void Rewind(bool running)
    {
        (_time, _running) = (0, running);
        SetProgress(0);
    }
}
