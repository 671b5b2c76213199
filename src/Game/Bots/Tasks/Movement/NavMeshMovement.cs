/*
 * Gives subclasses the agent's state and one way to send it off. A subclass calls SetDestination,
 * then reads HasArrived to decide when to end. The update here only refreshes the speed and
 * returns Running, so it never ends the task itself.
 */
namespace Zarvel.Game.Bots;

/// <summary>A task that walks the bot by its navigation agent, and stops it when it ends.</summary>
public abstract class NavMeshMovement : WalkingTask
{
    readonly Shared<float> _arriveDistance = 0.2f;
    readonly Shared<bool> _rotateToMovementDirection = true;

    protected Agent Agent => PathFollower.NavMeshAgent;

    /// <summary>
    /// A disabled agent counts as arrived, so a task waiting for this does not wait on it.
    /// </summary>
    protected bool HasArrived => !Agent.Enabled || Agent.Remaining <= _arriveDistance.Value;

    protected bool HasPath => Agent.HasPath && Agent.Remaining > _arriveDistance.Value;

    protected Vector3 Velocity => Agent.Velocity;

    protected static bool SamplePosition(Vector3 position) => Navigation.Nearest(position, float.MaxValue, out _);

    protected override TreeStatus OnUpdate()
    {
        PathFollower.SetSpeed(GetMovementSpeed());
        return TreeStatus.Running;
    }

    protected void SetDestination(Vector3 destination) =>
        PathFollower.StartNavMeshAgentMovement(destination, GetMovementSpeed(), _rotateToMovementDirection.Value, RotationSpeed);
}
