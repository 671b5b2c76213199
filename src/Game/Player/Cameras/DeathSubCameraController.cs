namespace Zarvel.Game.Player;

/// <summary>Keeps the death camera on the local fighter's body.</summary>
public sealed class DeathSubCameraController : BusComponent
{
    public required VirtualCamera DeathVirtualCamera { private get; init; }

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;
        if (e.Model.TppContainer.Exists())
            DeathVirtualCamera.Follow = DeathVirtualCamera.LookAt = e.Model.TppContainer;
        else
            Log.Error($"No TppCameraTarget attached to model {e.Model}", this);
    }
}
