namespace Zarvel.Playtest;

/// <summary>Follows the menus' hints, and checks that every tutorial comes up and ends.</summary>
sealed class TutorialErrand : Errand
{
    const float ReadingSeconds = 0.6f;

    /// <summary>When to play, and in which cup, is for others to say: these hints he lets run out.</summary>
    static readonly string[] Unheeded =
        [TutorialIds.MainMenuPlay, TutorialIds.TournamentSelectTutorial, TutorialIds.TournamentPlayTutorial];

    readonly HashSet<string> _cameUp = [];

    public override int Order => -10;

    /// <summary>In every frame, since hints also come up while others are at work.</summary>
    public override void Begin(CareerDay day) => App.Current.On(Stage.NetworkOut, () =>
    {
        if (Pupil.Card is { } card && _cameUp.Add(TutorialOf(card)))
            Trial.Progress($"  tutorial {TutorialOf(card)}");
    });

    public override bool Answer(CareerDay day)
    {
        var game = day.Game;
        if (TestProgram.Reachable(day.Top<ChangeNameActivity>() is null ? "Show me" : "Ok") is { } answer)
        {
            game.Click(answer);
            return true;
        }
        if (Pupil.Card is not { } card)
        {
            var starter = game.MenuIsUsable ? game.Get<TutorialStarter>() : Scenes.Find<ArmoryManager>()?._armoryTutorials;
            return starter is { IsRunning: true } && day.Top<Activity>() is null;
        }

        game.Run(ReadingSeconds);
        if (card.IsLive && !Unheeded.Contains(TutorialOf(card)))
            Pupil.ClickUnderFinger(game);
        return true;
    }

    public override void Report(CareerDay day)
    {
        day.Trial.Figure("tutorialsShown", _cameUp.Count);
        day.Trial.Expect(!Scenes.FindAll<TutorialSequence>().Exists(sequence => sequence.IsLive
            && sequence.IsRunning), "every tutorial ends");
        var missed = TestGame.EveryTutorial.Except(_cameUp).ToArray();
        day.Trial.Expect(day.Number < 14 || missed is [], $"two weeks bring every tutorial, also {string.Join(", ", missed)}");
    }

    static string TutorialOf(UITutorialHint card) => Pupil.IsInYard ? TutorialIds.OnBoardingTutorial : card.Id.Split(' ')[0];
}
