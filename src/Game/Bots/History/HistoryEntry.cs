/*
 * Stores both scores and a time in ticks, and derives the result and the DateTime from them.
 */
namespace Zarvel.Game.Bots;

/// <summary>The result of one match.</summary>
public sealed class HistoryEntry
{
    /// <summary>
    /// The clamp keeps the value within what the DateTime constructor accepts without throwing.
    /// </summary>
    public long UtcDateTimeTicks { get; set => field = Math.Clamp(value, 0, DateTime.MaxValue.Ticks); }
    public int Points { get; set; }
    public int OpponentPoints { get; set; }

    /// <summary>
    /// A draw is not a win.
    /// </summary>
    public bool Won => Points > OpponentPoints;

    public DateTime UtcDateTime
    {
        get => new(UtcDateTimeTicks);
        set => UtcDateTimeTicks = value.Ticks;
    }

    public override string ToString() => $"UtcDateTimeTicks: {UtcDateTimeTicks}, Points: {Points}, OpponentPoints: {OpponentPoints}";
}
