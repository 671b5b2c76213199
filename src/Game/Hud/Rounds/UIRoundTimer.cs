/*
 * Serves as one of three clocks, chosen by _type: round events feed the round and break clocks,
 * game events the game clock. Overtime changes only the label's colour, not what it counts.
 */
namespace Zarvel.Game.Hud;

/// <summary>The round's or the game's clock, rounded up to whole seconds.</summary>
public sealed class UIRoundTimer : BusComponent
{
    public required Label _timer;
    public Colour _overTimeColor = Colour.Red;
    public TimerType _type;
    Colour _defaultColor;

    public enum TimerType
    {
        RoundTimer,
        GameTimer,

        /// <summary>The round's clock as plain seconds.</summary>
        BreakTimer,
    }

    [Subscribe]
    public void OnRoundTimerUpdated(RoundTimerUpdatedEvent e)
    {
        if (_type == TimerType.RoundTimer)
            ShowClock(e.TimeLeft);
        else if (_type == TimerType.BreakTimer)
            _timer.Set(WholeSeconds(e.TimeLeft));
    }

    [Subscribe]
    public void OnGameTimerUpdated(GameTimerUpdatedEvent e)
    {
        if (_type == TimerType.GameTimer)
            ShowClock(e.GameTime);
    }

    // The last tick of a round that runs out is never sent.
    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        // A game clock is set to zero only when overtime comes next, and a break clock is left as
        // it is.
        var ranOut = _type == TimerType.RoundTimer || (_type == TimerType.GameTimer && e.NextRoundIsOvertime);
        if (ranOut && e.RoundEndReason == RoundEndReason.TimeEnd)
            ShowClock(0);
    }

    [Subscribe]
    public void OnOverTimeUpdated(OverTimeUpdatedEvent e) => _timer.Colour = e.OverTimeStatus ? _overTimeColor : _defaultColor;

    protected override void OnCreated()
    {
        // Has to be read before overtime recolours the label, or the overtime colour would be
        // restored as the normal one.
        _defaultColor = _timer.Colour;
        base.OnCreated();
    }

    /// <summary>
    /// Rounding up keeps 1 on show until the time is really out: 0.2 gives 1, 0 gives 0, and -0.5
    /// is held at 0.
    /// </summary>
    static int WholeSeconds(float time) => Math.Max(Maths.CeilToInt(time), 0);

    /// <summary>
    /// For example, 75.2 becomes 76 seconds and is shown as 1:16.
    /// </summary>
    void ShowClock(float time) => _timer.Set($"{TimeSpan.FromSeconds(WholeSeconds(time)):m\\:ss}");
}
