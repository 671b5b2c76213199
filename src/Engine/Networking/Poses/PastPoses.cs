namespace Zarvel.Engine;

/// <summary>Where an object was in the last third of a second, and a way to put it there for a moment.</summary>
sealed class PastPoses(SceneObject moved)
{
    const int Capacity = 16;

    /// <summary>Nothing gets this far in a frame: it was put there, and was never in between.</summary>
    const float Jump = 1.5f;

    (double Time, Pose Pose)[] _frames = [];
    int _count;
    int _newest;
    (Vector3 Position, Quaternion Rotation)? _present;

    public void Remember()
    {
        if (_frames.Length == 0)
            _frames = new (double, Pose)[Capacity];
        if (Vector3.Distance(moved.Position, _frames[_newest].Pose.Position) > Jump)
            _count = 0;
        _newest = (_newest + 1) % Capacity;
        _frames[_newest] = (Time.RealNow, moved.Pose);
        _count = Math.Min(_count + 1, Capacity);
    }

    public void PutBack(double seconds)
    {
        if (_count == 0)
            return;

        // Put back twice, it must still find its way to the present.
        _present ??= (moved.LocalPosition, moved.LocalRotation);
        moved.Pose = At(Time.RealNow - seconds);
    }

    public void PutForward()
    {
        if (_present is var (position, rotation))
            moved.SetLocalPose(position, rotation);
        _present = null;
    }

    Pose At(double time)
    {
        var later = _frames[_newest];
        for (var back = 1; back < _count && later.Time > time; back++)
        {
            var earlier = _frames[(_newest - back + Capacity) % Capacity];
            if (earlier.Time <= time)
                return Blend(earlier.Pose, later.Pose, (float)((time - earlier.Time) / (later.Time - earlier.Time)));
            later = earlier;
        }

        return later.Pose;
    }

    static Pose Blend(Pose from, Pose to, float share) =>
        new(Vector3.Lerp(from.Position, to.Position, share), Quaternion.Slerp(from.Rotation, to.Rotation, share));
}
