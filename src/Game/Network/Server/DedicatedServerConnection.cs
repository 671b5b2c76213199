namespace Zarvel.Game.Network;

/// <summary>What a dedicated server knows of one client.</summary>
public sealed class DedicatedServerConnection
{
    public bool IsAuthenticated { get; set; }

    /// <summary>The id under which the backend knows the player.</summary>
    public string? PlayFabId { get; set; }

    public required string LobbyId { get; init; }
    public required int ConnectionId { get; init; }
    public required Connection Connection { get; init; }
}
