namespace Zarvel.Game.Hud;

/// <summary>The seconds left of a break or warm-up.</summary>
public sealed class UIBreakTimer : BusComponent
{
    public required Label _timer;

    [Subscribe]
    public void OnBreakTimeUpdated(BreakTimeUpdatedEvent e) => _timer.Set($"{e.Time}");
}
