namespace Zarvel.Engine;

/// <summary>Picks what others must hear of an object that is driven here: all of a move, and now and then where it rests.</summary>
sealed class OutgoingPoses
{
    /// <summary>States can be lost, so the last one of a move is repeated.</summary>
    const int RepeatsAfterStop = 10;

    const double SecondsBetweenRestStates = 1;

    PoseState _last;
    double _sentAt;
    int _framesAtRest;

    /// <summary>The state to send in this frame, if any.</summary>
    public PoseState? Pick(PoseState state)
    {
        var moved = state.Position != _last.Position || state.Angles != _last.Angles || state.Teleports != _last.Teleports;
        _framesAtRest = moved ? 0 : _framesAtRest + 1;
        var rests = _framesAtRest > RepeatsAfterStop;
        _last = state with { MovingFor = rests ? 0 : Math.Min(_last.MovingFor + 1, PoseState.LongMove) };
        if (rests && Time.RealNow - _sentAt < SecondsBetweenRestStates)
            return null;

        _sentAt = Time.RealNow;
        return _last;
    }
}
