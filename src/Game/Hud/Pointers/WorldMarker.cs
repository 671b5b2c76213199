namespace Zarvel.Game.Hud;

/// <summary>A part of the HUD that follows the arena. It moves once the cameras have, or it would trail the view by a frame.</summary>
public abstract class WorldMarker : BusComponent
{
    protected Widget Widget => field ??= SceneObject.Need<Widget>();

    protected abstract void Follow(Camera camera);

    protected override void OnCreated()
    {
        base.OnCreated();
        Camera.Updated += OnCameraUpdated;
    }

    protected override void OnDestroyed()
    {
        Camera.Updated -= OnCameraUpdated;
        base.OnDestroyed();
    }

    void OnCameraUpdated()
    {
        if (IsLive && Camera.Main is { } camera)
            Follow(camera);
    }
}
