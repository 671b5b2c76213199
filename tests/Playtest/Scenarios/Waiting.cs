namespace Zarvel.Playtest;

/// <summary>Saves pictures of the screens that a player waits in front of.</summary>
sealed class Waiting : Scenario
{
    public override string Name => "waiting";

    public override string Summary => "pictures of the search before each arena, and of the loading screen";

    public override void Play(Trial trial)
    {
        using var game = new TestGame(trial.Seed, change: setup => trial.WatchInWindow(setup) with { DevelopmentBuild = false });
        using var window = trial.OpenWindow(game.App);
        MatchmakingSettings.CreateInstance(MatchmakingType.Queue, MatchmakingSettings.DefaultQueue);
        var first = ScenePreviewImageLoader.FromResources(game.Get<ScenesSO>().Default.Gameplay)!;
        foreach (var arena in Arena.All)
        {
            Scenes.Load(ScenePaths.Matchmaking);
            game.Step(2);
            Scenes.Active.Roots.Single(root => root.Template == first).Destroy();
            ScenePreviewImageLoader.FromResources(arena.Scenes.Values.First())!.Create();
            game.Run(7);
            window.Show(trial.PicturePath($"search-{arena.Name}"));
        }

        game.Get<UILoadingScreen>().Show(null, instant: true, autoHide: false);
        game.Step();
        window.Show(trial.PicturePath("loading"));
        trial.Figure("pictures", Arena.All.Count + 1);
    }
}
