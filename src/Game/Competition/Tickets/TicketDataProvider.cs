namespace Zarvel.Game.Competition;

/// <summary>Keeps the player's tickets on disk.</summary>
public sealed class TicketDataProvider() : SavedRecord<TicketData>(TicketDataKey)
{
    public const string TicketDataKey = "TicketData";

    public TicketData TicketData => Data;
}

/// <summary>The tickets that the player holds.</summary>
public sealed class TicketData
{
    public LeagueEliminationsTicket? EliminationsTickets = new();
}
