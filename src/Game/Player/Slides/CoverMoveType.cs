namespace Zarvel.Game.Player;

/// <summary>A roll ends in the open, a slide at a cover.</summary>
public enum CoverMoveType
{
    None,
    RollFront,
    RollLeft,
    RollRight,
    RollBack,
    SlideFront,
    SlideLeft,
    SlideRight,
    SlideBack,
}
