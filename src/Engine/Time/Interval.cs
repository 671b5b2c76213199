namespace Zarvel.Engine;

/// <summary>What is due every so many seconds of game time. A frame that is late puts off all that follow.</summary>
public struct Interval(float first)
{
    float? _left = first;

    /// <summary>To be asked once a frame. Without a first wait of its own it begins with a usual one.</summary>
    public bool IsDue(float every)
    {
        _left = (_left ?? every) - Time.Delta;
        if (_left > 0)
            return false;
        _left = every;
        return true;
    }
}
