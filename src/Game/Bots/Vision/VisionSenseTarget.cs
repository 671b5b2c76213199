namespace Zarvel.Game.Bots;

/// <summary>What a bot knows of one player whom it watches.</summary>
public sealed class VisionSenseTarget(PlayerTeamController player)
{
    public uint NetId { get; } = player.NetId;
    public PlayerTeamController PlayerTeamController => player;
    public SceneObject RootObject => player.SceneObject;
    public SceneObject? HeadObject => player.Body.Head;
    public PlayerVisibilityComponent? PlayerVisibility { get; } = player.Get<PlayerVisibilityComponent>();
    public PlayerVitals? PlayerVitals { get; } = player.Get<PlayerVitals>();

    /// <summary>Nothing stands between the two heads, wherever the bot looks.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>Seen at least once in the bot's present life.</summary>
    public bool WasVisible { get; private set; }
    public float LastVisibilityTime { get; private set; }

    public bool IsVisibleEnemyOf(PlayerTeamController other) =>
        IsVisible && PlayerVitals is { IsAlive: true } && other.TeamId != 0 && other.IsEnemy(player);

    internal void Note(bool visible)
    {
        IsVisible = visible;
        if (visible)
            (WasVisible, LastVisibilityTime) = (true, Time.Now);
    }

    internal void Forget() => (IsVisible, WasVisible, LastVisibilityTime) = (false, false, 0);
}
