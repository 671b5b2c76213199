namespace Zarvel.Game.Input;

/// <summary>Marks the part of the screen on which a thumb runs and flicks.</summary>
public sealed class SwipeMovementPanel : Component;
