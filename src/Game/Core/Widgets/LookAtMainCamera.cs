namespace Zarvel.Game.Core;

/// <summary>Keeps its object facing the main camera.</summary>
public sealed class LookAtMainCamera : Component, IFrameStep
{
    public void FrameStep()
    {
        if (Camera.Main is { } camera)
            SceneObject.LookAt(camera.Lens);
    }
}
