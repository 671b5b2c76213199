namespace Zarvel.Game.Core;

/// <summary>What the local player is in a match.</summary>
public enum PlayerSpawnType
{
    Player,
    Spectator,
    DeathCam,
}

/// <summary>Request to join as a spectator.</summary>
public readonly record struct SpectateRequestEvent;

public readonly record struct LocalPlayerSetAsNormalPlayerEvent;

public readonly record struct LocalPlayerSetAsSpectatorEvent;

/// <summary>A player is about to spawn as a player or a spectator.</summary>
public readonly record struct BeforePlayerSpawnEvent(PlayerSpawnType PlayerSpawnType);

public readonly record struct CharacterModelLoadedEvent(
    int SceneObjectId,
    PlayerTeamController PlayerTeamController,
    PlayerModelContainer Model);

public readonly record struct KillFadeFinishedEvent;

/// <summary>A player's synchronised mapped network id changed on this client.</summary>
public readonly record struct PlayerMappedIdUpdatedEvent(PlayerRuntimeIdentity RunTimeIdentity);

/// <summary>The local player became a player or a spectator.</summary>
public readonly record struct PlayerModeChangedEvent(PlayerSpawnType PlayerSpawnType);

/// <summary>A character switched to its first-person model.</summary>
public readonly record struct PlayerModelChangedToFPPEvent(int SceneObjectId);

/// <summary>A character switched to its third-person model.</summary>
public readonly record struct PlayerModelChangedToTPPEvent(int SceneObjectId);

public readonly record struct PlayerNetworkIdentityUpdatedEvent(PlayerRuntimeIdentity PlayerIdentity);

/// <summary>A player's synchronised user data (profile) changed on this client.</summary>
public readonly record struct PlayerUserDataUpdated(PlayerRuntimeIdentity RunTimeIdentity);

public readonly record struct SetSpectatorCameraTypeEvent(SpectatorCameraType CameraType);

public readonly record struct SpectateNextPlayerEvent;

public readonly record struct SpectatePlayerEvent(PlayerTeamController PlayerTeamController);

/// <summary>The spectator now follows a player.</summary>
public readonly record struct SpectatingPlayerEvent(PlayerTeamController PlayerTeamController);
