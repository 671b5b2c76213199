namespace Zarvel.Game.Player;

/// <summary>How fighters turn and change weapons, and how the first-person camera tilts. Tilts are degrees.</summary>
public sealed record PlayerAnimationSettingsSO
{
    /// <summary>The crosshair's share of the screen's height at which the view is tilted fully upwards.</summary>
    public float CrosshairPositionYMax { get; init; } = 0.545f;
    public float CrosshairPositionYMin { get; init; } = 0.19f;
    public float AimVerticalCameraTiltTop { get; init; } = -15;
    public float AimVerticalCameraTiltBottom { get; init; } = 15;

    public float MoveCameraTilt1 { get; init; } = 5;
    public float MoveSpeedForCameraTilt1 { get; init; }
    public float MoveCameraTilt2 { get; init; } = 15;
    public float MoveSpeedForCameraTilt2 { get; init; } = 3;
    public float CameraTiltLerpSpeed { get; init; } = 10;
    public float RunTimeForCameraTilt { get; init; } = 0.5f;

    /// <summary>The field of view at which the aim tilts are as set here.</summary>
    public float DefaultCameraFov { get; init; } = 80;

    public float ChangeWeaponStep1Duration { get; init; } = 0.25f;
    public float ChangeWeaponStep2Duration { get; init; } = 0.25f;
    public Curve LeanOutCurve { get; init; } = Curve.Empty;

    /// <summary>Names of <see cref="AnimatorControllers"/>, for weapons that bring none.</summary>
    public string? DefaultFppAnimatorController { get; init; }
    public string? DefaultTppAnimatorController { get; init; }

    /// <summary>The character turns towards where he runs only within this angle of where he looks.</summary>
    public float ChangeRunDirectionMaxAngle { get; init; } = 70;

    // Kept in the asset for its designers; the game goes by none of these.
    public string MovementXKey { get; init; } = "MoveX";
    public string MovementZKey { get; init; } = "MoveZ";
    public float MoveBlendSpeed { get; init; } = 3;
    public float AimVerticalCenter { get; init; } = 0.38f;
    public float SecondaryFireModeTapAnimationDelay { get; init; } = 0.1f;

    /// <summary>The tilt for an aim at <paramref name="aimHeight"/>, with the crosshair resting at <paramref name="restHeight"/>.</summary>
    public float AimTilt(float restHeight, float aimHeight, float fieldOfView)
    {
        var tilt = restHeight < aimHeight
            ? Maths.InverseLerp(restHeight, CrosshairPositionYMax, aimHeight) * AimVerticalCameraTiltTop
            : Maths.InverseLerp(restHeight, CrosshairPositionYMin, aimHeight) * AimVerticalCameraTiltBottom;
        return tilt * fieldOfView / DefaultCameraFov;
    }

    public float MoveTilt(float speed, float runningSeconds)
    {
        if (runningSeconds < RunTimeForCameraTilt)
            return 0;
        return speed >= MoveSpeedForCameraTilt2 ? MoveCameraTilt2 : speed >= MoveSpeedForCameraTilt1 ? MoveCameraTilt1 : 0;
    }
}
