/*
 * Gathers the stances, cover poses and clips for one set of names when it is constructed, so that
 * posing a frame needs no lookup by name. Some come straight from the library under a name from
 * the override or a fixed one. Others are put together here from two or more poses, so that a body
 * drawn once suits different weapons. FighterStance mixes the poses, and FighterActions chooses
 * among the clips.
 */
namespace Zarvel.Content;

/// <summary>The poses and clips that one <see cref="FighterAnimations"/> mixes, looked up once.</summary>
sealed class FighterPoses(PoseLibrary library, AnimatorOverride names)
{
    public readonly BodyPose Stand = library.Pose(names.Stand);
    public readonly BodyPose Sprint = library.Pose(names.Sprint);
    public readonly BodyPose Aim = library.Pose(names.Aim);
    public readonly BodyPose Crouch = library.Pose(names.Crouch);
    public readonly BodyPose CrouchAim = library.Pose(names.CrouchAim);
    public readonly BodyPose Shield = library.Pose(names.Shield);
    public readonly BodyPose Hold = library.Pose(names.Hold);
    public readonly BodyPose LowHold = library.Pose(names.LowHold);
    /// <summary>
    /// The hands are those of Crouch, so they keep their hold while FighterStance mixes this in
    /// with growing speed.
    /// </summary>
    public readonly BodyPose CrouchMove = WithHandsOf(library.Pose("CrouchMove"), library.Pose(names.Crouch));
    public readonly BodyPose BlindOver = library.Pose("BlindOver");
    public readonly BodyPose BlindLeft = library.Pose("BlindL");
    public readonly BodyPose BlindRight = library.Pose("BlindR");
    public readonly BodyPose CoverStand = InCover(library, "CoverStand", names);
    public readonly BodyPose PeekLeft = InCover(library, "PeekL", names);
    public readonly BodyPose PeekRight = InCover(library, "PeekR", names);
    public readonly BodyPose LeanLeft = Leaning(library, "LeanL", names);
    public readonly BodyPose LeanRight = Leaning(library, "LeanR", names);

    public readonly PoseClip Throw = library.Clip(names.Throw);
    public readonly PoseClip LowThrow = library.Clip(names.LowThrow);
    /// <summary>
    /// FighterActions takes an upper body clip with events for a throw and lets it play out, so
    /// events in Reload would keep it from being stopped early.
    /// </summary>
    public readonly PoseClip Reload = library.Clip("Reload");
    public readonly PoseClip Swap = library.Clip("Swap");

    /// <summary>Each of these three: forwards, backwards, left, right.</summary>
    public readonly PoseClip[] Rolls = FourWays(library, "Roll"), Slides = FourWays(library, "Slide"), Dodges = FourWays(library, "Dodge");

    /// <summary>
    /// FighterActions picks by index, 0 to 3, so the order of the letters matters: "Roll" gives
    /// RollF, RollB, RollL and RollR.
    /// </summary>
    static PoseClip[] FourWays(PoseLibrary library, string move) => [.. "FBLR".Select(way => library.Clip(move + way))];

    /// <summary>
    /// Only BothHands comes from the weapon's standing pose; the grip stays as the cover pose has
    /// it.
    /// </summary>
    static BodyPose InCover(PoseLibrary library, string pose, AnimatorOverride names) =>
        library.Pose(pose) with { BothHands = library.Pose(names.Stand).BothHands };

    static BodyPose WithHandsOf(BodyPose body, in BodyPose hands) =>
        body with { Grip = hands.Grip, GripTurn = hands.GripTurn, FreeHand = hands.FreeHand, BothHands = hands.BothHands };

    /// <summary>The leaning poses are drawn with a rifle; a pistol is held out further by as much as in plain aiming.</summary>
    static BodyPose Leaning(PoseLibrary library, string lean, AnimatorOverride names)
    {
        var pose = library.Pose(lean);
        // If the named aim had its grip at 0.5 and AimRifle at 0.3, the lean would reach 0.6 * 0.2
        // = 0.12 further. With AimRifle itself as the aim, nothing is added.
        pose.Grip.Z += 0.6f * (library.Pose(names.Aim).Grip.Z - library.Pose("AimRifle").Grip.Z);
        return pose;
    }
}
