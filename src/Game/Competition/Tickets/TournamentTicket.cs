namespace Zarvel.Game.Competition;

/// <summary>The kinds of ticket. Stored as its number, so a new one goes to the end.</summary>
public enum TicketType
{
    None,
    LeagueEliminations,
}

/// <summary>A number of tickets: a balance, a price or a gain.</summary>
public class TournamentTicket
{
    public TicketType TicketType;
    public int Count;
}

/// <summary>Tickets for a league's tournament. The store goes by this class, whatever the type field says.</summary>
public sealed class LeagueEliminationsTicket : TournamentTicket;

/// <summary>Tickets under the name of an offer.</summary>
public sealed class TicketBundle
{
    public string BundleId = "";
    public TournamentTicket? Ticket;
}
