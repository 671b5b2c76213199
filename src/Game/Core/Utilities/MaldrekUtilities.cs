/*
 * Gathers stateless helpers for movement, cover, weapons, camera effects and settings. The tests
 * on cover moves, stances and fire modes only classify enum values, and one value may pass several
 * of them. FindEmptyPosition depends on the colliders present at the moment of the call, and
 * SetQualityLevel changes a global setting and reports it to analytics.
 */
using FireMode = Zarvel.Game.Combat.WeaponSettingsSO.FireMode;
using Stance = Zarvel.Game.Player.PlayerStance.Stance;

namespace Zarvel.Game.Core;

/// <summary>Small rules of play that several subsystems share.</summary>
public static class MaldrekUtilities
{
    public const float ObstacleMinHeight = 0.9f;
    public const float ObstacleMaxHeightForCrouch = 1.8f;

    /// <summary>
    /// Height is dropped before measuring, so points straight above each other are 0 apart.
    /// </summary>
    public static float ZeroYDistance(Vector3 p1, Vector3 p2) => (p2 - p1).Flat.Length();

    public static Vector3 ZeroYDirection(Vector3 p1, Vector3 p2) => (p2 - p1).Flat.Normalized;

    /// <summary>Degrees by which a direction, laid flat, lies to the right of the way straight into a face.</summary>
    public static float AngleToNormal(Vector3 direction, Vector3 normal) => Vector3.SignedAngle(-normal, direction.Flat, Vector3.Up);

    /// <summary>
    /// Compares by enum order: the rolls must stay together between RollFront and RollBack, and a
    /// member inserted there becomes a roll. IsFullSlide relies on the same for slides.
    /// </summary>
    public static bool IsRoll(this CoverMoveType slide) => slide is >= CoverMoveType.RollFront and <= CoverMoveType.RollBack;

    public static bool IsFullSlide(this CoverMoveType slide) => slide is >= CoverMoveType.SlideFront and <= CoverMoveType.SlideBack;

    public static bool IsSideSlide(this CoverMoveType slide) =>
        slide is CoverMoveType.RollLeft or CoverMoveType.RollRight or CoverMoveType.SlideLeft or CoverMoveType.SlideRight;

    public static bool IsFrontSlide(this CoverMoveType slide) => slide is CoverMoveType.RollFront or CoverMoveType.SlideFront;

    /// <summary>
    /// Stance is a set of flags; any one of the four slide bits is enough.
    /// </summary>
    public static bool IsSliding(this Stance stance) =>
        (stance & (Stance.SlideFront | Stance.SlideBack | Stance.SlideLeft | Stance.SlideRight)) != 0;

    /// <summary>
    /// Gives -1 for left and 1 for right; a stance without the left flag counts as right.
    /// </summary>
    public static int ShoulderDirection(this Stance stance) => (stance & Stance.LeftShoulder) != 0 ? -1 : 1;

    /// <summary>
    /// Only exactly -1 or 1 can pass; 0 or 0.5 gives false whatever corners are free.
    /// </summary>
    public static bool CanLeanOut(float leanOutDirection, bool leftCornerAvailable, bool rightCornerAvailable) =>
        (leanOutDirection == -1 && leftCornerAvailable) || (leanOutDirection == 1 && rightCornerAvailable);

    /// <summary>
    /// Both limits are excluded: 0.9 and 1.8 fail, 1.2 passes.
    /// </summary>
    public static bool IsCrouchingHeight(float obstacleHeight) => obstacleHeight is > ObstacleMinHeight and < ObstacleMaxHeightForCrouch;

    public static bool IsFullAutoFireMode(this FireMode fireMode) =>
        fireMode is FireMode.FullAuto or FireMode.FullAutoWithAutoFire or FireMode.BurstFullAuto;

    /// <summary>
    /// BurstFullAuto passes here and as full auto, while Burst passes here and as static, so
    /// callers can't treat these tests as exclusive.
    /// </summary>
    public static bool IsBurstFireMode(this FireMode fireMode) => fireMode is FireMode.Burst or FireMode.BurstFullAuto;

    public static bool IsStaticFireMode(this FireMode fireMode) => fireMode is FireMode.Static or FireMode.Burst;

    /// <summary>The first free spot along a level line, raised by half a step; the start itself if there is none.</summary>
    public static Vector3 FindEmptyPosition(Vector3 startPosition, Vector3 direction, float length, LayerMask mask, float step)
    {
        var stride = direction.Normalized.Flat * step;
        var probe = startPosition + Vector3.Up * (step / 2);
        Collider first = null!;
        // The end is not probed: a length of 3 with a step of 1 tries 0, 1 and 2. The step must be
        // above zero for the walk to end.
        for (float walked = 0; walked < length; walked += step, probe += stride)
        {
            // Room for one collider is enough, since only an empty result matters.
            if (Physics.Overlap(probe, step / 2, mask, new Span<Collider>(ref first)) == 0)
                return probe;
        }
        return startPosition;
    }

    public static Tween DOFov(this VirtualCamera camera, float endValue, float duration) =>
        Tween.To(() => camera.Fov, value => camera.Fov = value, endValue, duration, camera);

    public static Tween DOMotionBlurIntensity(this MotionBlur motionBlur, float endValue, float duration) =>
        Tween.To(() => motionBlur.Intensity, value => motionBlur.Intensity = value, endValue, duration, motionBlur);

    public static bool IsToggleSetting<T>(T setting) where T : struct, Enum =>
        Utilities.GetAttributeOfType<ToggleSetting>(setting) is not null;

    /// <summary>
    /// A setting without the attribute counts as off; IsToggleSetting tells the two cases apart.
    /// </summary>
    public static bool GetToggleSettingValue<T>(T setting) where T : struct, Enum =>
        Utilities.GetAttributeOfType<ToggleSetting>(setting)?.Value ?? false;

    public static void SetQualityLevel(string level)
    {
        var to = Quality.Names.ToList().IndexOf(level);
        if (to < 0)
        {
            Log.Error($"Quality level {level} not found");
            return;
        }
        // Setting the present level again sends no events.
        if (to == Quality.Level)
            return;

        // Filled before the switch, so that From still holds the old level in the event sent
        // afterwards.
        Dictionary<string, object?> change = new() { ["From"] = Quality.Level, ["To"] = to };
        Log.Info($"Changing quality level from {Quality.Level} to {to}");
        Analytics.Event(AnalyticsEvent.BeforeSetQualityLevel, change);
        Quality.Level = to;
        Analytics.Event(AnalyticsEvent.AfterSetQualityLevel, change);
    }
}
