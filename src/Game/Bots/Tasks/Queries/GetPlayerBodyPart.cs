namespace Zarvel.Game.Bots;

/// <summary>Writes a body part of a player, or none when there is no player.</summary>
public sealed class GetPlayerBodyPart : TreeAction
{
    readonly Shared<SceneObject?> _playerSceneObject = new();
    [TreeValue] readonly BodyPart.BodyPartType _bodyPart = BodyPart.BodyPartType.Head;
    readonly Shared<SceneObject?> _outBodyPartSceneObject = new();

    protected override TreeStatus OnUpdate()
    {
        _outBodyPartSceneObject.Value = _playerSceneObject.Value?.Get<PlayerTeamController>()?.Body.Get(_bodyPart);
        return TreeStatus.Success;
    }
}
