namespace Zarvel.Game.Combat;

/// <summary>How hard a weapon throws the fighter that it kills.</summary>
public readonly record struct RagdollWeaponForce(float Force, float UpwardsModifier);
