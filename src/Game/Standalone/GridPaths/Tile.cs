namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>A floor tile that can be clicked, and shows an obstacle while it is blocked.</summary>
public sealed class Tile : Component
{
    public bool IsBlocked { get; set; }

    public required SceneObject Obstacle { private get; init; }

    protected override void OnCreated() => ToggleObstacle(updateOnly: true);

    public void ToggleObstacle(bool updateOnly = false)
    {
        if (!updateOnly)
            IsBlocked = !IsBlocked;
        Obstacle.Active = IsBlocked;
    }
}
