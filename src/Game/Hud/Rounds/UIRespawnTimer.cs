namespace Zarvel.Game.Hud;

/// <summary>The seconds until the local player is back; its object is shown only while there are any.</summary>
public sealed class UIRespawnTimer : BusComponent
{
    public required Label _timer;
    PlayerTeamController? _localPlayerTeamController;

    [Subscribe]
    public void OnLocalPlayerInitialized(LocalPlayerTeamControllerInitializedEvent e) =>
        _localPlayerTeamController = e.LocalPlayerTeamController;

    [Subscribe]
    public void OnRespawnTimerUpdated(RespawnTimerUpdatedEvent e)
    {
        if (e.PlayerTeamController == _localPlayerTeamController)
            SetSeconds(Math.Max((long)e.Time, 0));
    }

    // A round's start cuts a countdown short, and its last number must not show at the next death.
    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => SetSeconds(0);

    public void SetSeconds(long seconds)
    {
        _timer.Set(seconds);
        SceneObject.Active = seconds > 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Active = false;
    }
}
