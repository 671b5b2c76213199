namespace Zarvel.Game.Player;

/// <summary>Turns the spectator's pivot by the look drag. One drag upwards raises it and tilts it down together.</summary>
public sealed class SpectatorCameraController : SteeredComponent, ILateStep
{
    /// <summary>A little above the heads, where a followed player is in view.</summary>
    public const float StartPosition = 0.3f;

    float _normalizedPosition = StartPosition;

    public required SceneObject Container { get; init; }
    public float AnglePerInch { get; init; } = 180;
    public float CameraNormalizedMovePerInch { get; init; } = 0.3f;

    /// <summary>The pivot's height at its highest.</summary>
    public required float MaxYLocalPosition { get; init; }

    /// <summary>Its pitch there.</summary>
    public required float MaxXLocalRotation { get; init; }

    [Subscribe]
    public void OnLook(LookEvent e)
    {
        Container.LocalAngles += Vector3.Up * (ScreenUtils.PixelsToInches(e.PositionDelta.X) * AnglePerInch);
        var inches = ScreenUtils.PixelsToInches(e.PositionDelta.Y);
        _normalizedPosition = Maths.Clamp01(_normalizedPosition + inches * CameraNormalizedMovePerInch);
    }

    public void SetNoramlizedPosition(float value) => _normalizedPosition = MathF.Max(0, value);

    // Other players' spectators are enabled on this peer too; they must not take its cameras.
    protected override void OnEnabled()
    {
        if (SteeredHere)
            TakeCameras();
    }

    protected override void OnSteeringStarted() => TakeCameras();

    void ILateStep.LateStep()
    {
        if (!SteeredHere)
            return;
        var share = Maths.Clamp01(_normalizedPosition);
        Container.LocalPosition = Vector3.Up * (share * MaxYLocalPosition);
        Container.LocalAngles = Container.LocalAngles with { X = share * MaxXLocalRotation };
    }

    void TakeCameras()
    {
        Post(new SetCamerasTargetEvent(Container, Container));
        Post(new SetSpectatorCameraTypeEvent(SpectatorCameraType.Fpp));
    }
}
