/*
 * Builds the tween once, in OnStarted, from the subclass's CreateTween and the fields here; the
 * other callbacks only steer it. Until then the tween is null, so enabling or disabling does
 * nothing.
 */
namespace Zarvel.Game.Core;

/// <summary>Plays one tween on its object from the component's start on; disabling pauses it.</summary>
public abstract class TweenEffectBehaviour : Component
{
    public float _duration = 1;
    public Ease _ease = Ease.OutQuad;
    public bool _relative;

    /// <summary>-1 loops for ever.</summary>
    public int _loops;

    public LoopType _loopType;
    public float _delay;
    public bool _isIndependentUpdate;
    public bool _restartOnDisable;
    Tween? _tween;

    protected abstract Tween CreateTween(float duration);

    protected override void OnStarted() =>
        _tween = CreateTween(_duration)
            .With(_ease)
            .Relative(_relative)
            .Loops(_loops, _loopType)
            .After(_delay)
            .InRealTime(_isIndependentUpdate);

    protected override void OnEnabled() => _tween?.Play();

    protected override void OnDisabled()
    {
        // The pause comes last, so the tween rests at its beginning and plays from there when
        // enabled again.
        if (_restartOnDisable)
            _tween?.Restart();
        _tween?.Pause();
    }

    protected override void OnDestroyed() => _tween?.Kill();
}
