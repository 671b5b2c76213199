/*
 * Carries a throw through three states over successive updates. Starting fixes the flat direction
 * to the target and readies the grenade in the hand; updates then turn the body until it lines up,
 * throw on the next update, and keep running until the delay is over. The flight follows the
 * body's forward at the moment of the throw, so the turn decides where the grenade goes. Ending
 * the task at any stage puts the thrower away.
 */
namespace Zarvel.Game.Bots;

/// <summary>Turns to a point, lobs a grenade at it, and waits a moment.</summary>
public sealed class ThrowGrenadeAtTarget : TreeAction
{
    const float TurnSpeed = 8;
    /// <summary>
    /// A dot product of 0.995 lets the body be about 5.7 degrees off.
    /// </summary>
    const float AlignedDot = 0.995f;

    /// <summary>Bots throw flatter than a player may: at most this far up the range of angles.</summary>
    const float AngleShare = 0.5f;

    enum State { Rotate, Throw, Wait }

    readonly Shared<Vector3> _target = new();
    readonly SharedGrenadeType _grenadeType = new();
    [TreeValue] readonly ThrowType _throwType = ThrowType.High;
    [TreeValue] readonly float _delayAfterThrow = 1;

    [Inject] readonly ThrowerSettings _throwerSettings = null!;
    [Inject] readonly GranadeManger _grenadeManager = null!;

    State _state;
    Vector3 _targetDirection;
    float _thrownAt;

    BotInventory Inventory => field ??= SceneObject.Need<BotInventory>();

    PlayerCharacterContainer Body => field ??= SceneObject.Need<PlayerCharacterContainer>(In.Children);

    Thrower Thrower => field ??= SceneObject.Need<Thrower>(In.Children);

    GranadeSO Grenade => _grenadeManager.GrenadeSettings.GetGrenadeSettings(_grenadeType.Value)!;

    Vector3 ThrowPoint => (Thrower.AimTransform ?? SceneObject).Position;

    /// <summary>The flight of a bot's throw that would come down at the target if it faced him.</summary>
    internal static Trajectory Flight(ThrowerSettings settings, ThrowType type, Vector3 start, Vector3 target, Vector3 forward)
    {
        var limits = settings.Get(type);
        // A target outside the limits still gets a throw, which is planned for the nearest allowed
        // distance.
        var distance = Math.Clamp(Vector3.Distance(start, target), limits.MinDistance, limits.MaxDistance);
        var allowed = settings.MaxAngleOverDistance.Evaluate(Maths.InverseLerp(limits.MinDistance, limits.MaxDistance, distance));
        // With angle limits of 10 and 50 and a full allowance of 1, the angle is 10 + 0.5 * 40 =
        // 30.
        var angle = float.Lerp(limits.MinAngle, limits.MaxAngle, AngleShare * Maths.Clamp01(allowed));
        var gravity = -settings.GrenadeGravity.Y;
        var speed = Trajectory.VelocityToReachDistanceWithInitialHeight(distance, angle, Math.Max(0, start.Y), gravity);
        return new Trajectory(start, ThrowerSettings.CalculateThrowVelocity(forward, speed, angle), settings.GrenadeGravity);
    }

    protected override void OnStart()
    {
        _state = State.Rotate;
        // Taken once, while the throw reads the target again: a point that moves during the turn
        // changes the distance but not the direction.
        _targetDirection = (_target.Value - ThrowPoint).Flat.Normalized;
        WindUp(true);
    }

    /// <summary>
    /// Repeats the call made after a throw, so that a task ended while still turning also empties
    /// the hand.
    /// </summary>
    protected override void OnEnd() => WindUp(false);

    protected override TreeStatus OnUpdate()
    {
        if (_state == State.Wait)
            return Time.Now - _thrownAt >= _delayAfterThrow ? TreeStatus.Success : TreeStatus.Running;

        if (_state == State.Throw)
            Throw();
        else if (TurnToTarget())
            _state = State.Throw;
        return TreeStatus.Running;
    }

    bool TurnToTarget()
    {
        // A target straight above or below leaves no flat direction to turn to, so the bot throws
        // the way it faces.
        if (_targetDirection == Vector3.Zero)
            return true;

        // Measured before this update's rotation, so one more turning step is made before the
        // throw.
        var aligned = Vector3.Dot(_targetDirection, Body.SceneObject.Forward) > AlignedDot;
        Body.SmoothRotate(Quaternion.LookRotation(_targetDirection), TurnSpeed);
        return aligned;
    }

    void WindUp(bool holding)
    {
        Thrower.SetThrowerActive(holding);
        Thrower.ShowInHand(holding ? Grenade : null);
    }

    void Throw()
    {
        var grenade = Grenade;
        var flight = Flight(_throwerSettings, _throwType, ThrowPoint, _target.Value, Body.SceneObject.Forward);
        Thrower.SpawnAndThrowGrenade(
            flight.StartPosition, flight.StartVelocity, flight.Gravity,
            grenade.NotActivatedExplosionDelay, _grenadeManager.IndexOfSettings(grenade), 0);
        WindUp(false);
        SceneObject.Need<PlayerAnimationController>().PlayThrowAnimation();
        // The grenade is taken from the inventory only here, so a turn that is cut short costs
        // none.
        Inventory.RemoveGrenades(_grenadeType.Value, 1);
        (_state, _thrownAt) = (State.Wait, Time.Now);
    }
}
