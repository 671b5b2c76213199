namespace Zarvel.Game.Tests;

public sealed class MatchMenuTests
{
    [Fact]
    public void Escape_holds_a_match_against_bots_still_and_keys_lead_out_of_it_and_out_of_the_program()
    {
        using var match = new TestMatch(new MatchPlan { Settings = TestMatch.Quick with { WarmUpTime = 4 } });
        match.RunUntil(() => match.Get<ActivityManager>().HasActivity());
        Press(match, "Escape");
        Assert.False(match.Get<ActivityManager>().HasActivity(), "The key that closes the hero selection opens nothing.");
        match.RunUntil(GamePhase.Attack);
        match.Run(1);

        Press(match, "Escape");
        var fighters = Scenes.Live<PlayerVitals>().ToArray();
        var places = Array.ConvertAll(fighters, fighter => fighter.SceneObject.Position);
        var clock = match.Mode.RoundTimer;
        Press(match, "L");
        var whatItCosts = Scenes.Find<ConfirmationActivity>()!._contentText.Text;
        Press(match, "Escape", "X");
        Assert.Equal(whatItCosts, Scenes.Find<ConfirmationActivity>()!._contentText.Text);
        Press(match, "Escape", "U", "Escape");
        Assert.Equal(clock, match.Mode.RoundTimer);
        Assert.Equal(places, fighters.Select(fighter => fighter.SceneObject.Position));

        Press(match, "Escape");
        match.Run(2);
        Assert.True(match.Mode.RoundTimer < clock && Cursor.Locked);

        Press(match, "Escape", "L", "Enter");
        match.RunUntil(() => TestProgram.Reachable("Play") != null);
        Assert.Equal((1, false), (Time.Scale, NetworkManager.IsServer));
        Assert.Empty(match.Errors);

        Press(match, "Escape");
        Controls.Set("Enter", true);
        match.Step();
        Assert.False(match.App.Running);
    }

    [Theory]
    [InlineData(MatchType.League, false, "coins and fame")]
    [InlineData(MatchType.Tournament, false, "this one is spent")]
    [InlineData(MatchType.None, true, "practice")]
    [InlineData(MatchType.None, false, "half of the coins of")]
    public void Who_wants_to_leave_reads_what_that_match_costs_him(MatchType type, bool fakeGame, string told)
    {
        using var match = new TestMatch(new MatchPlan
        {
            Bots = false, BeforeStart = launch => launch.MatchMetadata = new() { MatchType = type, FakeGame = fakeGame },
        });
        match.Get<ActivityManager>().Create(MatchMenuActivity.Path);
        match.Run(0.5f);
        Press(match, "L");

        Assert.Contains(told, Scenes.Find<ConfirmationActivity>()!._contentText.Text);
    }

    [Fact]
    public void A_match_with_a_guest_goes_on_behind_the_menu_and_without_him_when_he_leaves()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        var guest = network.Join(RemoteMatch.PortOf(host));
        network.RunUntil(() => guest.Do(() => LocalPlayerTeamController.LocalController is { CharacterSpawned: true, JoinedTeam: true }));
        network.Run(2);
        foreach (var game in (TestGame[])[host, guest])
            game.Do(() => game.Get<ActivityManager>().Create(MatchMenuActivity.Path));
        network.Run(0.5f);
        Assert.Equal((false, false), (host.Do(() => TimeManager.IsPaused), guest.Do(() => TimeManager.IsPaused)));

        guest.Do(() => Press(guest, "L", "Enter"));
        network.RunUntil(() => guest.Do(() => Scenes.Active.Path == ScenePaths.Client));
        network.RunUntil(() => host.Do(() => TimeManager.IsPaused));
        Assert.Empty(network.Errors);
    }

    [Fact]
    public void Turning_to_another_window_holds_the_match_also_over_the_choice_of_heroes()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false });
        match.RunUntil(() => match.Get<ActivityManager>().HasActivity());

        match.App.Paused = true;
        match.Run(15);

        Assert.Equal(GamePhase.Warmup, match.Mode.Phase);
        Assert.Single(Scenes.FindAll<MatchMenuActivity>());
    }

    [Fact]
    public void A_round_that_begins_behind_the_menu_closes_it_for_the_choice_of_heroes()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick with { WarmUpTime = 5 } }));
        var guest = network.Join(RemoteMatch.PortOf(host));
        network.EnterPlay(guest);
        network.RunUntil(() => host.Mode.Phase == GamePhase.Attack);

        guest.App.Paused = true;
        network.Run(0.5f);
        guest.App.Paused = false;
        Assert.Single(guest.Do(() => Scenes.FindAll<MatchMenuActivity>()));
        host.Do(host.Mode.SkipRoundTime);
        network.RunUntil(() => host.Mode is { CurrentRound: 2, Phase: GamePhase.Warmup });
        network.Run(2);

        Assert.Equal((1, 0), guest.Do(() => (Scenes.FindAll<CharacterSelectionActivity>().Count, Scenes.FindAll<MatchMenuActivity>().Count)));
    }

    static void Press(TestGame game, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
        {
            game.Tap(key);
            game.Run(0.4f);
        }
    }
}
