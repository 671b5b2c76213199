namespace Zarvel.Engine;

/// <summary>A component with work in every frame, from its start on and while it is enabled and active.</summary>
public interface IFrameStep
{
    void FrameStep();
}

/// <summary>A component with work after everything has moved and been posed.</summary>
public interface ILateStep
{
    void LateStep();
}

/// <summary>A component with work in every fixed step.</summary>
public interface IPhysicsStep
{
    void PhysicsStep();
}

/// <summary>A component that keeps something derived from its object's world pose or layer.</summary>
public interface IPlaceAware
{
    /// <summary>Of several moves only the first is told, until somebody reads the world pose again. Only take note here.</summary>
    void PlaceChanged();
}

/// <summary>A component that keeps something derived from its object's parent or children.</summary>
public interface IHierarchyAware
{
    /// <summary>The object has a new parent or was switched, or one of its children came, went, moved or was switched.</summary>
    void HierarchyChanged();
}
