namespace Zarvel.Game.Network;

/// <summary>To every client: the backend has ordered the server to shut down.</summary>
public readonly record struct ShutdownMessage;

/// <summary>To every client: the backend has announced maintenance, with or without a time.</summary>
public readonly record struct MaintenanceMessage(DateTime? ScheduledMaintenanceUTC);

/// <summary>To a dedicated server: the id under which the backend knows this client's player.</summary>
public readonly record struct ReceiveAuthenticateMessage(string? PlayFabId);
