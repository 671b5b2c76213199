namespace Zarvel.Game.Player;

/// <summary>Marks a third-person camera that shifts while the fighter leans out: upwards if it is a crouch camera, else sideways.</summary>
public sealed class LeanOutCameraOffset : Component;
