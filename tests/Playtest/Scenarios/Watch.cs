namespace Zarvel.Playtest;

/// <summary>Follows one bot with the spectator's camera, to see whether what it does makes sense.</summary>
sealed class Watch : Scenario
{
    public override string Name => "watch";

    public override string Summary =>
        "pictures of guide, outlines, scan and crates [--team 2]; then a spectator follows a bot " +
        "[--seconds 120] [--every MILLISECONDS] [--bot 1..8] [--arena NAME] [--mode NAME]";

    public override void Play(Trial trial)
    {
        if (trial.Mode == ModeParts.Usual)
            ShowSights(trial);
        FollowBot(trial);
    }

    static void ShowSights(Trial trial)
    {
        using var tour = new SightsTour(trial.Number("--team", 1), trial.Option("--arena"), trial.Seed, trial.WatchInWindow);
        using var window = trial.OpenWindow(tour.App);
        foreach (var sight in tour.Sights())
            window.Show(trial.PicturePath($"watch-{sight}"));
    }

    static void FollowBot(Trial trial)
    {
        using var match = new BotMatch(trial.Seed, trial.Option("--arena"), trial.WatchInWindow, trial.Mode);
        using var window = trial.OpenWindow(match.App);
        match.RunUntil(() => match.Record.Fighting, seconds: 60);

        var bot = match.Get<TeamManager>().Players.Values.ElementAt(trial.Number("--bot", 1) - 1);
        Post(new SpectatePlayerEvent(bot));
        Post(new SetSpectatorCameraTypeEvent(SpectatorCameraType.Tpp));

        var every = trial.Number("--every", 5000) / 1000f;
        var pictures = 0;
        while (pictures * every < trial.Number("--seconds", 120) && match.Record.Result is null)
        {
            match.Run(every);
            LookWith(bot);
            match.Step();
            var path = trial.PicturePath($"watch-{++pictures:00}");
            window.Show(path);
            Trial.Progress($"{path}  {(bot.Vitals.IsAlive ? bot.SceneObject.Need<TreeRunner>().Doing : "dead")}");
        }
        trial.Figure("pictures", pictures);
    }

    /// <summary>A spectator turns by hand; this one turns to where the bot faces.</summary>
    static void LookWith(PlayerTeamController bot) =>
        Scenes.Find<SpectatorCameraController>()!.Container.Forward =
            bot.SceneObject.Need<PlayerCharacterContainer>(In.Children).SceneObject.Forward;
}
