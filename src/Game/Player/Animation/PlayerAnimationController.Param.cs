namespace Zarvel.Game.Player;

// The words in which a fighter's animator is spoken to.
public partial class PlayerAnimationController
{
    public const string CoverStandingState = "CoverStanding";
    public const string CoverCrouchedState = "CoverCrouched";
    public const string StrafingCrouchState = "Strafing Crouch";
    public const string StrafingMovementState = "Strafing Movement";
    public const string FreeCrouchState = "Free Crouch";
    public const string FreeMovementState = "Free Movement";

    public enum MovementType { Idle, Move }

    public enum AimType { NoAim, AimPrimary, AimSecondary }

    public enum UpperBodyId { SingleHanded = 2, DoubleHanded = 3, Grenade = 4 }

    /// <summary>The values of <see cref="Param.Move"/>.</summary>
    public enum BodyMove { None, Roll, Slide, Dodge }

    /// <summary>The hashes of the animator's parameters.</summary>
    public static class Param
    {
        public static readonly int InputHorizontal = Hash("InputHorizontal");
        public static readonly int InputVertical = Hash("InputVertical");
        public static readonly int InputMagnitude = Hash("InputMagnitude");
        public static readonly int RotationMagnitude = Hash("RotationMagnitude");
        public static readonly int TurnOnSpotDirection = Hash("TurnOnSpotDirection");
        public static readonly int ActionState = Hash("ActionState");
        public static readonly int ResetState = Hash("ResetState");
        public static readonly int IsDead = Hash("isDead");
        public static readonly int IsGrounded = Hash("IsGrounded");
        public static readonly int IsCrouching = Hash("IsCrouching");
        public static readonly int IsStrafing = Hash("IsStrafing");
        public static readonly int IsSprinting = Hash("IsSprinting");
        public static readonly int IsSliding = Hash("IsSliding");
        public static readonly int IsAiming = Hash("IsAiming");
        public static readonly int IsInCover = Hash("IsInCover");
        public static readonly int GroundDistance = Hash("GroundDistance");
        public static readonly int GroundAngle = Hash("GroundAngle");
        public static readonly int VerticalVelocity = Hash("VerticalVelocity");
        public static readonly int IdleRandom = Hash("IdleRandom");
        public static readonly int IdleRandomTrigger = Hash("IdleRandomTrigger");
        public static readonly int CoverSide = Hash("CoverSide");
        public static readonly int UpperBodyId = Hash("UpperBody_ID");
        public static readonly int IsShoot = Hash("Shoot");
        public static readonly int MovementType = Hash("MovementType");
        public static readonly int AimType = Hash("AimType");
        public static readonly int LeanSide = Hash("LeanSide");
        public static readonly int LeftShoulder = Hash("LeftShoulder");
        public static readonly int RightShoulder = Hash("RightShoulder");
        public static readonly int ShoulderSide = Hash("ShoulderSide");
        public static readonly int SecondaryFireMode = Hash("SecondaryFireMode");
        public static readonly int AimVertical = Hash("AimVertical");
        public static readonly int Reloading = Hash("Reloading");
        public static readonly int ShotID = Hash("Shot_ID");
        public static readonly int HoldingGrenade = Hash("HoldingGrenade");
        public static readonly int GrenadeActivated = Hash("GrenadeActivated");
        public static readonly int GrenadeLowThrow = Hash("GrenadeLowThrow");

        /// <summary>A <see cref="BodyMove"/>: "IsSliding" alone tells neither a roll from a slide nor either from the run-up.</summary>
        public static readonly int Move = Hash("Move");

        /// <summary>Of the cover he is at: a crouched fighter rises just enough to aim over it.</summary>
        public static readonly int CoverHeight = Hash("CoverHeight");

        /// <summary>Degrees by which he looks down.</summary>
        public static readonly int LookPitch = Hash("LookPitch");

        public static readonly int ReloadTime = Hash("ReloadTime");

        public static readonly int ChangingWeapon = Hash("ChangingWeapon");

        public static readonly int CarryingShield = Hash("CarryingShield");

        /// <summary>He keeps his head in cover, and holds only the gun out of it.</summary>
        public static readonly int BlindShooting = Hash("BlindShooting");

        /// <summary>"HoldingGrenade" also falls when a throw is called off.</summary>
        public static readonly int Throw = Hash("Throw");

        public static int Hash(string name) => Animator.Hash(name);
    }
}
