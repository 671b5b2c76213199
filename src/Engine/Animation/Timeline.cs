namespace Zarvel.Engine;

/// <summary>A cutscene: its object is active while it plays, and it shows itself at each moment of its length.</summary>
public sealed class Timeline(float seconds, Action<float> showAt) : Component, IFrameStep
{
    float _elapsed;

    public bool Playing => IsLive;

    public void Play() => SceneObject.Active = true;

    public void FrameStep()
    {
        _elapsed += Time.Delta;
        showAt(MathF.Min(_elapsed, seconds));
        if (_elapsed >= seconds)
            SceneObject.Active = false;
    }

    protected override void OnEnabled() => showAt(_elapsed = 0);
}
