using System.Net;
using System.Net.NetworkInformation;

namespace Zarvel.Game.Tests;

/// <summary>People come and go at awkward moments, and so do their servers.</summary>
public sealed class SessionTests : IDisposable
{
    static readonly YardModeSettingsSO Short = Values.Named<YardModeSettingsSO>("Yard") with
    {
        IntroductionTime = 3,
        WarmUpTime = 3,
        RoundTime = 4,
        ShortestRound = 0,
        GameTime = 7,
        RoundSummaryTime = 3,
        OverTimeViewTime = 1,
    };

    readonly RemoteMatch _network = new();

    public void Dispose() => _network.Dispose();

    [Fact]
    public void A_hosted_match_listens_to_this_machine_only()
    {
        var port = RemoteMatch.PortOf(Host());

        Assert.Contains(new IPEndPoint(IPAddress.Loopback, port), IPGlobalProperties.GetIPGlobalProperties().GetActiveUdpListeners());
    }

    [Fact]
    public void In_every_phase_a_guest_can_come_see_the_clock_die_and_go()
    {
        var host = Host(Short);
        var guest = Join(host);
        GamePhase[] phases = [GamePhase.Introduction, GamePhase.Warmup, GamePhase.Attack, GamePhase.RoundSummary];

        foreach (var (phase, overtime) in phases.Select(phase => (phase, false)).Append((GamePhase.Attack, true)))
        {
            _network.RunUntil(() => host.Mode.Phase == phase && (!overtime || host.Mode is { OverTimer: true, RoundInProgress: true }));
            if (phase != GamePhase.Introduction)
                guest.Do(guest.Get<GameLauncher>().ReconnectToLast);
            _network.RunUntil(() => RemoteMatch.FighterOf(guest) is { JoinedTeam: true });
            _network.Step(2);
            Assert.Equal(phase, guest.Get<YardModePointsManager>().Phase);
            Assert.Equal(phase == GamePhase.RoundSummary, guest.Do(() => Scenes.FindAll<UIRoundTimer>()[0]._timer.Text) == "0:00");

            if (!overtime)
                host.Do(RemoteMatch.TwinAt(host, RemoteMatch.FighterOf(guest)!).Vitals.Suicide);
            _network.Step(3);
            guest.Do(guest.Get<NewNetworkManager>().Stop);
            _network.RunUntil(() => host.Mode.TeamPlayers.Count == 1 && guest.Do(() => Scenes.Active.Path) == ScenePaths.Client);
        }

        Assert.Equal((GamePhase.MatchEnd, 1), (host.Mode.Phase, host.Mode.Team1Points));
        Assert.Null(Toast(guest));
        Assert.Empty(_network.Errors);
    }

    [Theory]
    [InlineData(false, "The connection to the server was lost")]
    [InlineData(true, "The server is shutting down")]
    public void A_guest_whose_server_ends_lands_in_the_menu_and_is_told_why(bool announced, string message)
    {
        var host = Host();
        var guest = _network.Add(new TestProgram());
        guest.RunToMenu();
        guest.Do(() => guest.Get<GameLauncher>().StartClient(GameLauncher.LocalAddress, (ushort)RemoteMatch.PortOf(host)));
        var line = RemoteMatch.TwinAt(host, _network.EnterPlay(guest)).Connection!;
        host.Do(() => line.Send(new MaintenanceMessage(DateTime.UnixEpoch)));
        _network.Step(2);
        Assert.Contains(guest.Logged, text => text.StartsWith(nameof(MaintenanceMessage)));

        if (announced)
            host.Do(() => line.Send(new ShutdownMessage()));
        else
            _network.Freeze(host);

        AssertSentHome(guest, message);
        guest.RunToMenu();
        guest.Run(3);
        Assert.Equal(message, Toast(guest));
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void Who_cannot_get_in_is_told_why()
    {
        _network.Expect("You are in this match already", "The server is full", "Cannot join");
        var host = Host();
        AssertSentHome(Join(host, host.App.Setup.Folder), "You are in this match already");

        for (var seat = 1; seat < host.Get<NewNetworkManager>().MaxConnections; seat++)
            Join(host);
        _network.RunUntil(() => host.Mode.TeamPlayers.Count(fighter => fighter.JoinedTeam) == 8);
        AssertSentHome(Join(host), "The server is full");

        _network.Freeze(host);
        var friend = Join(host);
        friend.Do(() => friend.Get<GameLauncher>().PlaysWithFriends = true);
        AssertSentHome(friend, "The server does not answer. For your own league, start without --join");
    }

    [Fact]
    public void A_second_window_is_refused_unless_the_first_has_crashed()
    {
        _network.Expect("You are in this match already");
        var host = Host();
        var first = Join(host);
        var id = _network.EnterPlay(first).Identity.MappedNetId;
        var second = Join(host, first.App.Setup.Folder);
        AssertSentHome(second, "You are in this match already");

        _network.Freeze(first);
        _network.Run(3);
        second.Do(second.Get<GameLauncher>().ReconnectToLast);

        Assert.Equal(id, _network.EnterPlay(second).Identity.MappedNetId);
        Assert.Equal(2, host.Mode.TeamPlayers.Count);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Who_starts_again_just_after_a_crash_is_in_at_his_first_try()
    {
        var host = Host();
        var first = Join(host);
        var id = _network.EnterPlay(first).Identity.MappedNetId;
        _network.Freeze(first);

        Assert.Equal(id, _network.EnterPlay(Join(host, first.App.Setup.Folder)).Identity.MappedNetId);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Who_crashes_out_of_a_full_match_may_come_back_at_once_and_nobody_else()
    {
        _network.Expect("The server is full", "Cannot join");
        var host = Host();
        TestGame[] guests = [.. Enumerable.Range(1, 7).Select(_ => Join(host))];
        _network.RunUntil(() => host.Mode.TeamPlayers.Count(fighter => fighter.JoinedTeam) == 8);

        _network.Freeze(guests[0]);
        AssertSentHome(Join(host), "The server is full");
        _network.EnterPlay(Join(host, guests[0].App.Setup.Folder));

        Assert.Equal(8, host.Mode.TeamPlayers.Count);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void Who_joins_a_server_after_the_end_plays_its_next_match()
    {
        var server = _network.Serve();
        _network.EnterPlay(Join(server));
        var ended = server.Get<YardModePointsManager>();
        _network.RunUntil(() => ended.Phase == GamePhase.Attack);
        server.Do(() => ended.DebugWin(1));

        var late = Join(server);
        _network.RunUntil(() => late.Do(() => Scenes.Find<YardModePointsManager>()?.Phase) == GamePhase.Warmup);

        Assert.True(_network.EnterPlay(late).Vitals.IsAlive);
        Assert.Empty(_network.Errors);
    }

    TestMatch Host(YardModeSettingsSO? rules = null) =>
        _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = rules ?? TestMatch.Quick }));

    TestGame Join(TestGame server, string? folder = null) => _network.Join(RemoteMatch.PortOf(server), folder: folder);

    void AssertSentHome(TestGame guest, string message)
    {
        _network.RunUntil(() => guest.Do(() => Scenes.Active.Path) == ScenePaths.Client);
        Assert.StartsWith(message, Toast(guest));
    }

    static string? Toast(TestGame game) =>
        game.Get<UIToastMessage>() is { _messageRectTransform.Active: true } toast ? toast._messageLabel.Text : null;
}
