namespace Zarvel.Game.Menus;

/// <summary>Pays what an advert was watched for.</summary>
public interface IRewardProvider
{
    void ClaimAdditionTickets();
}

/// <summary>Pays into the tickets on this device.</summary>
public sealed class LocalRewardProvider(LocalTicketProvider ticketProvider, TicketSettings settings) : IRewardProvider
{
    public void ClaimAdditionTickets() => ticketProvider.AddTicket(new LeagueEliminationsTicket { Count = settings.AdditionTicketsForAd });
}
