/*
 * Ties a fighter's animator to the code that poses him. A controller is built from one set of
 * names, which it resolves into poses and clips as it is constructed, and it declares the
 * parameters and states that an animator works with. NewMemory makes a FighterPoser for an
 * animator, and Pose hands that poser the controller's poses along with the bones to fill. What
 * changes from frame to frame lives in the poser, while the poses belong to the controller.
 */
using static Zarvel.Engine.ParameterKind;
using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Content;

/// <summary>Which poses and clips go with one kind of thing in the hand, by their names in fighter-poses.txt.</summary>
public sealed record AnimatorOverride
{
    /// <summary>
    /// These defaults stand for each name that an initialiser leaves out, so an override that sets
    /// only Aim keeps StandPistol and the rest.
    /// </summary>
    public string Stand { get; init; } = "StandPistol";
    public string Sprint { get; init; } = "SprintPistol";
    public string Aim { get; init; } = "AimPistol";
    public string Crouch { get; init; } = "CrouchPistol";
    public string CrouchAim { get; init; } = "CrouchAimPistol";
    public string Shield { get; init; } = "ShieldCarry";
    public string Hold { get; init; } = "GrenadeHold";
    public string LowHold { get; init; } = "LowHold";
    public string Throw { get; init; } = "ThrowHigh";
    public string LowThrow { get; init; } = "ThrowLow";
}

/// <summary>The animator controller of fighters. Its states are only names; weights that follow the parameters do the fading.</summary>
public sealed class FighterAnimations(AnimatorOverride names) : AnimatorController
{
    /// <summary>One round of the slow swaying at rest.</summary>
    public const float IdleSeconds = 20;

    /// <summary>
    /// FighterPoser multiplies the phase of the first layer by IdleSeconds to time the breath on a
    /// stage, so a phase of 0.25 means 5 seconds. A state of another length would breathe at
    /// another pace.
    /// </summary>
    static readonly AnimatorState[] AllStates =
    [
        new(FreeMovementState, IdleSeconds), new(CoverStandingState, IdleSeconds), new(CoverCrouchedState, IdleSeconds),
    ];

    static readonly AnimatorParameter[] AllParameters =
    [
        .. Of(Float, "InputHorizontal", "InputVertical", "InputMagnitude", "RotationMagnitude"),
        .. Of(Float, "CoverSide", "UpperBody_ID", "MovementType"),
        .. Of(Float, "AimType", "LeanSide", "ShoulderSide", "Shot_ID", "CoverHeight", "ReloadTime", "LookPitch"),
        new("AimVertical", Float, Initial: 0.5f),
        .. Of(Bool, "IsGrounded", "IsCrouching", "IsStrafing", "IsSprinting", "IsSliding"),
        .. Of(Bool, "IsAiming", "IsInCover", "LeftShoulder", "RightShoulder"),
        .. Of(Bool, "SecondaryFireMode", "Reloading", "HoldingGrenade", "GrenadeLowThrow", "ChangingWeapon", "CarryingShield"),
        .. Of(Bool, "BlindShooting"),
        .. Of(Int, "Move"),
        .. Of(Trigger, "Shoot", "GrenadeActivated", "Throw"),
    ];

    public override IReadOnlyList<AnimatorParameter> Parameters => AllParameters;

    public override IReadOnlyList<AnimatorState> States => AllStates;

    /// <summary>
    /// Kept as one instance, because FighterStance compares it by reference: a new one on each read
    /// would start the fade between weapons afresh every frame.
    /// </summary>
    internal FighterPoses Poses { get; } = new(PoseLibrary.Shared, names);

    public override object NewMemory(Animator animator) => new FighterPoser(animator);

    /// <summary>
    /// The cast needs the memory that NewMemory made, since the poser carries its own animator.
    /// </summary>
    public override void Pose(Animator animator, object memory, float seconds, Span<Matrix4x4> bones) =>
        ((FighterPoser)memory).Pose(Poses, seconds, bones);

    static IEnumerable<AnimatorParameter> Of(ParameterKind kind, params string[] names) =>
        names.Select(name => new AnimatorParameter(name, kind));
}
