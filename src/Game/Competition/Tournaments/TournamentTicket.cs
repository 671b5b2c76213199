namespace Zarvel.Game.Competition;

/// <summary>A number of tournament tickets of one type.</summary>
public sealed class TournamentTicket
{
    public int TicketType;
    public int Count;
}
