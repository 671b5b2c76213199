namespace Zarvel.Game.Core;

/// <summary>The local player is marked by a scan.</summary>
public readonly record struct LocalPlayerScannedEvent(bool ScanStatus);

public readonly record struct LocalVisibilityTrackerUpdatedEvent;

/// <summary>Server: one player sees or loses sight of another.</summary>
public readonly record struct ServerSetVisibilityEvent(
    PlayerVisibilityComponent VisibilityComponent,
    PlayerVisibilityComponent SeenBy,
    bool Visible);

/// <summary>Server: make a player visible for some seconds (scan grenade).</summary>
public readonly record struct ServerSetVisibilityTimeEvent(PlayerVisibilityComponent VisibilityComponent, float Seconds, bool Scan);

/// <summary>A player saw or lost sight of a target.</summary>
public readonly record struct PlayerVisibilityChangedEvent(
    PlayerVisibilityComponent Player,
    PlayerVisibilityComponent Target,
    bool Visible);
