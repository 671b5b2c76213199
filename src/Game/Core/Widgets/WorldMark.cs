namespace Zarvel.Game.Core;

/// <summary>Keeps its widget's pivot on a point of the world, and fades it while that is behind the camera.</summary>
public sealed class WorldMark(SceneObject target, Vector3 offset) : Component
{
    protected override void OnEnabled() => Camera.Updated += Follow;

    protected override void OnDisabled() => Camera.Updated -= Follow;

    void Follow()
    {
        if (Camera.Main is not { } camera)
            return;

        var widget = SceneObject.Need<Widget>();
        var point = target.Position + offset;
        var onScreen = camera.ToScreen(point);
        widget.Alpha = onScreen.Z > 0 ? 1 : 0;
        widget.Marks = point;
        if (onScreen.Z > 0)
            widget.PlaceAt(onScreen.XY);
    }
}
