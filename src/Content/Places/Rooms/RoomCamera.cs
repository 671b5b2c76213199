namespace Zarvel.Content;

/// <summary>A view of a room.</summary>
/// <param name="For">"Spots" if it is meant from a spot instead of from the room's origin.</param>
public sealed record RoomCamera(string Name, Vector3 At, Vector3 To, float Fov, string? For = null)
{
    /// <summary>A virtual camera with this view, on an object of its own.</summary>
    public VirtualCamera Create(bool active = true, float blendSeconds = 0.8f) =>
        new SceneObject(Name) { LocalPosition = At, LocalRotation = Quaternion.LookRotation(To - At), Active = active }
            .Add(new VirtualCamera { Fov = Fov, BlendSeconds = blendSeconds });
}
