namespace Zarvel.Game.Player;

/// <summary>The way that a movement swipe points on the screen.</summary>
public enum SwipeDirection
{
    Up,
    Down,
    Left,
    Right,
}
