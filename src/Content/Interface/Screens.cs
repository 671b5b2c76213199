namespace Zarvel.Content;

/// <summary>Every screen of the stack, by the path that the game opens it with.</summary>
public static class Screens
{
    public static IReadOnlyList<ScreenRecipe> All { get; } = Distinct(
    [
        // The profile
        new(ConfirmationActivity.Path, Home.Menu, ProfileDialogues.Confirmation),
        new(ChangeNameActivity.Path, Home.Menu, ProfileDialogues.ChangeName),
        new(ChangeAvatarActivity.Path, Home.Menu, ProfileDialogues.ChangeAvatar),

        // The career
        new(MatchRewardsActivity.Path, Home.Menu, MatchRewardsScreen.Create),
        new(LootBoxActivity.Path, Home.Menu, LootBoxScreen.Create),
        new(BlueprintsActivity.Path, Home.Menu, BlueprintsScreen.Create),
        new(MissionListActivity.Path, Home.Menu, MissionScreens.List),
        new(FameTimelineActivity.Path, Home.Menu, FameTrackScreen.Create),
        new(PerkStoreActivity.Path, Home.Menu, PerkStoreScreen.Create),

        // Tutorials
        new(ShowFirstMatchRewardPopupTutorialStep.Path, Home.Menu, MenuTutorials.FirstMatchReward),

        // Leagues and tournaments
        new(LeagueRankListActivity.Path, Home.Menu, RankListScreen.Create),
        new(LeagueFinishedActivity.Path, Home.Menu, EndScreens.LeagueFinished),
        new(LeagueFinishedFailedActivity.Path, Home.Menu, EndScreens.Failed),
        new(TournamentFinishedActivity.Path, Home.Menu, EndScreens.TournamentFinished),
        new(TournamentListActivity.Path, Home.Menu, TournamentListScreen.Create),
        new(TournamentActivity.Path, Home.Menu, TournamentScreen.Create),
        new(TournamentRulesActivity.PrizesPath, Home.Menu, TournamentScreen.Prizes),
        new(TournamentRulesActivity.Path, Home.Menu, TournamentScreen.Rules),
        new(TournamentImproveWorstAdActivity.Path, Home.Menu, TournamentScreen.ExtraMatch),

        // Settings
        new(ActivityNames.InputSettings, Home.Menu, SettingsScreen.Create),
        new(CustomizeInputActivity.Path, Home.Menu, ButtonScreens.Layout),
        new(ToggleClassicNavigationActivity.Path, Home.Menu, ButtonScreens.Toggles),
        new(NavigationController.SensitivityScreen, Home.Match, SensitivityDialog.Create),
        new(SensitivityTutorialActivity.Path, Home.Match, SmallDialogues.SensitivityTutorial),

        // For developers
        new(MatchmakingActivity.Path, Home.Menu, MatchmakingScene.Dialogue),
        new(MatchHistoryActivity.Path, Home.Menu, DeveloperLists.MatchHistory),
        new(HeroUpgradeSystemDebugActivity.Path, Home.Menu, DeveloperLists.HeroLevels),

        // A match
        new(HeroSelectionActivityController.ActivityPath, Home.Match, HeroSelectionScreen.Create),
        new(MatchMenuActivity.Path, Home.Match, MatchMenu.Create),

        // Outside services
        new(DiscordPopupManager.ClosedBetaScreen, Home.Menu, ServiceScreens.ClosedBeta),
        new(TicketRewardActivity.Path, Home.Menu, SmallDialogues.TicketReward),
        new(RewardedAdMockActivity.Path, Home.Menu, ServiceScreens.MockedRewardedAd),
        new(ActivityNames.DevToDevRemoteConfig, Home.Menu, ServiceScreens.RemoteConfig),
    ]);

    public static void Register()
    {
        foreach (var screen in All)
            Resources.Add(screen.Template);
    }

    internal static ScreenRecipe[] Distinct(ScreenRecipe[] screens) =>
        screens.CountBy(screen => screen.Path).FirstOrDefault(path => path.Value > 1).Key is { } doubled
            ? throw new InvalidOperationException($"The table of screens has two rows for {doubled}: remove one.")
            : screens;
}
