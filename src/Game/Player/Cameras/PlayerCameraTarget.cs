namespace Zarvel.Game.Player;

/// <summary>Marks what cameras follow: one sits below the fighter's camera pivot, one in each model's first-person container.</summary>
public sealed class PlayerCameraTarget : Component;
