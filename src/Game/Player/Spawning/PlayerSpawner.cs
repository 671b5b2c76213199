namespace Zarvel.Game.Player;

/// <summary>
/// A connection's first object. It asks the server for the player's fighter, or for a spectator, which then takes its place.
/// </summary>
public sealed class PlayerSpawner : NetworkComponent
{
    [Inject] GameLaunchSettings? _gameLaunchSettings = null;
    [Inject] GameModeBase? _gameMode = null;
    bool _spawned;

    public required Template FighterTemplate { get; init; }
    public required Template SpectatorTemplate { get; init; }

    protected override void OnStartAuthority()
    {
        if (Scenes.Active.Path == ScenePaths.SummaryLoading)
            return;

        Register(this);
        if (_gameLaunchSettings?.LocalPlayerSeat is not { } seat)
            return;

        _spawned = true;
        SpawnPlayer(seat.Team);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnRequestJoinTeam(JoinTeamRequestEvent request)
    {
        if (BeginSpawn(PlayerSpawnType.Player))
            SpawnPlayer(request.TeamId);
    }

    [Subscribe]
    public void OnSpectateRequest(SpectateRequestEvent request)
    {
        if (BeginSpawn(PlayerSpawnType.Spectator))
            SpawnSpectator();
    }

    [Command]
    public void SpawnPlayer(int teamId)
    {
        if (Sent(teamId))
            return;
        if (teamId is not (1 or 2))
        {
            Log.Error($"Invalid team id: {teamId}", this);
            return;
        }

        // Not in the middle of the arena, where he would count until he is placed.
        var team = (PlayerTeamController.Ownership)teamId;
        var start = _gameMode?.GetClosestRespawnZone(default, team)?.SceneObject.Pose;
        var fighter = Spawn(FighterTemplate, start)!.Need<PlayerTeamController>();
        TargetSetLocalPlayerTeam(fighter.Connection, teamId, fighter);
    }

    [Command]
    public void SpawnSpectator()
    {
        if (Sent())
            return;
        Spawn(SpectatorTemplate);
    }

    public void SpawnLocalSpectator() => SpawnSpectator();

    /// <summary>Makes a copy the player object of this spawner's connection, which loses the spawner by that.</summary>
    public SceneObject? Spawn(Template template, Pose? at = null)
    {
        if (NotServer())
            return null;

        var player = NetworkManager.Spawn(template, at);
        NetworkManager.ReplacePlayer(Connection!, player);
        player.Get<PlayerRuntimeIdentity>()?.RefreshUserIdentity();
        return player;
    }

    [ToOne]
    void TargetSetLocalPlayerTeam(Connection? target, int teamId, PlayerTeamController? fighter)
    {
        if (Sent(teamId, fighter, to: target))
            return;
        fighter?.JoinTeam(teamId);
    }

    bool BeginSpawn(PlayerSpawnType type)
    {
        if (_spawned)
            return false;

        _spawned = true;
        Post(new BeforePlayerSpawnEvent(type));
        return true;
    }
}
