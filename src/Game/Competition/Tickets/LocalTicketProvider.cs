/*
 * Adds to and spends the balance of league tickets in TicketDataProvider, and tells listeners to
 * read it again. Changes go through Modify, and OnChange is raised both by the provider's own
 * event and after each add or spend, so one operation may raise it more than once. Only
 * LeagueEliminationsTicket is handled; a ticket of another class changes no balance.
 */
namespace Zarvel.Game.Competition;

/// <summary>Where the player's tickets are kept and spent.</summary>
public interface ITicketProvider
{
    event Action? OnChange;

    TicketData GetTickets();

    /// <summary>False, with nothing spent, when the player holds too few.</summary>
    bool UseTicket(TournamentTicket? ticket);
}

/// <summary>The tickets on this device.</summary>
public sealed class LocalTicketProvider(TicketDataProvider ticketDataProvider) : ITicketProvider, IInitialize, IDisposable
{
    public event Action? OnChange;

    public void Initialize() => ticketDataProvider.OnChanged += Notify;

    public void Dispose() => ticketDataProvider.OnChanged -= Notify;

    public TicketData GetTickets() => ticketDataProvider.TicketData;

    public void AddTicket(TournamentTicket ticket)
    {
        Log.Info($"<color=yellow>LocalTicketProvider-> AddTicket {ticket.Count} </color>");
        ticketDataProvider.Modify(data =>
        {
            // A missing balance is created here, while Spend refuses it.
            if (ticket is LeagueEliminationsTicket)
                (data.EliminationsTickets ??= new()).Count += ticket.Count;
        });
        Notify();
    }

    public bool UseTicket(TournamentTicket? ticket)
    {
        var spent = false;
        // The result leaves the callback through spent, which is read once Modify has returned. A
        // null or other ticket fails the type test and gives false.
        ticketDataProvider.Modify(data => spent = ticket is LeagueEliminationsTicket && Spend(data.EliminationsTickets, ticket.Count));
        Notify();
        return spent;
    }

    static bool Spend(LeagueEliminationsTicket? held, int price)
    {
        if (held is null)
        {
            Log.Error("LocalTicketProvider -> Cannot use tickets. No tickets avaialable");
            return false;
        }

        if (held.Count < price)
        {
            Log.Error("<color=yellow>LocalTicketProvider -> Cannot use tickets."
                + $"You want to use more tickets {price} then there are avaialble {held.Count}</color>");
            return false;
        }

        held.Count -= price;
        Log.Info($"<color=yellow>LocalTicketProvider -> Spend {price} Tickets </color>");
        return true;
    }

    void Notify() => OnChange?.Invoke();
}
