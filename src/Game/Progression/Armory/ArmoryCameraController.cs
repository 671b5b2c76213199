namespace Zarvel.Game.Progression;

/// <summary>Not built yet: the cameras on the armory's bays. It remembers the bay asked for and shows none.</summary>
public sealed class ArmoryCameraController : Component
{
    public Armory View { get; private set; }

    public void SetCameraView(Armory armory) => View = armory;
}
