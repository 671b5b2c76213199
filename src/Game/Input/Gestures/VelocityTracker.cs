namespace Zarvel.Game.Input;

/// <summary>Tells how fast a dragged value moved last, once it has been followed for long enough to be a flick.</summary>
public sealed class VelocityTracker(int minPositionsCount, int maxPositionsCount)
{
    readonly record struct Motion(float Position, float OccurrenceTime);

    readonly List<Motion> _motions = new(maxPositionsCount + 1);

    public void AddMovement(float position, float time)
    {
        _motions.Add(new Motion(position, time));
        if (_motions.Count > maxPositionsCount)
            _motions.RemoveAt(0);
    }

    public float ComputeCurrentVelocity()
    {
        if (_motions.Count < minPositionsCount || _motions is not [.., var before, var newest])
            return 0;

        var seconds = newest.OccurrenceTime - before.OccurrenceTime;
        return seconds > 0 ? (newest.Position - before.Position) / seconds : 0;
    }

    public void Reset() => _motions.Clear();
}
