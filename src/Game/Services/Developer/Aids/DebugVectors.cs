namespace Zarvel.Game.Services;

/// <summary>Reads off where an object faces, in the form that shaders take a direction in.</summary>
public sealed class DebugVectors : Component
{
    public SceneObject? transform;

    public Vector4 vector => new(transform?.Forward ?? default, 0);
}
