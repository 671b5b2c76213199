namespace Zarvel.Game.Input;

/// <summary>Detects a quick move in a compass direction (0 is up, 90 right). Its owner feeds it with fingers.</summary>
public sealed class SwipesDetector(Action onSwipe, float angle, bool detectOnFingerUp)
{
    readonly Queue<(float Pixels, float Time)> _moves = [];
    Finger? _finger;
    float _distanceInch;

    public void OnFingerDown(Finger finger) => _finger = finger;

    /// <summary>A swipe is so many inches within the arc during the last seconds; a move the opposite way starts it anew.</summary>
    public void OnFingerUpdate(Finger finger, float arc, float time, float distanceInch, float? newAngle = null)
    {
        _distanceInch = distanceInch;
        if (finger != _finger)
            return;

        angle = newAngle ?? angle;
        if (Utilities.VectorAngleInArc(finger.Delta, angle, arc))
            _moves.Enqueue((finger.Delta.Length(), Time.Now));
        else if (Utilities.VectorAngleInArc(finger.Delta, angle + 180, arc))
            _moves.Clear();

        while (_moves.TryPeek(out var oldest) && Time.Now - oldest.Time > time)
            _moves.Dequeue();
        if (!detectOnFingerUp)
            Detect();
    }

    public void OnFingerUp(Finger finger)
    {
        if (finger != _finger)
            return;

        if (detectOnFingerUp)
            Detect();
        _finger = null;
    }

    void Detect()
    {
        float pixels = 0;
        foreach (var move in _moves)
            pixels += move.Pixels;
        if (_distanceInch <= 0 || pixels < ScreenUtils.InchesToPixels(_distanceInch))
            return;

        onSwipe();
        _moves.Clear();
    }
}
