namespace Zarvel.Game.Input;

/// <summary>Detects two fingers that tap together.</summary>
public sealed class TwoFingerTapDetector(Action onFingersTap, Widget canvas) : FingerListener
{
    readonly Dictionary<Finger, float> _downTimes = [];
    float _fingerMoveDistance;
    int _tapsDone;

    public float TimeThreshold { get; set; } = 0.25f;

    /// <summary>The travel of both fingers together, in canvas units, that makes the touch a drag.</summary>
    public float DistanceThreshold { get; set; } = 5;

    protected override void OnFingerDown(Finger finger)
    {
        if (_downTimes.Count < 2)
            _downTimes[finger] = Time.Now;
    }

    protected override void OnFingerUpdate(Finger finger)
    {
        if (_downTimes.ContainsKey(finger) && (_fingerMoveDistance += finger.Delta.Length() / canvas.ScaleFactor) >= DistanceThreshold)
            Reset();
    }

    protected override void OnFingerUp(Finger finger)
    {
        if (!_downTimes.TryGetValue(finger, out var downTime))
            return;

        if (_downTimes.Count < 2 || Time.Now - downTime > TimeThreshold)
        {
            Reset();
        }
        else if (++_tapsDone == 2)
        {
            onFingersTap();
            Reset();
        }
    }

    void Reset()
    {
        _downTimes.Clear();
        _fingerMoveDistance = 0;
        _tapsDone = 0;
    }
}
