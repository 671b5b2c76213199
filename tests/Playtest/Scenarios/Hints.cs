namespace Zarvel.Playtest;

/// <summary>A player past his first visit, for whom everything is due at once, follows each hint of the menus: a picture of each.</summary>
sealed class Hints : Scenario
{
    const float IdleSeconds = 4;
    const float LongestSeconds = 400;

    static readonly string[] Wanted =
    [
        TutorialIds.FirstLootBox, TutorialIds.OpenHeroesList, TutorialIds.SelectHeroToUnlock,
        TutorialIds.UnlockHero, TutorialIds.MainMenuMissions, TutorialIds.FameReward, TutorialIds.MainMenuPerks,
        TutorialIds.MainMenuSecondaryModeUnlock, TutorialIds.ArmorySecondaryModeUnlock, TutorialIds.EditAvatarsAndNickname,
        TutorialIds.TournamentTicketAvailable, TutorialIds.TournamentSelectTutorial, TutorialIds.TournamentPlayTutorial,
    ];

    public override string Name => "hints";

    public override string Summary => "follows the later tutorials of the menus, with a picture of each hint [--headless]";

    public override void Play(Trial trial)
    {
        var headless = trial.Flag("--headless");
        using var game = new TestProgram(null, trial.Seed, setup => trial.Watch(setup) with { HasWindow = !headless });
        using var window = headless ? null : trial.OpenWindow(game.App);
        game.RunToMenu();
        MakeAllDue(game);
        Scenes.Load(ScenePaths.Client);

        HashSet<string> seen = [];
        var missing = Wanted.ToHashSet();
        for (var (end, busy) = (Time.RealNow + LongestSeconds, Time.RealNow); missing.Count > 0 && Time.RealNow < end; game.Step())
        {
            if (Pupil.Card is { } card)
            {
                busy = Time.RealNow;
                if (!seen.Add(card.Id))
                    continue;

                game.Run(0.6f);
                Trial.Progress(card.Id);
                window?.Show(trial.PicturePath($"hint-{seen.Count:00}-{card.Id.Replace(' ', '-')}"));
                missing.Remove(card.Id.Split(' ')[0]);
                Pupil.ClickUnderFinger(game);
            }
            else if (Time.RealNow > busy + IdleSeconds)
            {
                MoveOn(game);
                busy = Time.RealNow;
            }
        }

        trial.Figure("hints", seen.Count);
        trial.Expect(missing.Count == 0, $"these come up too: {string.Join(", ", missing)}");
    }

    static void MakeAllDue(TestProgram game)
    {
        game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new() { Fame = 1500 }, false);
        game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        game.Get<LootBoxManager>().AddLootBox(new LootBox { Rewards = { Coins = 50 } });
        game.Get<UserDataService>().EarnCoins(5000);
        game.Get<HeroUpgradeSystem>().AddCards(100, "vesper");
        game.Get<IMatchHistory>().State.TotalAttempts = 4;
        game.Get<IMissionManager>().ByDuration().First().CurrentProgress = 100_000;
        foreach (var id in Wanted)
            game.Get<FirstTimeUserExperience>().SetTutorialShown(id, false);
    }

    /// <summary>Closes what is open. In the bare menu he comes back as from a match, which is when the next tutorial is due.</summary>
    static void MoveOn(TestProgram game)
    {
        if (TestProgram.Reachable("GoOn") is { } onward)
            game.Click(onward);
        else if (game.MenuIsUsable)
            Scenes.Load(ScenePaths.Client);
        else
            game.Tap("Escape");
    }
}
