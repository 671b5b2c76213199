using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Moves the fighter's capsule by the motion that the stick or the path follower asked for, and knows his top speed.</summary>
public abstract class PlayerMovementController : SteeredComponent, IFrameStep
{
    const float SlowdownMultiplier = 0.2f;

    /// <summary>A fall at constant speed: nothing in an arena is high enough to tell the difference.</summary>
    static readonly Vector3 Gravity = new(0, -9.81f, 0);

    [Inject] MovementSettingsSO _movementSettings = null!;

    PlayerPathFollower _playerPathFollower = null!;
    PlayerStateController? _playerStateController;
    Vector3 _motion;

    /// <summary>The pivot whose rotation turns the stick into world directions.</summary>
    public required SceneObject LookDirectionContainer { get; init; }

    public required PlayerCharacterContainer Character { private get; init; }

    public CharacterController CharacterController { get; private set; } = null!;
    public float CharacterControllerRadius => CharacterController.Radius;
    public MoveSpeedParameters MoveSpeedParameters { get; private set; } = new();

    public Vector3 Velocity { get; private set; }
    public Vector3 CharacterRelativeVelocity { get; private set; }
    public Vector3 LookDirectionRelativeVelocity { get; private set; }
    public float MovementMagnitude { get; private set; }

    /// <summary>Top speed after slowdown, perk and skill.</summary>
    public float MaxMoveSpeed { get; protected set; } = 1;

    /// <summary>Top speed by the hero's tables alone.</summary>
    public float MaxMoveSpeedRaw { get; private set; } = 1;

    public virtual bool Moving => CurrentMagnitude > 0;
    public bool Sprinting => Moving && CurrentMagnitude >= MaxSpeedStart;
    public float MaxSpeedStart => Crouching ? _movementSettings.CrouchingMaxSpeedStart : _movementSettings.StandingMaxSpeedStart;
    public float MinSpeedEnd => Crouching ? _movementSettings.CrouchingMinSpeedEnd : _movementSettings.StandingMinSpeedEnd;

    /// <summary>How hard the fighter is driven, from 0 to 1.</summary>
    protected float CurrentMagnitude { get; set; }

    protected PlayerStance PlayerStance { get; private set; } = null!;
    protected PlayerSprintPerkController? SprintPerk { get; private set; }

    bool Crouching => PlayerStance.CurrentStance.Has(Stance.Crouching);

    /// <summary>Moves at once, with collision.</summary>
    public void Move(Vector3 motion, bool applyDeltaTime) => MoveCharacterController(motion, Time.Delta, applyDeltaTime);

    /// <summary>The velocity for this frame only.</summary>
    public void SetMotion(Vector3 motion) => _motion = motion;

    public void SetMoveSpeedSettings(MoveSpeedParameters parameters) => MoveSpeedParameters = parameters;

    public void Teleport(Vector3 position)
    {
        SceneObject.Position = position;
        SceneObject.Angles = Vector3.Zero;
        Get<NetworkTransform>()?.Teleported();
        _playerPathFollower.StopMovement();
        _motion = Vector3.Zero;
    }

    public virtual void SetMaxMoveSpeed(bool sprinting)
    {
        MaxMoveSpeed = MaxMoveSpeedRaw = SpeedTable(sprinting).Evaluate(Vector3.Angle(Velocity.Normalized, Character.SceneObject.Forward));
        if (_playerStateController?.IsAffectedBy(PlayerStateType.Slowdown) == true)
            MaxMoveSpeed *= SlowdownMultiplier;
        if (SprintPerk is { SprintActivated: true })
            MaxMoveSpeed *= SprintPerk.SpeedMultiplier;
    }

    protected override void OnCreated()
    {
        CharacterController = SceneObject.Need<CharacterController>();
        PlayerStance = SceneObject.Need<PlayerStance>();
        _playerPathFollower = SceneObject.Need<PlayerPathFollower>();
        _playerStateController = Get<PlayerStateController>();
        SprintPerk = Get<PlayerSprintPerkController>();
    }

    void IFrameStep.FrameStep()
    {
        if (SteeredHere)
            Step();
    }

    protected virtual void Step()
    {
        CalculateVelocity();
        if (ApplyGravity() && !CharacterController.Grounded)
            Move(Gravity, applyDeltaTime: true);
        Move(_motion, applyDeltaTime: true);
        _motion = Vector3.Zero;
    }

    protected virtual void MoveCharacterController(Vector3 motion, float deltaTime, bool applyDeltaTime) =>
        CharacterController.Move(applyDeltaTime ? motion * deltaTime : motion);

    protected virtual bool ApplyGravity() => SteeredHere;

    protected virtual void CalculateVelocity() => SetVelocity(CharacterController.Velocity);

    protected void SetVelocity(Vector3 velocity)
    {
        Velocity = velocity;
        CharacterRelativeVelocity = Vector3.Transform(Velocity, Quaternion.Conjugate(Character.SceneObject.Rotation));
        LookDirectionRelativeVelocity = Vector3.Transform(Velocity, Quaternion.Conjugate(LookDirectionContainer.Rotation));
        MovementMagnitude = Velocity.Same(Vector3.Zero) ? 0 : Velocity.Length();
    }

    SpeedBasedOnDirection SpeedTable(bool sprinting)
    {
        if (PlayerStance.CurrentStance.Has(Stance.Aiming))
            return MoveSpeedParameters.WeaponReadyWalkSpeed;
        if (PlayerStance.CurrentStance.HasAny(Stance.Crouching | Stance.CarryingShield))
            return MoveSpeedParameters.CrouchWalkSpeed;
        return sprinting ? MoveSpeedParameters.SprintSpeed : MoveSpeedParameters.WalkSpeed;
    }
}
