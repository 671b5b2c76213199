namespace Zarvel.Game.Player;

/// <summary>One of the two ways of looking with the local fighter: through his eyes or over his shoulder.</summary>
public abstract class PlayerSubCameraController : BusComponent
{
    public abstract void SetCameraTarget(SceneObject target);

    protected static bool IsLocal(int sceneObjectId) => sceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId;
}
