namespace Zarvel.Game.Tests;

public sealed class RemoteMatchTests : IDisposable
{
    readonly RemoteMatch _network = new();

    public void Dispose() => _network.Dispose();

    [Fact]
    public void Who_joins_mid_round_sees_the_same_match_within_a_second()
    {
        var host = _network.Host();
        host.RunUntil(GamePhase.Attack);
        host.Run(25);

        var client = _network.Join(RemoteMatch.PortOf(host));
        _network.RunUntil(() => client.Do(() => NetworkManager.IsClient));
        _network.Run(1);

        Assert.Equal(host.Do(View), client.Do(View));
        Assert.Equal(host.Mode.GameTimer, client.Get<YardModePointsManager>().GameTimer, 0.1f);
        Assert.Equal(2, RemoteMatch.FighterOf(client)!.TeamId);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void Who_finds_both_teams_full_watches()
    {
        var host = _network.Add(new TestMatch());
        host.RunUntil(GamePhase.Attack);

        var client = _network.Join(RemoteMatch.PortOf(host));
        _network.Run(5);

        Assert.True(client.Do(() => Scenes.FindAll<Spectator>().Exists(spectator => spectator.HasAuthority)));
        Assert.Equal(host.Do(View), client.Do(View));

        client.Do(() => client.Get<ActivityManager>().Create(MatchMenuActivity.Path));
        _network.Run(0.5f);
        Assert.Contains("lose nothing", client.Do(() => Scenes.Find<MatchMenuActivity>()!._leaveText));
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void A_newcomer_sees_the_body_that_the_server_sees_also_while_it_stands_still()
    {
        var host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        host.RunUntil(GamePhase.Attack);
        host.Player.SceneObject.Need<LocalPlayerAnimationController>().Enabled = false;
        var original = AnimatorOf(host.Player.SceneObject);
        original.SetBool(PlayerAnimationController.Param.IsCrouching, true);
        original.Play("CoverCrouched");
        host.Run(1);

        var client = _network.Join(RemoteMatch.PortOf(host));
        _network.EnterPlay(client);
        var copy = AnimatorOf(client.Do(() => NetworkManager.Find(host.Player.NetId)!));
        Assert.Equal((true, original.Layers[0].State), (copy.GetBool(PlayerAnimationController.Param.IsCrouching), copy.Layers[0].State));

        original.SetBool(PlayerAnimationController.Param.IsCrouching, false);
        original.Play("Free Movement");
        original.Speed = 2;
        _network.Run(0.5f);
        var crouches = copy.GetBool(PlayerAnimationController.Param.IsCrouching);
        Assert.Equal((false, original.Layers[0].State, 2), (crouches, copy.Layers[0].State, copy.Speed));

        static Animator AnimatorOf(SceneObject fighter) => fighter.Need<ZarvelNetworkAnimator>().Animator!;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.08f, 0.05f)]
    public void A_guest_runs_shoots_dies_and_comes_back(float delay, float loss)
    {
        var host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        host.RunUntil(GamePhase.Attack);
        var port = RemoteMatch.PortOf(host);
        var client = _network.Join(delay > 0 ? _network.AddRelay(port, delay, loss).Port : port);
        PlayerTeamController guest = _network.EnterPlay(client);
        var guestAtHost = RemoteMatch.TwinAt(host, guest);

        var start = guest.SceneObject.Position;
        client.Do(() => Controls.Set("D", true));
        var worstJump = WorstJump(guest.SceneObject, guestAtHost.SceneObject, frames: 30);
        client.Do(() => Controls.Set("D", false));
        _network.Run(1);
        Assert.InRange(worstJump, 0, 0.1f);
        Assert.InRange(Vector3.Distance(start, guest.SceneObject.Position), 1, 10);
        Assert.InRange(Vector3.Distance(guest.SceneObject.Position, guestAtHost.SceneObject.Position), 0, 0.01f);

        // His spawn point is drawn by lot, and may have a cover just ahead.
        client.Do(() => guest.Respawn(Arena.MiddleOf(Arena.ZoneCount - 1) + new Vector3(-2, 0, 3), new Vector3(0, 90, 0)));
        _network.Run(0.5f);
        var view = client.Do(() => Camera.Main!.Ray(Screen.Size / 2) is var (from, direction) ? from + direction * 5 : default);
        host.Do(() => host.Player.Respawn(view with { Y = 0 }, default));
        _network.Run(0.5f);
        client.Do(() => Controls.Set("MouseLeft", true));
        _network.RunUntil(() => host.Player.Vitals.CurrentHealth < host.Player.Vitals.MaxHealth, seconds: 5);
        client.Do(() => Controls.Set("MouseLeft", false));

        host.Do(guestAtHost.Vitals.Suicide);
        _network.RunUntil(() => !guest.Vitals.IsAlive, seconds: 2);
        _network.RunUntil(() => guest.Vitals.IsAlive && guestAtHost.State == PlayerTeamController.PlayerState.Alive);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void A_dedicated_server_plays_a_match_to_its_summary_and_sets_up_the_next()
    {
        var server = _network.Serve();
        var first = _network.Join(RemoteMatch.PortOf(server));
        var second = _network.Join(RemoteMatch.PortOf(server));
        Assert.NotEqual(_network.EnterPlay(first).TeamId, _network.EnterPlay(second).TeamId);

        var mode = server.Get<YardModePointsManager>();
        _network.RunUntil(() => mode.Phase == GamePhase.Attack);
        server.Do(() => mode.DebugWin(2));
        _network.RunUntil(() => ShowsSummary(first) && ShowsSummary(second), 60);
        _network.Run(3);

        Assert.Equal(server.Get<MatchData>().MatchUserData.Select(Row), second.Get<MatchData>().MatchUserData.Select(Row));
        Assert.Equal(2, second.Get<MatchData>().WinnerTeamId);
        Assert.False(server.Get<YardModePointsManager>().GameInProgress);
        Assert.NotSame(mode, server.Get<YardModePointsManager>());
        Assert.Empty(_network.Errors);
    }

    [Theory]
    [InlineData("")]
    [InlineData("He crashes")]
    [InlineData("A friend looks in")]
    public void Whoever_joins_somebody_who_was_alone_on_a_server_begins_a_whole_match_with_him(string before)
    {
        var server = _network.Serve();
        var first = _network.Join(RemoteMatch.PortOf(server));
        _network.EnterPlay(first);
        var lonely = server.Get<YardModePointsManager>();
        if (before == "He crashes")
        {
            _network.RunUntil(() => lonely.Phase == GamePhase.Attack);
            _network.Freeze(first);
            _network.Run(3);
            first = _network.Join(RemoteMatch.PortOf(server), folder: first.App.Setup.Folder);
            _network.EnterPlay(first);
        }
        else if (before == "A friend looks in")
        {
            var friend = _network.Join(RemoteMatch.PortOf(server));
            _network.EnterPlay(friend);
            _network.Remove(friend);
        }

        _network.RunUntil(() => lonely.Phase == GamePhase.Attack);
        _network.Run(15);
        Assert.True(lonely.Exists());

        var second = _network.Join(RemoteMatch.PortOf(server));
        _network.RunUntil(() => !lonely.Exists());
        _network.RunUntil(() => first.Get<UIToastMessage>()._messageLabel.Text.Contains("begins anew"), seconds: 2);
        Assert.NotEqual(_network.EnterPlay(first).TeamId, _network.EnterPlay(second).TeamId);
        _network.Run(20);
        Assert.Equal(2, server.Get<YardModePointsManager>().TeamPlayers.Count);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void The_next_game_of_somebody_who_is_left_alone_begins_anew_with_the_first_who_joins_him()
    {
        var server = _network.Serve(mode: "Domination");
        var (first, second) = (_network.Join(RemoteMatch.PortOf(server)), _network.Join(RemoteMatch.PortOf(server)));
        _network.EnterPlay(first);
        _network.EnterPlay(second);
        var lonely = server.Get<GameModeBase>();
        _network.RunUntil(() => lonely.RoundInProgress);
        _network.Run(1);
        _network.Remove(second);
        server.Do(() => Post(new GameEndedEvent(1, [])));
        _network.Run(16);

        _network.Join(RemoteMatch.PortOf(server));
        _network.RunUntil(() => !lonely.Exists(), seconds: 5);
    }

    [Fact]
    public void A_guest_whose_host_is_first_to_leave_the_finished_match_still_gets_his_summary()
    {
        var host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        var client = _network.Join(RemoteMatch.PortOf(host));
        _network.EnterPlay(client);

        host.Do(() => host.Mode.DebugWin(1));
        while (host.Do(() => NetworkManager.IsServer))
        {
            host.Step();
            _network.Step();
        }

        _network.RunUntil(() => client.Do(() => NewNetworkManager.ActiveSceneIsSummary), seconds: 10);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void A_guest_can_leave_in_mid_fight_and_return_and_is_sent_home_when_the_host_goes()
    {
        var host = _network.Host();
        host.RunUntil(GamePhase.Attack);
        var client = _network.Join(RemoteMatch.PortOf(host));
        var firstId = _network.EnterPlay(client).Identity.MappedNetId;
        _network.Run(10);

        client.Do(client.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => client.Do(() => Scenes.Active.Path) == ScenePaths.Client);
        Assert.Equal(7, host.Mode.TeamPlayers.Count);
        client.Do(Scenes.Find<MainClientController>()!.Play);
        _network.Step();

        // He clicks on while the server is being asked.
        client.Do(() => Scenes.Find<MainClientController>()?._onboardingButton.Click());
        PlayerTeamController returned = _network.EnterPlay(client);
        Assert.Equal(firstId, returned.Identity.MappedNetId);
        Assert.Equal(host.Get<KillSystemManager>().GetPlayerSystem(firstId)!.Data.Stats.Fame, returned.Get<PlayerStats>()!.Fame);
        _network.Run(10);

        host.Do(host.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => client.Do(() => Scenes.Active.Path) == ScenePaths.Client, seconds: 3);
        Assert.Empty(_network.Errors);
    }

    static object Row(PlayerMatchStats entry) => (entry.User.Id, entry.TeamId, entry.Position, entry.Stats);

    /// <summary>By how much the copy ever moved further in a frame than the original did in its fastest.</summary>
    float WorstJump(SceneObject original, SceneObject copy, int frames)
    {
        (float fastest, float fastestCopy) = (0, 0);
        for (; frames > 0; frames--)
        {
            var (from, copyFrom) = (original.Position, copy.Position);
            _network.Step();
            fastest = Math.Max(fastest, Vector3.Distance(from, original.Position));
            fastestCopy = Math.Max(fastestCopy, Vector3.Distance(copyFrom, copy.Position));
        }

        return Math.Max(fastestCopy - fastest, 0);
    }

    static string[] View()
    {
        var mode = Scenes.Find<YardModePointsManager>()!;
        return
        [
            $"{mode.Phase}, round {mode.CurrentRound}, {mode.Team1Points}:{mode.Team2Points}",
            .. Scenes.FindAll<YardZone>().Select(zone => $"{zone.Ownership} {zone.BlueMembersCount}:{zone.RedMembersCount}"),
            .. Scenes.FindAll<PlayerTeamController>().OrderBy(fighter => fighter.NetId).Select(fighter =>
                $"{fighter.Name} of {fighter.TeamId}, {fighter.State} with {fighter.Vitals.CurrentHealth}, " +
                $"model {fighter.CharacterSpawned}, weapon {fighter.WeaponController.WeaponIndex}"),
        ];
    }

    static bool ShowsSummary(TestGame game) => game.Do(() => NewNetworkManager.ActiveSceneIsSummary);
}
