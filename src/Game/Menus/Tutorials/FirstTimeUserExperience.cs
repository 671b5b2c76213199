/*
 * Answers whether tutorials have been seen, from the settings and from marks in Preferences, and
 * sets those marks singly or all together. It also prepares a local match with bots:
 * LaunchFakeGame fills the launch settings, and ChangeSceneRoutine runs under the loading screen
 * to start the server and wait for the scene.
 */
namespace Zarvel.Game.Menus;

/// <summary>The record of which tutorials the player has seen, and the launch of the match that follows the onboarding.</summary>
public sealed class FirstTimeUserExperience(
    FirstTimeUserExperienceSO settings, ScenesSO scenes, IMatchHistory matchHistory, Context context)
{
    /// <summary>
    /// A tutorial that the settings make unavailable counts as shown even after Reset. Without an
    /// availability object the comparison yields false, and the mark alone decides.
    /// </summary>
    public bool WasTutorialShown(string tutorialId) =>
        settings.TutorialAvaialbility?.IsTutorialAvailable(tutorialId) == false || Preferences.IsMarked(tutorialId);

    public bool AllTutorialsCompleted() => TutorialIds.AllTutorialIds.All(WasTutorialShown);

    public void SetTutorialShown(string tutorialId, bool shown) => Preferences.Mark(tutorialId, shown);

    public void Reset() => SetAll(shown: false);

    public void CompleteAll() => SetAll(shown: true);

    public void SpawnYardModeIntroTutorial()
    {
        if (Resources.Load<Template>(settings.YardModeIntroTutorial) is { } intro)
            context.Create(intro);
        else
            Log.Error("YardModeIntroTutorial not set in FirstTimeUserExperienceSO.");
    }

    public void LaunchFakeGame()
    {
        var fake = settings.FakeGame;
        var game = context.Get<GameLauncher>().CreateLocalGameWithBots(fake.PlayerCountPerTeam, scenes.OnboardingFakeGameplayPlayerTeam);
        game.BotsDifficultySettings = fake.BotsDifficultySettings;

        // Its bots are the easiest, so the league takes it only from somebody who has never played for it.
        var type = matchHistory.State.TotalAttempts == 0 ? MatchType.League : MatchType.None;
        game.MatchMetadata = new MatchMetadata { MatchType = type, FakeGame = true };
        game.OnlineScene = scenes.OnboardingFakeGameplay;
        game.LocalYardModeSettingsOverride = fake.LocalYardModeSettingsOverride;
        Analytics.Event(AnalyticsEvent.FakeGameStart);
        context.Get<UILoadingScreen>().ShowLoadHide(ChangeSceneRoutine(game), instant: true);
    }

    void SetAll(bool shown)
    {
        foreach (var id in TutorialIds.AllTutorialIds)
            SetTutorialShown(id, shown);
    }

    IEnumerator<Wait> ChangeSceneRoutine(GameLaunchSettings game)
    {
        var started = false;
        // The task is only defined here and bound into the launch scene; the server starts when it
        // is invoked with a launcher.
        GameLaunchTask task = launcher =>
        {
            launcher.StartLocalServer(game);
            // Set after the server call returns, so the wait below cannot end before that.
            started = true;
        };
        Scenes.Load(ScenePaths.GameLaunchLoading, bindings: scene => scene.Bind<GameLaunchTask>().To(task));
        yield return Wait.Until(() => started);

        var network = context.Get<NewNetworkManager>();
        // A null Loading ends the wait as a finished one does, which is why it is checked only
        // after the server has been started.
        yield return Wait.Until(() => network.Loading is not { IsDone: false });
    }
}
