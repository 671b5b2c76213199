namespace Zarvel.Game.Bots;

/// <summary>A task that asks about the ball; in a match without one it fails.</summary>
public abstract class BallQuery : TreeAction
{
    BallManager? _ballManager;

    protected abstract bool Answer(BallManager manager, SceneObject ball);

    protected sealed override void OnLoad() => _ballManager = Scenes.Find<BallManager>();

    protected sealed override TreeStatus OnUpdate() =>
        SuccessIf(_ballManager is { Ball.SceneObject: { } ball } && Answer(_ballManager, ball));
}

/// <summary>Writes the ball's object, which is also its transform.</summary>
public sealed class GetBall : BallQuery
{
    readonly Shared<SceneObject?> _outBall = new();
    readonly Shared<SceneObject?> _outBallTransform = new();

    protected override void OnStart() => _outBall.Value = _outBallTransform.Value = null;

    protected override bool Answer(BallManager manager, SceneObject ball)
    {
        _outBall.Value = _outBallTransform.Value = ball;
        return true;
    }
}

/// <summary>Writes where the ball is, or the walkable point nearest to it.</summary>
public sealed class GetBallPosition : BallQuery
{
    const float GroundRadius = 10;

    readonly Shared<Vector3> _outBallPosition = new();
    readonly Shared<bool> _closestPositionOnNavMesh = true;

    protected override bool Answer(BallManager manager, SceneObject ball)
    {
        _outBallPosition.Value = _closestPositionOnNavMesh.Value && Navigation.Nearest(ball.Position, GroundRadius, out var ground)
            ? ground
            : ball.Position;
        return true;
    }
}

/// <summary>Succeeds while somebody carries the ball.</summary>
public sealed class IsBallPickedUp : BallQuery
{
    protected override bool Answer(BallManager manager, SceneObject ball) => manager.IsBallPickedUp;
}

/// <summary>Writes who carries the ball; the bot counts as its own friend.</summary>
public sealed class GetBallCarrierInfo : BallQuery
{
    readonly Shared<bool> _outIsPickedUp = new();
    readonly Shared<bool> _outCarriedByEnemy = new();
    readonly Shared<bool> _outCarriedByFriend = new();
    readonly Shared<bool> _outCarriedByMe = new();
    readonly Shared<int> _outTeamCarryingBall = new();

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override bool Answer(BallManager manager, SceneObject ball)
    {
        var carrier = manager.PlayerWithBall?.TeamController;
        _outIsPickedUp.Value = carrier is not null;
        _outCarriedByEnemy.Value = carrier is not null && carrier.IsEnemy(Self);
        _outCarriedByFriend.Value = carrier is not null && !carrier.IsEnemy(Self);
        _outCarriedByMe.Value = carrier == Self;
        _outTeamCarryingBall.Value = carrier?.TeamId ?? 0;
        return true;
    }
}

/// <summary>Writes the living bot of a team that is nearest to the ball; fails when there is none.</summary>
public sealed class FindBestCandidateToPickupBall : BallQuery
{
    readonly Shared<int> _team = new();
    readonly Shared<SceneObject?> _outBestCandidate = new();

    [Inject] readonly TeamManager _teamManager = null!;

    protected override bool Answer(BallManager manager, SceneObject ball)
    {
        _outBestCandidate.Value = Nearest.LivingBot(_teamManager, _team.Value, ball.Position);
        return _outBestCandidate.Value is not null;
    }
}
