namespace Zarvel.Game.Bots;

/// <summary>Reserves a spot for the bot, in place of the one it held.</summary>
public sealed class OccupyPosition : TreeAction
{
    readonly Shared<Vector3> _position = new();

    [Inject] readonly SpaceReservation _spaceReservation = null!;

    protected override TreeStatus OnUpdate()
    {
        _spaceReservation.Occupy(_position.Value, SceneObject.Id);
        return TreeStatus.Success;
    }
}

/// <summary>Releases the spot that the bot has reserved.</summary>
public sealed class ClearOccupation : TreeAction
{
    [Inject] readonly SpaceReservation _spaceReservation = null!;

    protected override TreeStatus OnUpdate()
    {
        _spaceReservation.ClearOccupation(SceneObject.Id);
        return TreeStatus.Success;
    }
}
