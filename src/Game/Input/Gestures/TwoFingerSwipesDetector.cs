namespace Zarvel.Game.Input;

/// <summary>Detects two fingers that land together and both swipe the same way. Its owner feeds it with fingers.</summary>
public sealed class TwoFingerSwipesDetector
{
    readonly SwipesDetector _detector1;
    readonly SwipesDetector _detector2;
    readonly Action _onSwipe;
    readonly float _maxTimeBetweenFingersDown;
    readonly float _maxTimeToPerformGesture;
    float _lastFingerDownTime;
    bool _swipe1Done;
    bool _swipe2Done;

    public TwoFingerSwipesDetector(
        Action onSwipe, float angle, float maxTimeBetweenFingersDown, float maxTimeToPerformGestureAfterFingersDown)
    {
        _onSwipe = onSwipe;
        _maxTimeBetweenFingersDown = maxTimeBetweenFingersDown;
        _maxTimeToPerformGesture = maxTimeToPerformGestureAfterFingersDown;
        _detector1 = new SwipesDetector(() => OnSwiped(out _swipe1Done), angle, detectOnFingerUp: false);
        _detector2 = new SwipesDetector(() => OnSwiped(out _swipe2Done), angle, detectOnFingerUp: false);
    }

    public Finger? Finger1 { get; private set; }
    public Finger? Finger2 { get; private set; }

    public void OnFingerDown(Finger finger)
    {
        if (Finger2 != null)
            return;

        if (Finger1 is null)
            _detector1.OnFingerDown(Finger1 = finger);
        else if (Time.Now - _lastFingerDownTime <= _maxTimeBetweenFingersDown)
            _detector2.OnFingerDown(Finger2 = finger);
        else
            Cancel();
        _lastFingerDownTime = Time.Now;
    }

    public void OnFingerUpdate(Finger finger, float arc, float time, float distanceInch)
    {
        if (finger == Finger1 || finger == Finger2)
            (finger == Finger1 ? _detector1 : _detector2).OnFingerUpdate(finger, arc, time, distanceInch);
    }

    public void OnFingerUp(Finger finger)
    {
        if (finger == Finger1 || finger == Finger2)
            Cancel();
    }

    void OnSwiped(out bool done)
    {
        done = true;
        if (Time.Now - _lastFingerDownTime > _maxTimeToPerformGesture)
            Cancel();
        else if (_swipe1Done && _swipe2Done)
            _onSwipe();
    }

    void Cancel()
    {
        Finger1 = Finger2 = null;
        _swipe1Done = _swipe2Done = false;
    }
}
