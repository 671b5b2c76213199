namespace Zarvel.Game.Core;

/// <summary>A countdown that never stops and raises nothing at zero.</summary>
public sealed class UICountdownTimer : UICountdownBase, IFrameStep
{
    /// <summary>{0} is all remaining hours, {1} minutes, {2} seconds.</summary>
    public string _format = "{0}:{1}:{2}";

    /// <summary>From two days on, show only the days.</summary>
    public bool _dayFormat;

    public void FrameStep() => Show(Remaining);

    protected override string Format(TimeSpan remaining) => _dayFormat && remaining.Days >= 2
        ? remaining.Days + " days"
        : string.Format(_format, (int)remaining.TotalHours, remaining.Minutes, remaining.Seconds);
}
