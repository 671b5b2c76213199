namespace Zarvel.Game.Match;

/// <summary>A fighter's team, name and life state. It places his hero's model and carries out his respawns.</summary>
public class PlayerTeamController : NetworkComponent
{
    // Attacks start at the camera behind a fighter, and the server sees him a few steps late.
    const float Reach = 12;

    const string RestartScene = "NetworkGame";

    [Inject] readonly TeamManager _teamManager = null!;
    [Inject] readonly GameModeBase _gameMode = null!;
    [Inject] readonly Context _container = null!;

    /// <summary>The side of a fighter, or the owner of a zone.</summary>
    public enum Ownership { Neutral, Team1, Team2 }

    public enum PlayerState
    {
        Alive,
        Dead,

        /// <summary>Waiting for the first spawn of a round, or for the buy screen to close.</summary>
        FirstRespawn,
    }

    public event Action<PlayerModelContainer>? CharacterLoadedEvent;

    [Synced] public string Name { get; private set => Set(ref field, value); } = "";
    [Synced(nameof(SyncTeamId))] public int TeamId { get; private set => Set(ref field, value); }
    [Synced] public int AvatarIndex { get; private set => Set(ref field, value); }
    [Synced] public bool IsBot { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncPlayerState))] public PlayerState State { get; private set => Set(ref field, value); }

    /// <summary>Where hero models are placed; the fighter's own object if none is given.</summary>
    public SceneObject? CharacterParent { get; init; }

    public Ownership Team => (Ownership)TeamId;

    public bool JoinedTeam => TeamId != 0;

    /// <summary>Whether he counts where he stands. Until he has a team, a newcomer only waits there.</summary>
    public bool IsInPlay => JoinedTeam && Vitals.IsAlive;

    /// <summary>Whether his team holds the ground on which he stands. Whose game has crashed is no more than a target there.</summary>
    public bool HoldsGround => IsInPlay && Connection is not { SeemsDead: true };

    public PlayerModelContainer? ModelContainer { get; private set; }

    public bool Initialized { get; private set; }
    public bool CharacterSpawned => ModelContainer is not null;

    public PlayerVitals Vitals => field ??= SceneObject.Need<PlayerVitals>(In.Children);

    public PlayerWeaponController WeaponController => field ??= SceneObject.Need<PlayerWeaponController>(In.Children);

    public PlayerRuntimeIdentity Identity => field ??= SceneObject.Need<PlayerRuntimeIdentity>(In.Children);

    public BodyPartCache Body => field ??= new(this);

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => ChangePlayerState(PlayerState.FirstRespawn);

    [Subscribe]
    public void OnRequestRestartGame(RequestRestartGameEvent e)
    {
        if (HasAuthority)
            RestartGame();
    }

    public void EnsureInit() => Initialized = true;

    public bool IsEnemy(PlayerTeamController other) => TeamId != other.TeamId;

    /// <summary>Whether the server takes his client's word for a shot, throw or mine that starts there.</summary>
    public bool CanAttackFrom(Vector3 place) => IsInPlay && Vector3.Distance(place, SceneObject.Position) < Reach;

    public bool IsEnemyOfLocalPlayer()
    {
        var local = LocalPlayerTeamController.LocalController;
        if (local is { JoinedTeam: true })
            return IsEnemy(local);

        Log.Info(local is null ? "Local player is not set" : $"Local player didn't join team yet, teamId: {local.TeamId}");
        return false;
    }

    public void SetName(string name)
    {
        if (IsServer)
            ServerSetName(name);
        else if (HasAuthority)
            CmdSetName(name);
    }

    public void ServerSetName(string? name)
    {
        if (NotServer())
            return;

        if (name is null)
            Log.Error("Null name was passed");
        else if (name.Length is 0 or > User.MaxNameLength)
            Log.Error($"Invalid name length: {name.Length}");
        else if (!User.IsName(name))
            Log.Error("A name holds control characters");
        else
            Name = name;
    }

    public void SetAsBot()
    {
        if (NotServer())
            return;
        IsBot = true;
    }

    public void JoinTeam(int teamId)
    {
        if (RefusesTeam(teamId))
            return;

        ChangePlayerState(PlayerState.FirstRespawn);
        RegisterPlayer(teamId);
    }

    public void RegisterPlayer(int teamId)
    {
        if (IsServer)
            ServerRegisterPlayer(teamId);
        else
            CmdRegisterPlayer(teamId);
    }

    public void ServerRegisterPlayer(int teamId)
    {
        if (NotServer() || RefusesTeam(teamId))
            return;
        _teamManager.RegisterPlayer(this, teamId);
    }

    public void SetTeam(int teamId)
    {
        if (NotServer())
            return;
        SyncTeamId(TeamId, teamId);
    }

    public void ChangePlayerState(PlayerState state)
    {
        if (IsServer)
            SyncPlayerState(State, state);
        else
            CmdChangePlayerState(state);
    }

    public void SetCharacter(Template model)
    {
        Log.Info("PlayerTeamController -> SetCharacter");
        ModelContainer?.SceneObject.Destroy();

        ModelContainer = model.Part<PlayerModelContainer>().Create(CharacterParent ?? SceneObject);
        ModelContainer.SceneObject.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        EnablePlayerModel();
        _container.Inject(ModelContainer.SceneObject);

        CharacterLoadedEvent?.Invoke(ModelContainer);
        Post(new CharacterModelLoadedEvent(SceneObject.Id, this, ModelContainer));
    }

    public virtual void EnablePlayerModel() => ModelContainer?.EnableTppModel();

    public virtual float AdditionalRespawnTime() => 0;

    /// <summary>A person is placed by his own client, which decides where he stands. Until it has, he counts as standing there.</summary>
    public void RespawnAndHeal(Vector3 position, Vector3 rotation)
    {
        if (NotServer())
            return;

        Get<NetworkTransform>()?.SendTo(position);
        Vitals.ResetLife();
        if (IsBot)
            Respawn(position, rotation);
        else
            ClientRespawn(position, rotation);
    }

    public void Respawn(Vector3 position, Vector3 rotation)
    {
        SceneObject.Need<PlayerMovementController>(In.Children).Teleport(position);
        SetRotation(rotation);
        ChangePlayerState(PlayerState.Alive);
    }

    protected virtual void SetRotation(Vector3 rotation)
    {
    }

    protected override void OnStarted() => Post(new PlayerJoinedGameEvent(this));

    protected override void OnDestroyed()
    {
        Post(new PlayerLeftGameEvent(this));
        UnRegisterIfRegistered(this);
    }

    [Command]
    protected void CommandSyncAvatar(int index)
    {
        if (Sent(index))
            return;
        AvatarIndex = index;
    }

    [Command]
    void CmdChangePlayerState(PlayerState state)
    {
        if (Sent(state))
            return;

        // Only the server kills, and brings the dead back.
        if (state == PlayerState.FirstRespawn || (state == PlayerState.Alive && Vitals.IsAlive))
            SyncPlayerState(State, state);
    }

    [Command]
    void CmdRegisterPlayer(int teamId)
    {
        if (Sent(teamId))
            return;
        ServerRegisterPlayer(teamId);
    }

    [Command]
    void CmdSetName(string name)
    {
        if (Sent(name))
            return;
        ServerSetName(name);
    }

    [Command]
    void RestartGame()
    {
        if (Sent())
            return;

        // Any client may ask, so it must neither end a running game nor lead out of another scene.
        if (!_gameMode.GameInProgress && SceneObject.Scene.Path == RestartScene)
            Scenes.Find<NetworkManager>()!.ChangeScene(RestartScene);
    }

    [ToOne]
    void ClientRespawn(Vector3 position, Vector3 rotation)
    {
        if (Sent(position, rotation))
            return;
        if (!HasAuthority || !JoinedTeam || !NetworkManager.CanSpawnAt(position))
            return;

        Respawn(position, rotation);
        Post(new LocalPlayerRespawnedEvent());
    }

    void SyncTeamId(int oldValue, int newValue)
    {
        EnsureInit();
        TeamId = newValue;
        if (oldValue != newValue && HasAuthority)
            Post(new LocalPlayerSetToTeamEvent(TeamId, this));
        Post(new PlayerTeamIdUpdatedEvent(this, TeamId));
    }

    void SyncPlayerState(PlayerState oldValue, PlayerState newValue)
    {
        State = newValue;
        Post(new PlayerStateUpdatedEvent(SceneObject.Id, State, oldValue));
    }

    static bool RefusesTeam(int teamId)
    {
        if (teamId is 1 or 2)
            return false;

        Log.Error($"Invalid team id: {teamId}");
        return true;
    }
}
