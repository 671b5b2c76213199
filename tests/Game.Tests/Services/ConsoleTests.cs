namespace Zarvel.Game.Tests;

public class ConsoleTests
{
    [Fact]
    public void Without_the_switch_there_is_no_console_in_app_or_match()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false }, change: setup => setup with { DevelopmentBuild = false });

        match.Tap(DebugConsole.Key);

        Assert.DoesNotContain(
            match.App.Context.Bindings.Concat(Scenes.Active.Context.Bindings), binding => binding.Contract.Name.Contains("DebugConsole"));
        Assert.Null(Scenes.Find<UIDebugConsole>());
        Assert.Null(Scenes.Find<UIBotsDifficultyPanel>());
    }

    [Fact]
    public void Any_page_is_listed_while_its_context_lives_and_what_fails_is_told()
    {
        using var game = new TestGame(change: setup => setup with { FullLog = false });
        game.Expect("Out of order", "'many'");
        var hand = new ConsoleHand(game);
        var context = game.App.Context.Child(child => child.Bind<Workbench>().WithInterfaces());

        hand.Press(nameof(Workbench.Break));
        Assert.Contains("Out of order", hand.Answer);
        hand.Change(nameof(Workbench.Nails), "12");
        hand.Change(nameof(Workbench.Nails), "many");
        Assert.Equal("12", hand.Shown(nameof(Workbench.Nails)));

        context.Get<Workbench>().Drop(5);
        Assert.Equal("7", hand.Shown(nameof(Workbench.Nails)));
        hand.Press(nameof(Workbench.Count));
        Assert.Equal("7 nails", hand.Answer);

        context.Dispose();
        game.Step();
        Assert.DoesNotContain(Scenes.FindAll<Label>(), label => label.Text is "Workbench" or "Nails");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_server_obeys_a_guests_console_only_with_the_switch(bool develops)
    {
        using var network = new RemoteMatch();
        var plan = new MatchPlan { Bots = false, Settings = TestMatch.Quick };
        var host = network.Add(new TestMatch(plan, change: setup => setup with { DevelopmentBuild = develops }));
        var guest = network.Join(RemoteMatch.PortOf(host));
        var atHost = RemoteMatch.TwinAt(host, network.EnterPlay(guest));
        network.RunUntil(() => host.Mode.Phase == GamePhase.Attack);
        var money = atHost.Get<PlayerMoneyManager>()!.Money;
        var page = guest.Get<DebugConsoleGameOptions>();

        guest.Do(() =>
        {
            page.AddMoney();
            page.SpawnBotRed();
            page.WinGameBlueTeam();
        });
        network.Run(0.5f);

        Assert.Equal(develops, atHost.Get<PlayerMoneyManager>()!.Money >= money + 1000);
        Assert.Equal(develops, host.Do(() => Scenes.Find<BotPlayerTeamController>() is not null));
        Assert.Equal(GamePhase.Attack, guest.Get<YardModePointsManager>().Phase);
        Assert.Matches(@"^RTT: \d+ms$", guest.Do(() => Scenes.Find<UIPingDisplay>()!._textLabel.Text));
    }

    [Theory]
    [InlineData(1.125f, "Last match K/D: 1.12\nK/D difficulty change: ")]
    [InlineData(1.236f, "Last match K/D: 1.24\nK/D difficulty change: ")]
    [InlineData(null, "Last match K/D: N/A\nAdditional HP: ")]
    public void The_difficulty_panel_is_written_once_its_flag_is_on(float? lastRatio, string lines)
    {
        using var match = new TestMatch(new MatchPlan { FightersATeam = 1, BeforeStart = _ => Remember() });
        match.RunUntil(() => Scenes.Find<BotParameters>() is not null);
        var text = Scenes.Find<UIBotsDifficultyPanel>()!._difficultyText;
        Assert.Equal("", text.Text);

        match.Get<DebugConsoleGameOptions>().ShowBotsDifficultyPanel = true;

        Assert.True(text.IsLive);
        Assert.Matches(@"^.+: \d+\nBase difficulty: ", text.Text);
        Assert.Contains(lines, text.Text);

        void Remember()
        {
            if (lastRatio is { } ratio)
                Preferences.Set(LastMatchKillDeathRatioTracker.LastMatchKillDeathRatioSaveKey, ratio);
        }
    }

    sealed class Workbench : DebugConsolePage
    {
        public int Nails { get; set; }

        public void Break() => throw new InvalidOperationException("Out of order");

        public void Count() => Log.Info($"{Nails} nails");

        public void Drop(int nails)
        {
            Nails -= nails;
            Notify(nameof(Nails));
        }
    }
}
