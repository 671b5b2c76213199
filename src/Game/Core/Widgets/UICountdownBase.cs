namespace Zarvel.Game.Core;

/// <summary>Shows the time left until a moment in universal time, and writes only when the whole second changes.</summary>
public abstract class UICountdownBase : Component
{
    public required Label _timeText;
    DateTime _countdownEndUtcTime;
    long _totalSeconds = -1;

    /// <summary>Never negative.</summary>
    protected TimeSpan Remaining => TimeSpan.FromTicks(Math.Max((_countdownEndUtcTime - App.Current.UtcNow).Ticks, 0));

    public virtual void SetEndTime(DateTime countdownEndUtcTime)
    {
        _countdownEndUtcTime = countdownEndUtcTime;
        Show(TimeSpan.Zero);
    }

    protected void Show(TimeSpan remaining)
    {
        if ((long)remaining.TotalSeconds == _totalSeconds)
            return;

        _totalSeconds = (long)remaining.TotalSeconds;
        _timeText.Text = Format(remaining);
    }

    protected abstract string Format(TimeSpan remaining);
}
