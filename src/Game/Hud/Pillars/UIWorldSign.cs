namespace Zarvel.Game.Hud;

/// <summary>Keeps its widget over a fixed point of the arena, while that is in front of the camera and near enough.</summary>
public sealed class UIWorldSign(Vector3 point, float within) : SignMarker
{
    protected override void Follow(Camera camera)
    {
        var seen = camera.ToScreen(point);
        Widget.Alpha = seen.Z >= 0 && Vector3.Distance(camera.Lens, point) <= within ? 1 : 0;
        if (Widget.Alpha == 0)
            return;

        MakeWay(Widget.LastScreenRect.Moved(seen.XY - Widget.LastScreenRect.Centre), sinks: true);
        Widget.StandOver(point, camera, Shift);
    }
}
