namespace Zarvel.Content;

/// <summary>Makes a sign in the air smaller as the camera comes under it, where it would grow up into the HUD.</summary>
sealed class ShrinksWhenNear : Component, IFrameStep
{
    const float GoneWithin = 5, WholeFrom = 13;

    public void FrameStep()
    {
        if (Camera.Main is not { } camera)
            return;

        var distance = MaldrekUtilities.ZeroYDistance(camera.SceneObject.Position, SceneObject.Position);
        SceneObject.LocalScale = new(MathF.Max(Maths.InverseLerp(GoneWithin, WholeFrom, distance), 0.001f));
    }
}
