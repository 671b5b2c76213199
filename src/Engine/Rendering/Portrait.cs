namespace Zarvel.Engine;

/// <summary>How a model is photographed for the interface. As a resource it has the name by which sprites ask for it.</summary>
/// <param name="Model">Puts the model into the scene and poses it. It is destroyed before anybody else sees it.</param>
/// <param name="Eye">From where the camera looks at that model, and its vertical field of view.</param>
public sealed record Portrait(int Width, int Height, Func<SceneObject> Model, Func<SceneObject, (Pose Pose, float Fov)> Eye)
{
    /// <summary>The background at the top and at the bottom; clear unless given.</summary>
    public (Colour Top, Colour Bottom) Background { get; init; }

    public Lighting Lighting { get; init; } = new();

    /// <summary>Only its outline is shown, all white.</summary>
    public bool AsIcon { get; init; }
}
