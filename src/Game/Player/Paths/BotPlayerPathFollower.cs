namespace Zarvel.Game.Player;

/// <summary>A bot's path follower, which can also hand the bot to its navigation agent.</summary>
public sealed class BotPlayerPathFollower : PlayerPathFollower
{
    const float SlowestSpeedMultiplier = 0.5f;
    const float SpeedMultiplierLerpSpeed = 10;

    float _speedMultiplier = 1;

    public Agent NavMeshAgent { get; private set; } = null!;

    public override bool FollowingPath => base.FollowingPath || NavMeshAgent.Enabled;
    public override float RemainingDistance => NavMeshAgent.Enabled ? NavMeshAgent.Remaining : base.RemainingDistance;

    protected override bool SteeredByServer => true;

    public void StartNavMeshAgentMovement(Vector3 destination, float speed, bool rotateToMovementDirection, float rotationSpeed)
    {
        StopMovement();
        NavMeshAgent.Enabled = true;
        SetSpeed(speed);
        NavMeshAgent.Speed = speed;
        NavMeshAgent.Destination = destination;
        SetTurning(rotateToMovementDirection, rotationSpeed);
    }

    public override void StopMovement()
    {
        base.StopMovement();
        NavMeshAgent.Enabled = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        NavMeshAgent = SceneObject.Need<Agent>();
        NavMeshAgent.Enabled = false;
        NavMeshAgent.Turns = false;
    }

    protected override void Update()
    {
        base.Update();
        if (!NavMeshAgent.Enabled)
            return;

        SlowDownInTurns();
        if (RotatesToMovementDirection)
            CharacterContainer.SmoothRotate(SceneObject.Position + NavMeshAgent.Velocity, RotationSpeed);
        if (!NavMeshAgent.HasPath)
            NavMeshAgent.Enabled = false;
    }

    void SlowDownInTurns()
    {
        var heading = (NavMeshAgent.SteeringPoint - SceneObject.Position).Normalized;
        var alignment = MathF.Abs(Vector3.Dot(heading, CharacterContainer.SceneObject.Forward));
        var multiplier = Math.Clamp(MathF.Min(_speedMultiplier, alignment), SlowestSpeedMultiplier, 1);
        _speedMultiplier = float.Lerp(multiplier, 1, MathF.Min(1, Time.Delta * SpeedMultiplierLerpSpeed));
        NavMeshAgent.Speed = _speedMultiplier * TargetSpeed;
    }
}
