namespace Zarvel.Engine;

/// <summary>An app's own time, which moves only when the app is stepped.</summary>
sealed class Clock
{
    public const float FixedStep = 0.02f;

    float _frameDelta;
    double _fixedNow;

    public float Scale { get; set; } = 1;

    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public double Now { get; private set; }

    public double RealNow { get; private set; }

    public int Frame { get; private set; }

    public void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        RealNow += seconds;
        Delta = _frameDelta = seconds * Scale;
        Now += Delta;
    }

    /// <summary>Whether another fixed step is due. During one, <see cref="Delta"/> is its length.</summary>
    public bool NextFixedStep()
    {
        var due = _fixedNow + FixedStep <= Now;
        if (due)
            _fixedNow += FixedStep;
        Delta = due ? FixedStep : _frameDelta;
        return due;
    }
}
