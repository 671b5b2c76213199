namespace Zarvel.Game.Hud;

/// <summary>What the tags over other players show, and from how far.</summary>
public sealed record NickSettings
{
    /// <summary>Above the player's feet.</summary>
    public float Offset { get; init; }

    public float MaxDistance { get; init; }

    /// <summary>0 means no limit.</summary>
    public int MaxPlayerNameLength { get; init; }

    public bool ShowAvatar { get; init; }
    public bool ShowNick { get; init; }
    public bool ShowMVP { get; init; }
    public DistanceScale Scale { get; init; } = new();
}
