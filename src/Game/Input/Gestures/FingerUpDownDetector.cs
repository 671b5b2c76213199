namespace Zarvel.Game.Input;

/// <summary>Detects a finger that lifts from an area and comes down again on the same spot.</summary>
public sealed class FingerUpDownDetector(SceneObject touchArea) : FingerListener
{
    (Vector2 Position, float Time)? _lift;

    public event Action? OnFingerUpDown;

    public bool Enabled { get; set; }
    public float TimeThreshold { get; set; } = 0.1f;
    public float DistanceThreshold { get; set; } = 5;

    public override void Destroy()
    {
        base.Destroy();
        OnFingerUpDown = null;
    }

    protected override void OnFingerUp(Finger finger) =>
        _lift = Enabled && TouchUtilities.RaycastFirst(finger.Position, touchArea) ? (finger.Position, Time.Now) : null;

    protected override void OnFingerDown(Finger finger)
    {
        if (Enabled && _lift is var (place, time) && Time.Now - time <= TimeThreshold
            && Vector2.Distance(place, finger.Position) <= DistanceThreshold)
        {
            OnFingerUpDown?.Invoke();
        }

        _lift = null;
    }
}
