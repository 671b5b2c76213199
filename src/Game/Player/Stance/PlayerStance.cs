namespace Zarvel.Game.Player;

// SHELL(mover)
public class PlayerStance
{
    /// <summary>All that a fighter does with his body at one moment.</summary>
    [Flags]
    public enum Stance
    {
        Standing = 1 << 0,
        Crouching = 1 << 1,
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
        AnySlide = 1 << 20,
        LookingAtObstacle = 1 << 21,
        HighObstacle = 1 << 22,
        CarryingShield = 1 << 23,
        Throwing = 1 << 24,
        RunningDuringSlide = 1 << 25,
        CanLeanOut = 1 << 26,
        Dodging = 1 << 27,
        ChangingWeapon = 1 << 28,
    }
}
