namespace Zarvel.Game.Network;

/// <summary>Starts every match: it hosts one here with bots, or joins one on a server. It does not wait for the outcome.</summary>
public sealed class GameLauncher(
    NewNetworkManager networkManager, UserRepresentation userRepresentation, IBotSelector profileSelector, ScenesSO scenes)
{
    public const string LastConnectedIpKey = "LastConnectedIp";
    public const string LastConnectedPort = "LastConnectedPort";
    public const string LocalAddress = "127.0.0.1";
    public const ushort DefaultPort = 7777;

    const int ProfilesPerGame = 8;

    /// <summary>The caller's own record of the latest start; the match scene takes it from here.</summary>
    public GameLaunchSettings? LastLaunchedGame { get; set; }

    /// <summary>He has come to play with friends, so Play leads back to their server, and not into the league.</summary>
    public bool PlaysWithFriends { get; set; }

    public void StartClient(string ip, ushort port) => StartClient(ip, port, new GameLaunchSettings
    {
        GameType = GameType.Online,
        OnlineScene = scenes.Online.Gameplay,
        SummaryScene = scenes.Online.Summary,
        OfflineScene = scenes.DefaultOffline,
    });

    public void StartClient(string ip, ushort port, GameLaunchSettings settings)
    {
        Preferences.Set(LastConnectedIpKey, ip);
        Preferences.Set(LastConnectedPort, (int)port);
        Preferences.Flush();
        Prepare(ip, port, settings);
        networkManager.StartClient();
    }

    public void StartLocalServer(GameLaunchSettings settings)
    {
        settings.GameType = GameType.Local;
        Prepare(LocalAddress, DefaultPort, settings);
        networkManager.StartHost();
    }

    public void StartTutorialServer() => StartLocalServer(new GameLaunchSettings
    {
        OnlineScene = scenes.Onboarding,
        OfflineScene = scenes.DefaultOffline,
        Seats = { new Seat(PlayerType.Local, userRepresentation.User, 1) },
    });

    /// <summary>A description with the local player's seat and bots in all others; the rest of it is the caller's to fill.</summary>
    public GameLaunchSettings CreateLocalGameWithBots(int playerCountPerTeam, int playerTeam)
    {
        List<User> profiles = [.. profileSelector.SelectProfilesForGame(ProfilesPerGame)];
        profileSelector.BlockProfiles([.. profiles]);

        var settings = new GameLaunchSettings { Seats = { new Seat(PlayerType.Local, userRepresentation.User, playerTeam) } };
        for (var team = 1; team <= 2; team++)
            settings.Seats.AddRange(GetBotPlayers(playerCountPerTeam - (team == playerTeam ? 1 : 0), team, profiles));
        return settings;
    }

    /// <summary>Seats for profiles taken off the front of the list: as many as asked for, or as many as there are.</summary>
    public static List<Seat> GetBotPlayers(int count, int team, List<User> botProfiles)
    {
        List<Seat> seats = [.. botProfiles.Take(count).Select(profile => new Seat(PlayerType.Bot, profile, team))];
        botProfiles.RemoveRange(0, seats.Count);
        return seats;
    }

    public bool CanReconnect() => Preferences.Get(LastConnectedIpKey, "").Length > 0;

    public void ReconnectToLast()
    {
        if (CanReconnect())
            StartClient(Preferences.Get(LastConnectedIpKey, ""), (ushort)Preferences.Get(LastConnectedPort, 0));
        else
            Log.Error("Last connected ip is not set.");
    }

    public void ClearReconnectData()
    {
        Preferences.Delete(LastConnectedIpKey);
        Preferences.Delete(LastConnectedPort);
        Preferences.Flush();
    }

    public void ConnectToLocalServer() => StartClient(LocalAddress, DefaultPort);

    void Prepare(string ip, ushort port, GameLaunchSettings settings)
    {
        LastLaunchedGame = settings;
        networkManager.Address = ip;
        networkManager.SetPort(port);
        networkManager.OnlineScene = settings.OnlineScene is "" ? scenes.Default.Gameplay : settings.OnlineScene;
        networkManager.OfflineScene = settings.OfflineScene is "" ? scenes.DefaultOffline : settings.OfflineScene;
        Log.Info($"Starting game on scene: {networkManager.OnlineScene}");
        Analytics.Event(AnalyticsEvent.LaunchGame, "Scene", networkManager.OnlineScene);
    }
}
