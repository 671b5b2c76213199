namespace Zarvel.Game.Input;

/// <summary>What the crosshairs of all weapons share. Heights are shares of the aiming panel.</summary>
public sealed record CrosshairSettingsSO
{
    /// <summary>The share of the way back over the seconds after a shot; its last key ends the glide.</summary>
    public Curve CrosshairMovementAnimationCurve { get; init; } = Curve.Constant(1);

    public Colour NotUsingWeaponCrosshairColor { get; init; }
    public float SecondaryCrosshairPositionY { get; init; } = 0.3f;
    public float SecondaryMaxCrosshairYPosition { get; init; } = 0.5f;
    public float SecondaryCrouchMaxCrosshairYPosition { get; init; } = 0.5f;
}
