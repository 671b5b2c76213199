namespace Zarvel.Engine;

/// <summary>Plays a remote object's states back a little in the past, as little as the line's losses and jitter allow.</summary>
sealed class PoseTimeline
{
    public const double MinDelay = 0.030;

    const int Capacity = 32;
    const double MaxDelay = 0.250;
    const double DelayMargin = 0.005;
    const double MaxRunAhead = 0.100;

    // Clocks further apart than this belong to another driver, or to one that stood still for a while.
    const double ClockBreak = 0.5;

    readonly record struct Moment(double Time, int Teleports, Pose Pose);

    readonly List<Moment> _moments = [];
    double _offset;
    double _peakNeed;
    double _clock;

    public bool IsEmpty => _moments.Count == 0;

    /// <summary>By how much it is behind the fastest arrivals; the least while nothing moves.</summary>
    public double Late { get; private set; } = MinDelay;

    public bool Moves { get; private set; }

    double Delay => Math.Clamp(_peakNeed + DelayMargin, MinDelay, MaxDelay);

    public void Clear()
    {
        _moments.Clear();
        Late = MinDelay;
        Moves = false;
    }

    /// <summary>False for a state that is no newer than the newest.</summary>
    public bool Add(PoseState state, double now, double interval)
    {
        var expected = now + _offset;
        var ticksOff = (short)(state.Ticks - PoseState.TicksAt(expected));
        var time = (Math.Round(expected * PoseState.TicksPerSecond) + ticksOff) / PoseState.TicksPerSecond;
        var moment = new Moment(time, state.Teleports, new Pose(state.Position, Quaternion.Euler(state.Angles)));
        if (IsEmpty || Math.Abs(time - expected) > ClockBreak)
        {
            _moments.Clear();
            _offset = time - now;
            _peakNeed = interval;
            _clock = time - Delay;
        }
        else if (time <= _moments[^1].Time)
        {
            return false;
        }
        else if (time - _moments[^1].Time > MaxRunAhead && state.Teleports != _moments[^1].Teleports)
        {
            // It rested, so nothing is left to be played before the jump.
            _moments.Clear();
        }
        else
        {
            Learn(moment, state.MovingFor, now, interval);
        }

        _moments.Add(moment);
        if (_moments.Count > Capacity)
            _moments.RemoveRange(0, _moments.Count - Capacity);
        return true;
    }

    /// <summary>
    /// Somebody else puts the object there, and its driver goes on from there. The state tells it to others; none while his clock is unknown.
    /// </summary>
    public PoseState? Jump(Pose to, double now)
    {
        if (IsEmpty)
            return null;

        var moment = new Moment(Math.Max(now + _offset, _moments[^1].Time), (_moments[^1].Teleports + 1) & 15, to);
        _moments.Clear();
        _moments.Add(moment);
        return new PoseState(PoseState.TicksAt(moment.Time), moment.Teleports, 0, to.Position, to.Rotation.Angles);
    }

    public Pose Advance(double now, double seconds)
    {
        _clock += seconds;
        var lag = now + _offset - Delay - _clock;
        _clock += Math.Abs(lag) > MaxDelay ? lag : Math.Clamp(lag, -0.1 * seconds, 0.1 * seconds);

        // States come in a row only while the object moves.
        Moves = _moments is [.., var last, var newest] && Math.Max(newest.Time - last.Time, _clock - newest.Time) < MaxRunAhead;
        Late = Moves ? now + _offset - _clock : MinDelay;

        var next = Math.Min(1, _moments.Count - 1);
        while (next < _moments.Count - 1 && _moments[next].Time < _clock)
            next++;
        return next == 0 ? _moments[0].Pose : Blend(_moments[next - 1], _moments[next]);
    }

    void Learn(Moment moment, int movingFor, double now, double interval)
    {
        // The fastest arrivals tell the clocks' true difference; slow ones only pull at it gently.
        var offset = moment.Time - now;
        _offset += (offset - _offset) * (offset > _offset ? 0.2 : 0.005);

        var newest = _moments[^1];
        if (movingFor < PoseState.LongMove && moment.Time - newest.Time > (movingFor + 1.5) * interval)
        {
            // It rested and sent nothing. Without this it would glide all the way from its last state.
            _moments.Add(newest with { Time = moment.Time - Math.Max(movingFor, 1) * interval });
            return;
        }

        _peakNeed = Math.Max(_peakNeed * 0.98, now + _offset - newest.Time);
    }

    Pose Blend(Moment from, Moment to)
    {
        if (from.Teleports != to.Teleports)
            return _clock < to.Time ? from.Pose : to.Pose;

        var share = (float)((Math.Clamp(_clock, from.Time, to.Time + MaxRunAhead) - from.Time) / (to.Time - from.Time));
        var position = from.Pose.Position + (to.Pose.Position - from.Pose.Position) * share;

        // Running ahead must not leave the world: a server would tell newcomers a place that they refuse.
        return new Pose(
            PoseState.IsInWorld(position) ? position : to.Pose.Position,
            Quaternion.Slerp(from.Pose.Rotation, to.Pose.Rotation, Math.Min(share, 1)));
    }
}
