namespace Zarvel.Game.Hud;

/// <summary>Tells the player for a moment that he will wait longer for his respawns from now on.</summary>
public sealed class RespwanTimerMessege : BusComponent
{
    const float FadeSeconds = 2;

    public required Label _respawnMessge;
    public Ease _ease = Ease.InCubic;

    [Subscribe]
    public void OnLocalRespawnTimerChangedEvent(LocalRespawnTimerChangedEvent e)
    {
        SetOpacity(1);
        _respawnMessge.Set($"Respawns + {e.AdditionalTime}s");
        _respawnMessge.OpacityTo(0, FadeSeconds).With(_ease).OnDone(() => _respawnMessge.Active = true);
    }

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => SetOpacity(0);

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => SetOpacity(0);

    void SetOpacity(float opacity)
    {
        Tween.Kill(_respawnMessge);
        _respawnMessge.Opacity = opacity;
    }
}
