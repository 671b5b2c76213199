namespace Zarvel.Game.Combat;

/// <summary>Tells whether a camera sees any part of a fighter.</summary>
public static class CameraSight
{
    /// <summary>As far as the haze around an eye in smoke lets one see: change it with the sheets of SmokePainter.</summary>
    const float ReachInSmoke = 4.5f;

    /// <summary>The cloud looks that much larger than the ball that blocks sight.</summary>
    const float SmokeRim = 0.5f;

    public static bool Sees(Camera camera, PlayerVisibilityComponent target, float rayLength, LayerMask layers)
    {
        var eye = camera.SceneObject.Position;

        // A cast does not meet the cloud in which it starts.
        if (Physics.Touches(eye, SmokeRim, layers & LayerMask.Of(GameLayers.Smoke)))
            rayLength = Math.Min(rayLength, ReachInSmoke);

        var parts = target.Colliders.Colliders;
        for (var i = 0; i < parts.Count; i++)
        {
            var place = parts[i].SceneObject.Position;
            if (!IsOnScreen(camera.ToScreen(place)))
                continue;
            if (Physics.Cast(eye, place - eye, rayLength, layers).Collider?.Get<PlayerVisibilityComponent>(In.Parents) == target)
                return true;
        }

        return false;
    }

    static bool IsOnScreen(Vector3 point) => point is { X: > 0, Y: > 0, Z: > 0 } && point.X < Screen.Width && point.Y < Screen.Height;
}
