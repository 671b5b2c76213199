namespace Zarvel.Game.Competition;

/// <summary>The game's front of the tickets: the balance, spending it, and a notice whenever it may have changed.</summary>
public sealed class TicketController(ITicketProvider ticketProvider) : IInitialize, IDisposable
{
    /// <summary>A prompt to read the balance again: one spend raises it several times.</summary>
    public event Action? OnChange;

    public TicketData TicketData => ticketProvider.GetTickets();

    /// <summary>How many tickets for a league's tournament the player holds.</summary>
    public int Balance => TicketData.EliminationsTickets?.Count ?? 0;

    public void Initialize()
    {
        ticketProvider.OnChange += UpdateTickets;
        UpdateTickets();
    }

    public void Dispose() => ticketProvider.OnChange -= UpdateTickets;

    public bool UseTicket(TournamentTicket? ticket)
    {
        var spent = ticketProvider.UseTicket(ticket);
        UpdateTickets();
        return spent;
    }

    public void UpdateTickets() => OnChange?.Invoke();

    public void DebugData() => Log.Info($"<color=yellow>TicketController : Tickets {Balance} </color> ");
}
