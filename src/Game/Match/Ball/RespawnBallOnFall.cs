namespace Zarvel.Game.Match;

/// <summary>Reports a ball that has fallen out of the arena.</summary>
public sealed class RespawnBallOnFall : NetworkComponent, IFrameStep
{
    bool _inFallZone;

    public float MinPositionY { get; init; } = -10;

    Ball Ball => field ??= SceneObject.Need<Ball>();

    public void FrameStep()
    {
        if (!IsServer)
            return;
        var wasThere = _inFallZone;
        _inFallZone = !Ball.Rigidbody.Kinematic && Ball.Position.Y < MinPositionY;
        if (_inFallZone && !wasThere)
            Post(new ServerBallFallFromMapEvent());
    }
}
