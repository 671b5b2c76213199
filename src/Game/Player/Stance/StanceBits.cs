using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>The groups of stance bits that are cleared together, and the words to test and switch them.</summary>
public static class StanceBits
{
    public const Stance Shoulders = Stance.LeftShoulder | Stance.RightShoulder;

    /// <summary>Exactly one of these tells how high the fighter holds himself.</summary>
    public const Stance Postures = Stance.Standing | Stance.Crouching | Stance.StandingFromCrouch;

    public const Stance OfSlides =
        Stance.RollFront | Stance.RollBack | Stance.RollLeft | Stance.RollRight |
        Stance.SlideFront | Stance.SlideBack | Stance.SlideLeft | Stance.SlideRight | Stance.AnySlide | Stance.RunningDuringSlide;

    public const Stance ClearedByReset =
        Postures | OfSlides | Stance.StandingInCover | Stance.Dead | Stance.NearObstacle | Stance.LookingAtObstacle;

    public const Stance ClearedBySlideStart =
        OfSlides | Stance.Crouching | Stance.StandingInCover | Stance.Dead | Stance.NearObstacle | Stance.Reloading;

    /// <summary>Decided anew by every stance update.</summary>
    public const Stance Recomputed =
        Stance.StandingInCover | Stance.Dead | Stance.NearObstacle | Stance.Reloading |
        Stance.LookingAtObstacle | Stance.HighObstacle | Stance.CanLeanOut | Stance.ChangingWeapon;

    public static bool Has(this Stance stance, Stance all) => (stance & all) == all;

    public static bool HasAny(this Stance stance, Stance any) => (stance & any) != 0;

    public static Stance With(this Stance stance, Stance bits, bool on = true) => on ? stance | bits : stance & ~bits;

    public static Stance Of(CoverMoveType move) => move switch
    {
        CoverMoveType.RollFront => Stance.RollFront,
        CoverMoveType.RollLeft => Stance.RollLeft,
        CoverMoveType.RollRight => Stance.RollRight,
        CoverMoveType.RollBack => Stance.RollBack,
        CoverMoveType.SlideFront => Stance.SlideFront,
        CoverMoveType.SlideLeft => Stance.SlideLeft,
        CoverMoveType.SlideRight => Stance.SlideRight,
        CoverMoveType.SlideBack => Stance.SlideBack,
        _ => 0,
    };
}
