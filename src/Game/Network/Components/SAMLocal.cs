namespace Zarvel.Game.Network;

/// <summary>For trying out movement that the server decides: the owner names his motion, and the server keeps it up.</summary>
public sealed class SAMLocal : NetworkComponent, IFrameStep
{
    const float SmallestChange = 0.00001f;

    public required CharacterController _controller;
    public float _speed = 5;
    public float _clientSpeed = 1;
    public bool _moveOnServer = true;
    public bool _moveOnClient = true;

    [Inject(ForOwner = true)] IPhysicalInput _input = null!;
    Vector3 _lastMotion;

    public void FrameStep()
    {
        if (HasAuthority)
            Steer(new Vector3(_input.GetAxis(ActionNames.Horizontal), 0, _input.GetAxis(ActionNames.Vertical)) * _speed);
        if (IsServer)
            _controller.Move(_lastMotion * Time.Delta);
    }

    [Command]
    public void MoveServer(Vector3 motion)
    {
        if (Sent(motion))
            return;
        if (!(Vector3.Distance(motion, _lastMotion) > SmallestChange))
            return;

        _lastMotion = motion;
        Log.Info($"Started new motion: {Time.Now}, {motion.X}, {motion.Z}");
    }

    void Steer(Vector3 motion)
    {
        if (_moveOnClient)
            _controller.Move(motion * Time.Delta * _clientSpeed);
        if (_moveOnServer)
            MoveServer(motion);
    }
}
