namespace Zarvel.Game.Network;

/// <summary>For trying out movement that the server decides: single steps along the ground.</summary>
public sealed class SAMServer : NetworkComponent
{
    public required CharacterController _controller;

    public void Move(Vector3 motion)
    {
        if (NotServer())
            return;
        MoveLocal(motion);
    }

    public void MoveLocal(Vector3 motion) => _controller.Move(motion.Flat);
}
