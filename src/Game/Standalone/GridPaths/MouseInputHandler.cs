/*
 * Turns mouse presses into grid changes and walks. A press casts a ray from the cursor, and the
 * position of the tile it hits, not the hit point, picks the node.
 */
namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>A left click blocks or frees a tile; a right click sends the agent there.</summary>
public sealed class MouseInputHandler : Component, IFrameStep
{
    static readonly LayerMask TileLayer = LayerMask.Of(GameLayers.Tile);

    public required Agent Agent { private get; init; }

    /// <summary>With the map of the tiles.</summary>
    public required PathfindingManager PathfindingManager { private get; init; }

    public void FrameStep()
    {
        var (left, right) = (Controls.Pressed("MouseLeft"), Controls.Pressed("MouseRight"));
        if (!(left || right) || Clicked() is not { } clicked)
            return;

        var node = PathfindingManager.PositionToNode(clicked.Position);
        if (left && clicked.Get<Tile>() is { } tile)
        {
            // Tile and node each hold a blocked flag, and searches read only the node's.
            tile.ToggleObstacle();
            PathfindingManager.UpdateNode((node.X, node.Y), tile.IsBlocked);
        }
        // After the toggle, so a search in the same frame heeds it. An empty path just stops the
        // agent.
        if (right)
            Agent.FollowPath(PathfindingManager.FindPath(PathfindingManager.PositionToNode(Agent.SceneObject.Position), node));
    }

    static SceneObject? Clicked() => Camera.Main?.Ray(Cursor.Position) is var (origin, direction)
        ? Physics.Cast(origin, direction, float.PositiveInfinity, TileLayer).Collider?.SceneObject
        : null;
}
