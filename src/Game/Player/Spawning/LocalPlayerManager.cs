namespace Zarvel.Game.Player;

/// <summary>Switches the owner's view between playing, the death camera and spectating.</summary>
public sealed class LocalPlayerManager : NetworkComponent
{
    const float DeathCamSeconds = 3;
    const float SpectatorDistance = 2;

    PlayerModelContainer? _playerModelContainer;
    Animator? _tppAnimator;
    LocalPlayerTeamController _localPlayer = null!;
    LocalPlayerCameraController _playerCameraController = null!;

    public required Template LocalSpectatorTemplate { get; init; }

    public PlayerSpawnType PlayerMode { get; private set; }

    [Synced] LocalSpectator? LocalSpectator { get; set => Set(ref field, value); }

    protected override void OnCreated()
    {
        _localPlayer = SceneObject.Need<LocalPlayerTeamController>();
        _playerCameraController = SceneObject.Need<LocalPlayerCameraController>();
        _localPlayer.CharacterLoadedEvent += OnCharacterLoadedEvent;
    }

    protected override void OnStartAuthority()
    {
        Register(this);
        CmdSpawnLocalSpectator();
        Post(new PlayerModeChangedEvent(PlayerSpawnType.Player));
    }

    protected override void OnDestroyed()
    {
        _localPlayer.CharacterLoadedEvent -= OnCharacterLoadedEvent;
        UnRegisterIfRegistered(this);
    }

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent killed)
    {
        SetPlayerMode(PlayerSpawnType.DeathCam);
        _playerModelContainer?.EnableTppModel();
    }

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent respawned)
    {
        _tppAnimator?.Rebind();
        _tppAnimator?.Advance(0);
        SetPlayerMode(PlayerSpawnType.Player);
        _localPlayer.EnablePlayerModel();
    }

    [Subscribe]
    public void OnPlayerCameraModeChanged(PlayerCameraModeChangedEvent changed)
    {
        if (PlayerMode == PlayerSpawnType.Player)
            _localPlayer.EnablePlayerModel();
    }

    public void CmdSwitchController(PlayerSpawnType mode) => SetPlayerMode(mode);

    public void SetPlayerMode(PlayerSpawnType mode)
    {
        StopRoutines();
        PlayerMode = mode;
        LocalSpectator?.SceneObject.Active = mode == PlayerSpawnType.Spectator;
        if (mode == PlayerSpawnType.DeathCam)
            Run(SpectateAfterDeathCam());

        Post(new PlayerModeChangedEvent(mode));
        if (mode == PlayerSpawnType.Spectator)
            SpectateOwnFighter();
    }

    [Command]
    public void CmdSpawnLocalSpectator()
    {
        if (Sent())
            return;
        LocalSpectator ??= NetworkManager.Spawn(LocalSpectatorTemplate, owner: Connection).Need<LocalSpectator>();
    }

    void OnCharacterLoadedEvent(PlayerModelContainer container)
    {
        _playerModelContainer = container;
        _tppAnimator = container.Get<Animator>(In.Children, inactive: true);
    }

    IEnumerator<Wait> SpectateAfterDeathCam()
    {
        yield return Wait.Seconds(DeathCamSeconds);
        SetPlayerMode(PlayerSpawnType.Spectator);
    }

    void SpectateOwnFighter()
    {
        var model = _tppAnimator?.SceneObject ?? SceneObject;
        LocalSpectator?.ResetTransform(model.Position - model.Forward * SpectatorDistance, _playerCameraController.CameraContainer.Angles);
        Post(new SetSpectatorCameraTypeEvent(SpectatorCameraType.Tpp));
        Post(new SpectatePlayerEvent(_localPlayer));
    }
}
