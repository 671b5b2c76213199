namespace Zarvel.Game.Hud;

/// <summary>A notice that hides itself two seconds after it was shown.</summary>
public sealed class UIAttackMessege : Component, IFrameStep
{
    const float Seconds = 2;

    float _timer;

    public void FrameStep()
    {
        _timer -= Time.Delta;
        if (_timer <= 0)
            SceneObject.Active = false;
    }

    protected override void OnEnabled() => _timer = Seconds;
}
