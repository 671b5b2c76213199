namespace Zarvel.Content;

/// <summary>Thins out a post beside the wall, because the camera that slides along there passes through it.</summary>
sealed class ThinsWhenNear(params Renderer[] parts) : Component, IFrameStep
{
    static readonly Curve Opacity = new((0.8f, 0), (2, 1));

    public void FrameStep()
    {
        if (Camera.Main is not { } camera)
            return;

        var opacity = Opacity.Evaluate(MaldrekUtilities.ZeroYDistance(camera.Lens, SceneObject.Position));
        foreach (var part in parts)
            part.Opacity = opacity;
    }
}
