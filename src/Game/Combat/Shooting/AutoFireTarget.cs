namespace Zarvel.Game.Combat;

/// <summary>Marks a collider that counts as an enemy under the crosshair, though no shot can hit it.</summary>
public sealed class AutoFireTarget : Component;
