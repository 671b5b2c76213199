/*
 * Shows the balance of TicketController as text, once at the start and again at each OnChange
 * until destroyed.
 */
namespace Zarvel.Game.Competition;

/// <summary>Keeps the player's tickets in a label.</summary>
public sealed class TicketsIndicator : Component
{
    public required Label _ticketsCount;

    [Inject] TicketController _controller = null!;

    protected override void OnStarted()
    {
        _controller.OnChange += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => _controller.OnChange -= Refresh;

    /// <summary>
    /// 3 tickets read 3X, none reads 0.
    /// </summary>
    void Refresh() => _ticketsCount.Text = _controller.Balance is > 0 and var held ? $"{held}X" : "0";
}
