/*
 * Listens from Initialize to Dispose for the prize that TournamentEndDataProvider.Consume hands
 * over, and gives each kind of reward to the service that keeps it. Fame takes its own way through
 * AddFame, which also saves and announces it.
 */
namespace Zarvel.Game.Competition;

/// <summary>Pays a tournament's prize once its result has been shown.</summary>
public sealed class TournamentRewardsProvider(
    LootBoxManager lootBoxManager,
    UserDataService userDataService,
    HeroSkinsManager heroSkinsManager,
    LocalDataStatisticsUpdater localDataStatistics,
    UserRepresentation userRepresentation,
    TournamentEndDataProvider tournamentEndDataProvider) : IInitialize, IDisposable
{
    public void Initialize() => tournamentEndDataProvider.OnTournamentRewardConsumed += AddRewards;

    public void Dispose() => tournamentEndDataProvider.OnTournamentRewardConsumed -= AddRewards;

    void AddRewards(TournamentPrize? prize)
    {
        // Consume raises the event for a result without a prize too, so null is an ordinary case
        // here.
        if (prize is null)
            return;

        if (prize.LootBox is { } box)
            lootBoxManager.AddLootBox(box.LootBoxData);
        if (prize.Coins > 0)
            userDataService.EarnCoins(prize.Coins);
        if (prize.Fame > 0)
            AddFame(prize.Fame);

        foreach (var skin in prize.Skins)
            skin.PayOut(heroSkinsManager);
    }

    void AddFame(int fame)
    {
        localDataStatistics.UpdateStats(userRepresentation.User.Id!, new Stats { Fame = fame }, combineExisitng: true);
        localDataStatistics.SaveStats();
        // Posted after the update and the save, so listeners run with the fame already counted. A
        // prize without fame posts nothing.
        Post(new OnRewardClaimedEvent());
    }
}
