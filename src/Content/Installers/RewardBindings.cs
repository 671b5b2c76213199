namespace Zarvel.Content;

/// <summary>The app-wide services of what a player earns: a match's rewards, missions, loot boxes and the fame track.</summary>
static class RewardBindings
{
    public static void InstallRewards(this Context context)
    {
        context.Bind<MatchRewardsTracker>().WithInterfaces();

        context.BindValues<MissionListSO>();
        context.Bind<MissionManager>().WithInterfaces().AtStart();
        context.Bind<MissionToastNotifications>().WithInterfaces().AtStart();

        context.BindValues<LeagueLootBoxesSchema>();
        context.BindValues<LeagueLootBoxSchemaList>();
        context.Bind<LootBoxDataProvider>();
        context.Bind<LootBoxManager>().AtStart();
        context.Bind<LootBoxRewardsProvider>().WithInterfaces();
        context.Bind<LeagueLootBoxCreator>();

        context.BindValues<FameTimelineDataSO>();
        context.Bind<FameTimelineManager>().WithInterfaces();
        context.Bind<FameTimelineRewardsProvider>().WithInterfaces();
    }
}
