/*
 * Listens for consumed boxes from Initialize until Dispose, and spreads their contents over coins,
 * tickets, hero cards and skins. It runs inside the manager's change to the box list, after the
 * box is removed and before the list is saved. The manager logs an exception thrown here and the
 * box stays removed.
 */
namespace Zarvel.Game.Progression;

/// <summary>Pays what a consumed box holds.</summary>
public sealed class LootBoxRewardsProvider(
    LootBoxManager lootBoxManager,
    UserDataService userData,
    LocalTicketProvider tickets,
    TicketController ticketController,
    HeroUpgradeSystem heroes,
    HeroSkinsManager skins) : IInitialize, IDisposable
{
    public void Initialize() => lootBoxManager.OnLootBoxConsumed += OnLootBoxConsumed;

    public void Dispose() => lootBoxManager.OnLootBoxConsumed -= OnLootBoxConsumed;

    void OnLootBoxConsumed(LootBox lootBox, bool rewardedAdWatched)
    {
        ConsumeRewards(lootBox.Rewards);
        // The advert's rewards come in addition to the normal ones, through the same steps.
        if (rewardedAdWatched)
            ConsumeRewards(lootBox.AdRewards);
    }

    void ConsumeRewards(LootBoxRewardsContainer rewards)
    {
        if (rewards.Coins > 0)
            userData.EarnCoins(rewards.Coins);
        if (rewards.TournamentTickets > 0)
        {
            tickets.AddTicket(
                new LeagueEliminationsTicket { TicketType = TicketType.LeagueEliminations, Count = rewards.TournamentTickets });
            ticketController.UpdateTickets();
        }

        foreach (var cards in rewards.HeroLoot)
            heroes.AddCards(cards.Amount, cards.HeroId);
        foreach (var skin in rewards.SkinLoot)
            skin.PayOut(skins);
    }
}
