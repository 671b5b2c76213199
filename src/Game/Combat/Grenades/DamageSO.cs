namespace Zarvel.Game.Combat;

/// <summary>What a blast does to each part of a body, and what shelters from it.</summary>
public sealed record DamageSO
{
    public enum DamageSourceType
    {
        Bullet,
        Grenade,
    }

    /// <summary>The share of the damage that is left at a share of the blast's radius.</summary>
    public Curve DamageMultiplierOverRadius { get; init; } = Curve.Constant(1);

    public required float HeadGrenade { get; init; }
    public required float ChestGrenade { get; init; }
    public required float ArmGrenade { get; init; }
    public required float UpperArmGrenade { get; init; }
    public required float StomachGrenade { get; init; }
    public required float HipsGrenade { get; init; }
    public required float UpperLegGrenade { get; init; }
    public required float CalvesGrenade { get; init; }
    public LayerMask WallCollissionLayerCheck { get; init; }

    public float GetDamage(BodyPart.BodyPartType bodyType, DamageSourceType sourceType) => bodyType switch
    {
        _ when sourceType != DamageSourceType.Grenade => 0,
        BodyPart.BodyPartType.Head => HeadGrenade,
        BodyPart.BodyPartType.Chest => ChestGrenade,
        BodyPart.BodyPartType.Arm => ArmGrenade,
        BodyPart.BodyPartType.UpperArm => UpperArmGrenade,
        BodyPart.BodyPartType.Stomach => StomachGrenade,
        BodyPart.BodyPartType.Hips => HipsGrenade,
        BodyPart.BodyPartType.UpperLeg => UpperLegGrenade,
        BodyPart.BodyPartType.Calves => CalvesGrenade,
        _ => 0,
    };
}
