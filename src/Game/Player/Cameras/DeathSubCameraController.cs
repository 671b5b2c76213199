namespace Zarvel.Game.Player;

/// <summary>Keeps the death camera on the local fighter's body.</summary>
public sealed class DeathSubCameraController : BusComponent, ILateStep
{
    SceneObject? _hips;

    public required VirtualCamera DeathVirtualCamera { private get; init; }

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;
        if (!e.Model.TppContainer.Exists())
        {
            Log.Error($"No TppCameraTarget attached to model {e.Model}", this);
            return;
        }

        DeathVirtualCamera.Follow = DeathVirtualCamera.LookAt = e.Model.TppContainer;
        _hips = BodyPart.Find(e.Model.TppContainer, BodyPart.BodyPartType.Hips);
    }

    // The container stays where he was hit, while his body flies on.
    void ILateStep.LateStep()
    {
        if (_hips.Exists())
            DeathVirtualCamera.TargetOffset = _hips.Position - DeathVirtualCamera.Follow!.Position;
    }
}
