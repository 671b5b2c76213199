namespace Zarvel.Game.Bots;

/// <summary>Follows an object, or walks to a point when there is none, until it is near enough.</summary>
public sealed class Seek : NavMeshMovement
{
    /// <summary>A target that has moved less than this gets no new path while the bot is still farther from the old one's end.</summary>
    const float Slack = 1;
    const float SamePlace = 0.001f;

    readonly Shared<SceneObject?> _target = new();
    readonly Shared<Vector3> _targetPosition = new();

    Vector3? _destination;

    Vector3 TargetPoint => _target.Value?.Position ?? _targetPosition.Value;

    protected override void OnStart() => Follow(TargetPoint);

    protected override TreeStatus OnUpdate()
    {
        base.OnUpdate();
        if (HasArrived)
            return TreeStatus.Success;

        Follow(TargetPoint);
        return TreeStatus.Running;
    }

    protected override void Stop()
    {
        base.Stop();
        _destination = null;
    }

    void Follow(Vector3 point)
    {
        if (_destination is { } held && Vector3.Distance(held, point) <= (Agent.Remaining > Slack ? Slack : SamePlace))
            return;

        _destination = point;
        SetDestination(point);
    }
}
