namespace Zarvel.Game.Player;

public abstract partial class PlayerStance
{
    /// <summary>All that a fighter does with his body at one moment.</summary>
    [Flags]
    public enum Stance
    {
        Standing = 1 << 0,
        Crouching = 1 << 1,

        /// <summary>Risen behind a low cover to aim over it.</summary>
        StandingFromCrouch = 1 << 2,
        StandingInCover = 1 << 3,
        LeftShoulder = 1 << 4,
        RightShoulder = 1 << 5,
        Aiming = 1 << 6,
        BlindShooting = 1 << 7,
        Dead = 1 << 8,
        Hit = 1 << 9,
        NearObstacle = 1 << 10,
        Reloading = 1 << 11,
        RollFront = 1 << 12,
        RollBack = 1 << 13,
        RollLeft = 1 << 14,
        RollRight = 1 << 15,
        SlideFront = 1 << 16,
        SlideBack = 1 << 17,
        SlideLeft = 1 << 18,
        SlideRight = 1 << 19,

        /// <summary>A slide or a roll of any direction is under way.</summary>
        AnySlide = 1 << 20,
        LookingAtObstacle = 1 << 21,
        HighObstacle = 1 << 22,
        CarryingShield = 1 << 23,
        Throwing = 1 << 24,

        /// <summary>The run-up, before the fighter drops into the slide or roll.</summary>
        RunningDuringSlide = 1 << 25,

        /// <summary>In a cover that he can shoot from.</summary>
        CanLeanOut = 1 << 26,
        Dodging = 1 << 27,
        ChangingWeapon = 1 << 28,
    }
}
