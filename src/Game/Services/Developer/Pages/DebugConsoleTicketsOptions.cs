/*
 * Gives and takes league elimination tickets in ones or tens. Tickets are added through the local
 * provider but used through the controller, and both ways end in Announce.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page that gives and takes tournament tickets.</summary>
public sealed class DebugConsoleTicketsOptions : DebugConsolePage
{
    const string Tickets = "Tickets";

    [Inject] TicketController _ticketController = null!;
    [Inject] LocalTicketProvider _ticketProvider = null!;

    [Category(Tickets)] public void Add1Ticket() => Add(1);
    [Category(Tickets)] public void Add10Tickets() => Add(10);
    [Category(Tickets)] public void DebugData() => _ticketController.DebugData();
    [Category(Tickets)] public void Use1Tickets() => Use(1);
    [Category(Tickets)] public void Use10Tickets() => Use(10);

    void Add(int count)
    {
        _ticketProvider.AddTicket(new LeagueEliminationsTicket { Count = count });
        Announce();
    }

    void Use(int count)
    {
        // The count is passed on unchecked, so the controller decides what happens when fewer
        // tickets are held.
        _ticketController.UseTicket(new LeagueEliminationsTicket { Count = count });
        Announce();
    }

    void Announce()
    {
        // The controller updates its tickets before the log is written, so that the log follows
        // the change.
        _ticketController.UpdateTickets();
        DebugData();
    }
}
