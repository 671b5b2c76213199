namespace Zarvel.Engine;

/// <summary>What the mouse or a finger did, in screen pixels; <paramref name="Target"/> is the frontmost widget under it.</summary>
public readonly record struct PointerEvent(int Finger, Vector2 Position, Vector2 PressPosition, Vector2 Delta, float Wheel, Widget? Target);
