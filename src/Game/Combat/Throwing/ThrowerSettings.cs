namespace Zarvel.Game.Combat;

/// <summary>The tuning of throws and of aiming them.</summary>
public sealed record ThrowerSettings : AimTuning
{
    /// <summary>The angles, distances and start point of one way to throw.</summary>
    public sealed record ThrowSettingsItem
    {
        public float MinAngle { get; init; } = 10;
        public float MaxAngle { get; init; } = 45;
        public float MinDistance { get; init; }
        public float MaxDistance { get; init; } = 40;
        public float OffsetFromCameraY { get; init; }

        public Vector3 CalculateStartPosition(Vector3 cameraPosition, Vector3 forward, float leanXOffset) =>
            cameraPosition + Vector3.Cross(Vector3.Up, forward) * leanXOffset + new Vector3(0, OffsetFromCameraY, 0);
    }

    public float DefaultThrowOffsetX { get; init; } = 0.25f;
    public float LeanThrowOffsetX { get; init; } = 1.5f;
    public Vector3 GrenadeGravity { get; init; } = new(0, -10, 0);

    /// <summary>The share of the range of angles that a throw may use at a share of its range of distances.</summary>
    public Curve MaxAngleOverDistance { get; init; } = Curve.Constant(1);

    public ThrowSettingsItem Low { get; init; } = new();
    public ThrowSettingsItem High { get; init; } = new();
    public ThrowSettingsItem HighBehindCover { get; init; } = new();

    [GoogleSheet] public float SwipeDistanceForMaxStrengthInch { get; init; } = 1;
    [GoogleSheet] public float SwipeTimeForMaxHeight { get; init; } = 1;
    [GoogleSheet] public float DragDistanceToStartThrowingInch { get; init; } = 0.1f;
    public float ClassicNavigationVelocity { get; init; } = 15;
    public Curve AccelerationCurveY { get; init; } = Curve.Constant(0);
    [GoogleSheet] public XMultiplierOverDistanceCurveType XMultiplierOverDistanceCurveType { get; init; }

    protected override WeaponSettingsSO.WeaponType SettingsKey => WeaponSettingsSO.WeaponType.Grenades;

    public ThrowSettingsItem Get(ThrowType throwType)
    {
        if (!Enum.IsDefined(throwType))
            Log.Error($"Missing settings for {throwType}");

        return throwType switch
        {
            ThrowType.Low => Low,
            ThrowType.HighBehindCover => HighBehindCover,
            _ => High,
        };
    }

    /// <summary>The flight of a throw from an aim. Throw and preview both ask here, so they cannot disagree.</summary>
    public Trajectory GetTrajectory(SceneObject aim, in ThrowInfo info) => new(
        Get(info.ThrowType).CalculateStartPosition(aim.Position, aim.Forward, info.ThrowXOffset),
        CalculateThrowVelocity(aim.Forward, info.VelocityMagnitude, info.Angle),
        info.Gravity);

    /// <summary>The aim's direction turned upwards by the angle in degrees, at the given speed.</summary>
    public static Vector3 CalculateThrowVelocity(Vector3 forward, float velocityMagnitude, float angle)
    {
        var left = Vector3.Cross(forward, Vector3.Up);
        if (left == Vector3.Zero)
            return forward * velocityMagnitude;

        var upwards = Quaternion.CreateFromAxisAngle(Vector3.Normalize(left), float.DegreesToRadians(angle));
        return Vector3.Transform(forward, upwards) * velocityMagnitude;
    }
}
