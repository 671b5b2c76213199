namespace Zarvel.Game.Input;

/// <summary>Detects a short, still touch on an area, or anywhere when there is none.</summary>
public class TapDetector(SceneObject? touchArea, bool useRaycastFirst) : FingerListener
{
    float _fingerDownTime;
    float _fingerMoveDistance;

    public event Action<Finger>? OnFingerTap;

    public float TimeThreshold { get; set; } = 0.1f;
    public float MinFingerDownTime { get; set; }

    /// <summary>The pixels of travel that make a touch a drag.</summary>
    public float DistanceThreshold { get; set; } = 5;

    protected Finger? Watched { get; private set; }

    /// <summary>Whether there is a watched touch, neither too long ago nor too brief.</summary>
    protected bool InTime => Watched != null && Time.Now - _fingerDownTime <= TimeThreshold && Watched.Age >= MinFingerDownTime;

    public override void Destroy()
    {
        base.Destroy();
        OnFingerTap = null;
    }

    protected override void OnFingerDown(Finger finger)
    {
        if (!IsOnArea(finger))
            return;

        Watched = finger;
        _fingerDownTime = Time.Now;
        _fingerMoveDistance = 0;
    }

    protected override void OnFingerUpdate(Finger finger)
    {
        if (finger == Watched && (_fingerMoveDistance += finger.Delta.Length()) >= DistanceThreshold)
            ClearFinger();
    }

    protected override void OnFingerUp(Finger finger)
    {
        if (finger != Watched)
            return;

        if (InTime)
            OnFingerTap?.Invoke(finger);
        ClearFinger();
    }

    protected virtual void ClearFinger() => Watched = null;

    protected bool IsOnArea(Finger finger) => touchArea is null || (useRaycastFirst
        ? TouchUtilities.RaycastFirst(finger.Position, touchArea)
        : TouchUtilities.Raycast(finger.Position, touchArea, GameLayers.UI));
}
