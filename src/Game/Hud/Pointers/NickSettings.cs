namespace Zarvel.Game.Hud;

/// <summary>What the tags over other players show, and from how far.</summary>
public sealed record NickSettings
{
    /// <summary>Above the player's feet.</summary>
    public required float Offset { get; init; }

    public required float MaxDistance { get; init; }

    /// <summary>0 means no limit.</summary>
    public required int MaxPlayerNameLength { get; init; }

    public bool ShowAvatar { get; init; }
    public bool ShowNick { get; init; }
    public bool ShowMVP { get; init; }
    public DistanceScale Scale { get; init; } = new();
}
