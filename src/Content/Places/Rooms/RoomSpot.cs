namespace Zarvel.Content;

/// <summary>Where a fighter's feet stand in a room.</summary>
public sealed record RoomSpot
{
    public required string Name { get; init; }
    public Vector3 At { get; init; }
    public float Turn { get; init; }

    /// <summary>Pitch and roll in degrees.</summary>
    public Vector2 Tilt { get; init; }

    /// <summary>The name of the pose that he strikes. None: the hero's own.</summary>
    public string? Pose { get; init; }

    /// <summary>An empty object at this spot.</summary>
    public SceneObject Create() => new(Name) { LocalPosition = At, LocalAngles = new(Tilt.X, Turn, Tilt.Y) };
}
