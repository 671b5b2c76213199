using System.Net;
using System.Net.NetworkInformation;
using GamePhase = Zarvel.Game.Match.TerritoryLimitedZoneModeManager.GamePhase;

namespace Zarvel.Game.Tests;

/// <summary>People come and go at awkward moments, and so do their servers.</summary>
public sealed class SessionTests : IDisposable
{
    static readonly YardModeSettingsSO Short = Values.Named<YardModeSettingsSO>("Yard") with
    {
        IntroductionTime = 3, WarmUpTime = 3, RoundTime = 4, GameTime = 7, RoundSummaryTime = 3, OverTimeViewTime = 1,
    };

    readonly RemoteMatch _network = new();

    public void Dispose() => _network.Dispose();

    [Fact]
    public void AHostedMatchListensToThisMachineOnly()
    {
        int port = RemoteMatch.PortOf(Host());

        Assert.Contains(new IPEndPoint(IPAddress.Loopback, port), IPGlobalProperties.GetIPGlobalProperties().GetActiveUdpListeners());
    }

    [Fact]
    public void InEveryPhaseAGuestCanComeSeeTheClockDieAndGo()
    {
        TestMatch host = Host(Short);
        TestGame guest = Join(host);
        GamePhase[] phases = [GamePhase.Introduction, GamePhase.Warmup, GamePhase.Attack, GamePhase.RoundSummary];

        foreach ((GamePhase phase, bool overtime) in phases.Select(phase => (phase, false)).Append((GamePhase.Attack, true)))
        {
            _network.RunUntil(() => host.Mode.Phase == phase && (!overtime || host.Mode is { OverTimer: true, RoundInProgress: true }));
            if (phase != GamePhase.Introduction) guest.Do(guest.Get<GameLauncher>().ReconnectToLast);
            _network.RunUntil(() => RemoteMatch.FighterOf(guest) is { JoinedTeam: true });
            _network.Step(2);
            Assert.Equal(phase, guest.Get<YardModePointsManager>().Phase);
            Assert.Equal(phase == GamePhase.RoundSummary, guest.Do(() => Scenes.FindAll<UIRoundTimer>()[0]._timer.Text) == "0:00");

            if (!overtime) host.Do(RemoteMatch.TwinAt(host, RemoteMatch.FighterOf(guest)!).Vitals.Suicide);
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
    public void AGuestWhoseServerEndsLandsInTheMenuAndIsToldWhy(bool announced, string message)
    {
        TestMatch host = Host();
        TestProgram guest = _network.Add(new TestProgram());
        guest.RunToMenu();
        guest.Do(() => guest.Get<GameLauncher>().StartClient(GameLauncher.LocalAddress, (ushort)RemoteMatch.PortOf(host)));
        Connection line = RemoteMatch.TwinAt(host, _network.EnterPlay(guest)).Connection!;
        host.Do(() => line.Send(new MaintenanceMessage(DateTime.UnixEpoch)));
        _network.Step(2);
        Assert.Contains(guest.Logged, text => text.StartsWith(nameof(MaintenanceMessage)));

        if (announced) host.Do(() => line.Send(new ShutdownMessage()));
        else _network.Freeze(host);

        AssertSentHome(guest, message);
        guest.RunToMenu();
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void WhoCannotGetInIsToldWhy()
    {
        TestMatch host = Host();
        AssertSentHome(Join(host, host.App.Setup.Folder), "You are in this match already");

        for (int seat = 1; seat < host.Get<NewNetworkManager>().MaxConnections; seat++) Join(host);
        _network.RunUntil(() => host.Mode.TeamPlayers.Count(fighter => fighter.JoinedTeam) == 8);
        AssertSentHome(Join(host), "The server is full");

        _network.Freeze(host);
        AssertSentHome(Join(host), "The server does not answer");
    }

    [Fact]
    public void ASecondWindowIsRefusedUnlessTheFirstHasCrashed()
    {
        TestMatch host = Host();
        TestGame first = Join(host);
        uint id = _network.EnterPlay(first).Identity.MappedNetId;
        TestGame second = Join(host, first.App.Setup.Folder);
        AssertSentHome(second, "You are in this match already");

        _network.Freeze(first);
        _network.Run(3);
        second.Do(second.Get<GameLauncher>().ReconnectToLast);

        Assert.Equal(id, _network.EnterPlay(second).Identity.MappedNetId);
        Assert.Equal(2, host.Mode.TeamPlayers.Count);
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void WhoJoinsAServerAfterTheEndPlaysItsNextMatch()
    {
        TestGame server = _network.Serve();
        _network.EnterPlay(Join(server));
        YardModePointsManager ended = server.Get<YardModePointsManager>();
        _network.RunUntil(() => ended.Phase == GamePhase.Attack);
        server.Do(() => ended.DebugWin(1));

        TestGame late = Join(server);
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
