/*
 * Sets the seconds on the timer's label and shows the notice near the end of a round.
 */
namespace Zarvel.Game.Hud;

/// <summary>Counts the last seconds of a round that another will follow.</summary>
public sealed class UIBreakStartsMessege : BusComponent
{
    const float WarningSeconds = 5;

    public required Label _timer;
    public required Widget _breakStartsInMessege;

    /// <summary>
    /// Rounded up, so 4.2 seconds left read as 5.
    /// </summary>
    [Subscribe]
    public void OnRoundTimerUpdatedEvent(RoundTimerUpdatedEvent e) => _timer.Set(Maths.CeilToInt(e.TimeLeft) % 60);

    [Subscribe]
    public void OnBreakTimeUpdatedEvent(RoundTimerUpdatedEvent e)
    {
        // The last round and overtime have no break to announce. At 0 or below neither branch
        // runs, and the notice stays as it was.
        if (e.IsOverTimer || e.CurrentRound >= e.MaxRoundCount || e.TimeLeft > WarningSeconds)
            HideMessege();
        else if (e.TimeLeft > 0)
            ShowMessege();
    }

    public void ShowMessege() => _breakStartsInMessege.Active = true;

    public void HideMessege() => _breakStartsInMessege.Active = false;
}
