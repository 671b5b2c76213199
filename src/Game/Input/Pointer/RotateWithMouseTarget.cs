namespace Zarvel.Game.Input;

/// <summary>Marks a model that the mouse may spin.</summary>
public sealed class RotateWithMouseTarget : Component;
