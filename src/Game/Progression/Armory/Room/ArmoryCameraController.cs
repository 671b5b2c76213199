namespace Zarvel.Game.Progression;

/// <summary>The cameras on the armory's bays, of which one at most is on.</summary>
public sealed class ArmoryCameraController : Component
{
    public required IReadOnlyDictionary<Armory, SceneObject> _cameras;

    public Armory View { get; private set; }

    public void SetCameraView(Armory armory)
    {
        View = armory;
        foreach (var (group, camera) in _cameras)
            camera.Active = group == armory;
    }
}
