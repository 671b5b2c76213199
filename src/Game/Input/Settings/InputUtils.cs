namespace Zarvel.Game.Input;

/// <summary>Shapes the moves of a finger, given in pixels a frame.</summary>
public static class InputUtils
{
    const float RestingPixels = 0.01f;

    /// <summary>The move at the speed that the curve gives for the finger's own, both in inches a second.</summary>
    public static float CalculateAcceleratedDelta(float delta, float deltaTime, Curve accelerationCurve)
    {
        if (Math.Abs(delta) < RestingPixels)
            return 0;

        var speed = accelerationCurve.Evaluate(ScreenUtils.PixelsToInches(Math.Abs(delta) / deltaTime));
        return Math.Sign(delta) * ScreenUtils.InchesToPixels(speed) * deltaTime;
    }

    /// <summary>The move with its accelerated part added.</summary>
    public static float Accelerate(float delta, float deltaTime, float accelerationMultiplier, Curve accelerationCurve) =>
        delta + Math.Max(accelerationMultiplier, 0) * CalculateAcceleratedDelta(delta, deltaTime, accelerationCurve);

    /// <summary>A blend from the move to its accelerated form.</summary>
    public static float PureAccelerate(float delta, float deltaTime, float accelerationMultiplier, Curve accelerationCurve) =>
        float.Lerp(delta, CalculateAcceleratedDelta(delta, deltaTime, accelerationCurve), Math.Clamp(accelerationMultiplier, 0, 1));

    public static float ApplyDistanceModifier(float delta, float totalDistanceTraveled, Curve curve) =>
        delta * curve.Evaluate(ScreenUtils.PixelsToInches(totalDistanceTraveled));

    /// <summary>The curve at the degrees by which the move strays from the vertical.</summary>
    public static float FindYAngleMultiplierForAngle(Vector2 screenDelta, Curve activationMultiplierByAngle)
    {
        var angle = screenDelta.Length() < 1e-5f ? 0 : MathF.Atan2(Math.Abs(screenDelta.X), Math.Abs(screenDelta.Y));
        return activationMultiplierByAngle.Evaluate(float.RadiansToDegrees(angle));
    }
}
