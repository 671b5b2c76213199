namespace Zarvel.Game.Input;

/// <summary>Reports the flicks of any finger that go in a compass direction (0 is up, 90 right), wherever they start.</summary>
public sealed class SwipeRecogniser(float requiredAngle, float requiredArc, Action<Finger> onSwipe) : Component
{
    protected override void OnEnabled() => Controls.FingerSwipe += OnFingerSwipe;

    protected override void OnDisabled() => Controls.FingerSwipe -= OnFingerSwipe;

    void OnFingerSwipe(Finger finger)
    {
        if (Utilities.VectorAngleInArc(finger.Position - finger.Start, requiredAngle, requiredArc))
            onSwipe(finger);
    }
}
