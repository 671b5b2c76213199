namespace Zarvel.Game.Input;

/// <summary>Marks a part of the interface through which touches reach the aiming panel beneath.</summary>
public sealed class InputTouchPassThrough : Component;
