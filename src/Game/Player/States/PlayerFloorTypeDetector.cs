namespace Zarvel.Game.Player;

/// <summary>Knows what kind of floor the fighter last stood on, for the sound of his steps.</summary>
public sealed class PlayerFloorTypeDetector : Component, IFrameStep
{
    const float RaycastInterval = 0.1f;
    const float Reach = 1;

    // A ray that began exactly on the floor could miss it.
    const float Lift = 0.05f;

    Interval _raycastTimer;

    public required LayerMask RaycastMask { get; init; }

    public string CurrentFloorType { get; private set; } = Tags.FloorConcrete;

    public void FrameStep()
    {
        if (!_raycastTimer.IsDue(every: RaycastInterval))
            return;
        if (Physics.Cast(SceneObject.Position + Vector3.UnitY * Lift, -Vector3.UnitY, Reach + Lift, RaycastMask).Collider is { } floor)
            CurrentFloorType = floor.SceneObject.Tag;
    }
}
