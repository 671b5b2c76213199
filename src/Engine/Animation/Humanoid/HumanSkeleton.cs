namespace Zarvel.Engine;

/// <summary>The bones of a <see cref="HumanSkeleton"/>, in the order of its matrices.</summary>
public enum HumanBone
{
    Hips,
    Spine,
    Chest,
    Neck,
    Head,
    UpperArmL,
    ForearmL,
    HandL,
    UpperArmR,
    ForearmR,
    HandR,
    ThighL,
    ShinL,
    FootL,
    ThighR,
    ShinR,
    FootR,

    /// <summary>What the right hand holds. It has no parent: the hands follow it.</summary>
    Grip,
}

/// <summary>A human figure of one build. At rest its arms and legs hang straight down. Lengths are before <see cref="Scale"/>.</summary>
public sealed class HumanSkeleton(float halfShoulders, float halfHips, float scale)
    : Skeleton(Enum.GetNames<HumanBone>(), RestOf(halfShoulders, halfHips, scale))
{
    public const float UpperArm = 0.28f;
    public const float Forearm = 0.25f;
    public const float Thigh = 0.42f;
    public const float Shin = 0.40f;

    /// <summary>The build that poses are written for.</summary>
    public const float PlainHalfShoulders = 0.185f;

    public static readonly Vector3 SpineOffset = new(0, 0.08f, 0);
    public static readonly Vector3 ChestOffset = new(0, 0.15f, 0);
    public static readonly Vector3 NeckOffset = new(0, 0.25f, -0.01f);
    public static readonly Vector3 HeadOffset = new(0, 0.06f, 0.01f);

    public float HalfShoulders => halfShoulders;

    public float HalfHips => halfHips;

    public float Scale => scale;

    /// <summary>From the chest; <paramref name="side"/> is -1 for the left, 1 for the right.</summary>
    public Vector3 ShoulderOffset(float side) => ShoulderOffset(side, halfShoulders);

    /// <summary>From the hips.</summary>
    public Vector3 HipOffset(float side) => HipOffset(side, halfHips);

    static Vector3 ShoulderOffset(float side, float halfShoulders) => new(side * halfShoulders, 0.22f, -0.01f);

    static Vector3 HipOffset(float side, float halfHips) => new(side * halfHips, -0.05f, 0);

    static Vector3[] RestOf(float halfShoulders, float halfHips, float scale)
    {
        var hips = new Vector3(0, 0.95f, 0);
        var spine = hips + SpineOffset;
        var chest = spine + ChestOffset;
        var neck = chest + NeckOffset;
        Vector3[] rest =
        [
            hips, spine, chest, neck, neck + HeadOffset,
            .. Limb(chest + ShoulderOffset(-1, halfShoulders), UpperArm, Forearm),
            .. Limb(chest + ShoulderOffset(1, halfShoulders), UpperArm, Forearm),
            .. Limb(hips + HipOffset(-1, halfHips), Thigh, Shin),
            .. Limb(hips + HipOffset(1, halfHips), Thigh, Shin),
            Vector3.Zero,
        ];
        return Array.ConvertAll(rest, position => position * scale);

        static Vector3[] Limb(Vector3 root, float upper, float lower) =>
            [root, root - (Vector3.UnitY * upper), root - (Vector3.UnitY * (upper + lower))];
    }
}
