namespace Zarvel.Game.Tests;

/// <summary>Sequences, branches, starters and the small parts around them.</summary>
public sealed class TutorialRunnerTests : IDisposable
{
    readonly TestGame _game = new(tutorials: true);
    readonly List<string> _started = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_sequence_chains_what_passes_at_once_skips_what_is_off_and_ends_a_frame_later()
    {
        var (waiting, off) = (Step("waiting", passes: false), Step("off"));
        off.SceneObject.Active = false;
        var sequence = Holding(new TutorialSequence { _runAtStart = false }, Step("a"), off, Step("b"), waiting, Step("c"));

        sequence.Run();
        sequence.Run();
        Assert.Equal(["a", "b", "waiting"], _started);

        waiting.PassStep();
        _game.Step();
        Assert.Equal(["a", "b", "waiting", "c"], _started);
        Assert.True(sequence.IsRunning);

        _game.Step();
        Assert.False(sequence.IsRunning || sequence.SceneObject.Active);
    }

    [Fact]
    public void The_trigger_that_passes_first_chooses_the_branch_and_the_other_is_passed_with_it()
    {
        var (first, second) = (Step("first", passes: false), Step("second", passes: false));
        var branching = Scenes.Active.Add(new TutorialBranchingStep
        {
            _branches = [new(first, Branch(Step("not this"))), new(second, Branch(Step("x"), Step("y")))],
        });

        branching.StartStep();
        second.PassStep();
        _game.Step(4);

        Assert.Equal(["first", "second", "x", "y"], _started);
        Assert.True(first.StepFinished && branching.StepFinished);

        TutorialBranch Branch(params TutorialStep[] steps) => Holding(new TutorialBranch { _runAtStart = false }, steps);
    }

    [Fact]
    public void A_wait_is_the_time_limit_of_a_blink_on_its_object()
    {
        var picture = Scenes.Active.Add(new Panel(Colour.White));
        var (wait, blink) = (new WaitTutorialStep { WaitTime = 1.5f }, new BlinkUITutorialStep { Images = [picture] });
        Scenes.Active.Add(new SceneObject { wait, blink });

        wait.StartStep();
        blink.StartStep();
        _game.Run(1.6f);
        var left = picture.Opacity;
        _game.Run(0.3f);

        Assert.True(blink.StepFinished && left < 1 && picture.Opacity == left);
    }

    [Fact]
    public void A_starter_takes_the_first_that_is_due_and_one_that_passes_at_once_can_chain_the_next()
    {
        var record = _game.Get<FirstTimeUserExperience>();
        record.SetTutorialShown(TutorialIds.FirstRankUp, true);
        var chain = Scenes.Active.Add(new TutorialStarterStartNextEventStep { _identifier = "Here" });
        var starter = _game.App.Context.Make<TutorialStarter>();
        starter.tutorials =
        [
            Item(TutorialIds.FirstRankUp),
            Item(TutorialIds.UnlockHero) with { PreviousTutorialIdentifier = TutorialIds.OpenHeroesList },
            Item(TutorialIds.MainMenuPerks) with { Enabled = false },
            Item(TutorialIds.FameReward) with { PreConditions = [new Fact(true), new Fact(false)] },
            Item(TutorialIds.FirstLootBox, chain) with
            {
                PreConditions = [new Fact(false), new Fact(true)], AllConditionsMustBeTrue = false,
            },
            Item(TutorialIds.MainMenuPlay) with { PreviousTutorialIdentifier = "Switched off, as all that are unknown" },
            Item(TutorialIds.MainMenuMissions),
        ];
        Scenes.Active.Add(new SceneObject { starter, new TutorialStarterEventHandler { _identifier = "Here" } });

        Post(new TutorialStarterRunNextEvent("Elsewhere"));
        starter.StartNext();

        Assert.Equal([TutorialIds.FirstLootBox, TutorialIds.MainMenuPlay], _started);
        Assert.Equal([TutorialIds.MainMenuPlay, TutorialIds.FirstRankUp, TutorialIds.FirstLootBox],
            TestGame.EveryTutorial.Where(record.WasTutorialShown));

        TutorialStarterItem Item(string id, params TutorialStep[] more) =>
            new(id, Holding(new TutorialSequence { _runAtStart = false }, [Step(id), .. more]));
    }

    [Fact]
    public void A_tutorial_left_out_of_the_data_is_on_and_a_misspelt_one_is_refused()
    {
        Assert.True(Read("{}").IsTutorialAvailable(TutorialIds.TournamentSelectTutorial));
        Assert.All(TestGame.EveryTutorial, id => Assert.False(Read($"{{ \"{id}\": false }}").IsTutorialAvailable(id)));
        Assert.Throws<DataException>(() => Read("""{ "MainMenuPlai": false }"""));

        static TutorialAvaialbility Read(string json) =>
            Values.Make<TutorialAvaialbility>(System.Text.Json.JsonElement.Parse(json), "", "");
    }

    [Fact]
    public void A_finger_that_is_shown_again_while_it_fades_stays()
    {
        var (fingers, target) = (_game.Get<UITutorialFingerController>(), Scenes.Active.Add(new Widget()));
        fingers.Show(target, UITutorialFingerController.FingerKind.Default, default);
        _game.Run(0.3f);
        fingers.Hide(instant: false);
        _game.Run(0.1f);
        fingers.Show(target, UITutorialFingerController.FingerKind.Default, default);
        _game.Run(0.5f);

        Assert.True(fingers._thumb is { IsLive: true, _canvasGroup.Alpha: 1 } && !fingers._thumbRightTop.IsLive);
    }

    static T Holding<T>(T sequence, params TutorialStep[] steps) where T : Component
    {
        Scenes.Active.Add(sequence);
        foreach (var step in steps)
            sequence.SceneObject.Add(step);
        return sequence;
    }

    TutorialStep Step(string name, bool passes = true) => Scenes.Active.Add(new Noted(() => _started.Add(name), passes));

    sealed class Noted(Action note, bool passes) : TutorialStep
    {
        protected override void DoStep()
        {
            note();
            if (passes)
                PassStep();
        }
    }

    sealed class Fact(bool holds) : TutorialCondition
    {
        public override bool Evaluate() => holds;
    }
}
