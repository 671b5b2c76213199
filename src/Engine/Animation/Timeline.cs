namespace Zarvel.Engine;

/// <summary>A cutscene: its object is active while it plays, and it shows itself at each moment of its length.</summary>
public sealed class Timeline(float seconds, Action<float> showAt) : Component, IFrameStep
{
    float _elapsed;
    bool _isHeld;

    public bool Playing => IsLive;

    public void Play() => SceneObject.Active = true;

    /// <summary>Shows one moment and stays there: from now on the caller's clock drives it, and it never ends.</summary>
    public void Hold(float at)
    {
        _isHeld = true;
        showAt(Math.Clamp(at, 0, seconds));
    }

    public void FrameStep()
    {
        if (_isHeld)
            return;

        _elapsed += Time.Delta;
        showAt(MathF.Min(_elapsed, seconds));
        if (_elapsed >= seconds)
            SceneObject.Active = false;
    }

    protected override void OnEnabled() => showAt(_elapsed = 0);
}
