namespace Zarvel.Game.Core;

/// <summary>A countdown whose format depends on the time left, and that tells when it is over.</summary>
public sealed class UIAdvancedCountdownTimer : UICountdownBase, IFrameStep
{
    public IReadOnlyList<FormatThreshold> _formats = [];
    bool _running;

    public event Action? OnTimerEnd;

    public void FrameStep()
    {
        if (!_running)
            return;

        var remaining = Remaining;
        Show(remaining);
        if (remaining.TotalSeconds >= 1)
            return;

        _running = false;
        OnTimerEnd?.Invoke();
    }

    public override void SetEndTime(DateTime countdownEndUtcTime)
    {
        base.SetEndTime(countdownEndUtcTime);

        // The last second counts as over, or whoever sets the same end again at the end would be told of it again and again.
        _running = Remaining.TotalSeconds >= 1;
    }

    protected override void OnStarted()
    {
        if (_formats.Count > 0)
            return;

        Log.Error("List of formats is empty.", this);
        Enabled = false;
    }

    protected override string Format(TimeSpan remaining)
    {
        var chosen = _formats.Where(format => format.Span < remaining).MaxBy(format => format.Span)
            ?? _formats.MinBy(format => format.Span);
        return string.Format(chosen?.Format ?? "", remaining.Days, (int)remaining.TotalHours, remaining.Minutes, remaining.Seconds);
    }

    /// <summary>The format for more time left than this: {0} is days, {1} all remaining hours, {2} minutes, {3} seconds.</summary>
    public sealed record FormatThreshold(string Format, int Days = 0, int Hours = 0, int Minutes = 0, int Seconds = 0)
    {
        public TimeSpan Span => new(Days, Hours, Minutes, Seconds);
    }
}
