namespace Zarvel.Game.Player;

/// <summary>How copies of a fighter might follow him. The network layer has its own rules and goes by none of these.</summary>
public sealed record SyncSettingsSO
{
    public float PositionEasingSpeed { get; init; } = 0.25f;
    public float SnapPositionThreshold { get; init; } = 3;
    public bool ServerAuthorativeMovement { get; init; }
}
