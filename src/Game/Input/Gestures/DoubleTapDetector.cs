namespace Zarvel.Game.Input;

/// <summary>Detects a second touch that comes soon after the first one went down.</summary>
public sealed class DoubleTapDetector(SceneObject? touchArea) : TapDetector(touchArea, useRaycastFirst: true)
{
    public event Action<Finger>? OnDoubleTap;

    public override void Destroy()
    {
        base.Destroy();
        OnDoubleTap = null;
    }

    protected override void OnFingerDown(Finger finger)
    {
        if (!InTime || !IsOnArea(finger))
        {
            base.OnFingerDown(finger);
            return;
        }

        OnDoubleTap?.Invoke(finger);
        ClearFinger();
    }

    protected override void OnFingerUp(Finger finger)
    {
        if (finger == Watched && !InTime)
            ClearFinger();
    }
}
