namespace Zarvel.Game.Services;

/// <summary>For a match scene that is opened by itself: X hosts it and joins team 1, Z team 2.</summary>
public sealed class NetworkClientDebug : Component, IFrameStep
{
    const float SecondsToJoin = 0.5f;

    public required NewNetworkManager _networkManager;

    public void FrameStep()
    {
        if (Controls.Pressed("X"))
            HostAndJoin(1);
        if (Controls.Pressed("Z"))
            HostAndJoin(2);
    }

    void HostAndJoin(int team)
    {
        _networkManager.Address = GameLauncher.LocalAddress;
        _networkManager.SetPort(GameLauncher.DefaultPort);
        _networkManager.OnlineScene = Scenes.Active.Path;
        _networkManager.StartHost();

        // The manager outlives the scene, which hosting may load anew.
        _networkManager.RunAfter(SecondsToJoin, () => Post(new JoinTeamRequestEvent(team)));
    }
}
