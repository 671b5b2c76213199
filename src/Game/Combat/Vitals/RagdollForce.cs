namespace Zarvel.Game.Combat;

/// <summary>The push of a killing hit: where it struck, which way and how hard.</summary>
public readonly record struct RagdollForce(Vector3 Position, Vector3 Direction, RagdollWeaponForce WeaponForce);
