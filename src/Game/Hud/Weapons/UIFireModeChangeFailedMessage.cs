namespace Zarvel.Game.Hud;

/// <summary>A notice that fades in and out when a weapon refuses another fire mode.</summary>
public sealed class UIFireModeChangeFailedMessage : BusComponent
{
    const float FadeSeconds = 0.5f;

    public required Widget _content;

    [Subscribe]
    public void OnFireModeChangeFailed(FireModeChangeFailedEvent e)
    {
        Tween.Kill(_content);
        _content.FadeTo(1, FadeSeconds).OnDone(() => _content.FadeTo(0, FadeSeconds));
    }

    protected override void OnCreated()
    {
        _content.Alpha = 0;
        base.OnCreated();
    }
}
