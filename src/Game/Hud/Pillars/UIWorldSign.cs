namespace Zarvel.Game.Hud;

/// <summary>Keeps its widget over a fixed point of the arena, while that is in front of the camera and near enough.</summary>
public sealed class UIWorldSign(Vector3 point, float within) : WorldMarker
{
    protected override void Follow(Camera camera) =>
        Widget.Alpha = Widget.StandOver(point, camera) && Vector3.Distance(camera.Lens, point) <= within ? 1 : 0;
}
