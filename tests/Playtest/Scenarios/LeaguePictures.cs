namespace Zarvel.Playtest;

/// <summary>Saves pictures of what moves between matches: a climb, a day's end, a totem that grows, and a cup in its room.</summary>
sealed class LeaguePictures : Scenario
{
    public override string Name => "leagues";

    public override string Summary => "pictures of a climb, a promotion with its totem, and the tournament room";

    public override void Play(Trial trial)
    {
        using var game = new TestProgram(seed: trial.Seed, change: trial.WatchInWindow);
        using var window = trial.OpenWindow(game.App);
        var (leagues, pictures) = (game.Get<SimulationManager>(), 0);
        game.RunToMenu();

        Lead();
        Film("climb", 0.4f, 0.55f, 0.55f, 0.6f);
        game.RunToMenu();
        Promote();
        Film("totem", 0.3f, 1.4f, 1, 1.5f);
        game.RunToMenu();
        Lead();
        Promote();
        Film("totem", 4.5f);
        game.RunToMenu();
        trial.Expect(Scenes.Live<LeagueTotem>().ToArray().Length == 3, "three totems stand after two promotions");

        game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 2 });
        Film("base-room", 1);
        Post(new LeagueTutorialShowViewRequestEvent());
        Film("introduction", 3.7f);
        Post(new LeagueTutorialHideViewRequestEvent());
        game.Run(1);
        game.Click("Cups");
        game.Click("TournamentEnter");
        game.Click("GoOn");
        game.Click("GoOn");
        game.Click("Back");
        Film("tournament-room", 1.5f);
        trial.Expect(game.Get<CharacterPreviewScene>().LoadedScene == "Scenes/Player - Tournament Room", "the cup has its own room");
        trial.Figure("pictures", pictures);

        void Lead()
        {
            game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new Stats { Fame = 9000 }, true);
            Post(new OnRewardClaimedEvent());
            game.RunUntil(() => Scenes.Find<LeagueRankListActivity>() is not null);
        }

        void Promote()
        {
            game.RunToMenu();
            leagues.FinishDay();
            game.RunUntil(() => Scenes.Find<LeagueFinishedActivity>() is not null);
            Film("day-end", 0.5f);
            game.Click("GoOn");
            game.RunUntil(() => Scenes.Find<LeagueDisplayManager>()!._blockingCanvas.Active);
        }

        void Film(string name, params float[] pauses)
        {
            foreach (var seconds in pauses)
            {
                game.Run(seconds);
                window.Show(trial.PicturePath($"leagues-{++pictures:00}-{name}"));
            }
        }
    }
}
