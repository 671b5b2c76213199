namespace Zarvel.Engine;

/// <summary>Where one layer of an animator stands: its state, and the state it is fading to. States are given as hashes.</summary>
public sealed class AnimatorLayer
{
    AnimatorState _state;
    AnimatorState? _next;
    float _fadeLeft;

    internal AnimatorLayer(AnimatorState first) => _state = first;

    public float Weight { get; set; } = 1;

    public int State => _state.Hash;

    /// <summary>How often the state has played; it keeps counting past 1.</summary>
    public float Phase { get; private set; }

    public bool InTransition => _next is not null;

    /// <summary>0 outside a transition.</summary>
    public int NextState => _next?.Hash ?? 0;

    public float NextPhase { get; private set; }

    /// <summary>Names the running transition by its two ends; 0 outside one.</summary>
    public int Transition => _next is null ? 0 : unchecked((_state.Hash * 31) + _next.Hash);

    internal void Play(AnimatorState state, float phase)
    {
        _state = state;
        _next = null;
        Phase = phase;
    }

    internal void CrossFade(AnimatorState state, float seconds)
    {
        _next = state;
        _fadeLeft = seconds;
        NextPhase = 0;
    }

    internal void Advance(float seconds)
    {
        Phase += seconds / _state.Seconds;
        if (_next is null)
            return;

        NextPhase += seconds / _next.Seconds;
        _fadeLeft -= seconds;
        if (_fadeLeft <= 0)
            Play(_next, NextPhase);
    }
}
