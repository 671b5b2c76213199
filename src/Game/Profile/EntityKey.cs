namespace Zarvel.Game.Profile;

/// <summary>How the backend knows a player who logged in online.</summary>
public sealed class EntityKey
{
    public string? Id;
    public string? Type;
}
