/*
 * Plays guests on a server without an agent and checks that it stays free of widgets, profile and
 * files, that rounds and games follow each other, and that joining late or leaving does no harm.
 * Each test serves from the shared RemoteMatch, joins guests by the server's port and moves all
 * programs on together. Scenes and Controls belong to the program that is current, so code that
 * reads them runs inside that program's Do.
 */
namespace Zarvel.Game.Tests;

public sealed class DedicatedServerTests : IDisposable
{
    readonly RemoteMatch _network = new();

    public static TheoryData<string> Modes => [.. ModeParts.Names];

    public void Dispose() => _network.Dispose();

    [Theory]
    [MemberData(nameof(Modes))]
    public void Guests_play_on_a_server_that_has_no_widgets_no_profile_and_no_files(string mode)
    {
        var server = _network.Serve(mode: mode);
        TestGame[] guests = [_network.Join(RemoteMatch.PortOf(server)), _network.Join(RemoteMatch.PortOf(server))];
        var fighters = Array.ConvertAll(guests, _network.EnterPlay);
        var rules = server.Get<GameModeBase>();
        // In the yard mode a round is in progress before anyone can fight, so there the Attack
        // phase is awaited too; other modes need only the round.
        _network.RunUntil(() => rules is { RoundInProgress: true } and not YardModeManager { Phase: not GamePhase.Attack }, seconds: 60);
        var shots = server.Do(() => new EventLog<ServerWeaponShootEvent>());

        for (var second = 0; second < 6; second++)
        {
            Array.ForEach(guests, Mash);
            _network.Run(1);
        }

        // The log listens at the second guest while the first one's fighter dies at the server, so
        // the death has to cross the network to be counted.
        var deaths = guests[1].Do(() => new EventLog<PlayerKilledEvent>());
        server.Do(RemoteMatch.TwinAt(server, fighters[0]).Vitals.Suicide);
        _network.RunUntil(() => deaths.Count > 0);
        Assert.NotEmpty(shots);
        // Reduced to the names of the roots, so a failure shows which objects brought widgets
        // along.
        Assert.Empty(server.Do(() => Scenes.FindAll<Widget>()).Select(widget => widget.SceneObject.Root.Name).Distinct());
        // Guest and server must hold the same networked parts in the same order. Parts whose root
        // has a Template are left out.
        Assert.Equal(guests[0].Do(NetworkedThings), server.Do(NetworkedThings));

        server.Do(() => rules.DebugWin(1));
        _network.Run(3);
        Assert.IsType<MatchHistoryMock>(server.Get<IMatchHistory>());
        Assert.IsType<MissionManagerMock>(server.Get<IMissionManager>());
        Assert.False(server.Get<UserRepresentation>().IsSet);
        // Disposed before the folder is looked for, so that files written on closing would be
        // found too.
        server.App.Dispose();
        Assert.False(Directory.Exists(server.App.Setup.Folder));

        static void Mash(TestGame guest) => guest.Do(() =>
        {
            TestProgram.Reachable("To the yard")?.Click();
            // Flips once a second, so the button is pressed and released in turn; each key below
            // is held with a chance of 40 percent.
            Controls.Set("MouseLeft", !Controls.Held("MouseLeft"));
            foreach (var key in (ReadOnlySpan<string>)["W", "A", "Space", "E", "Tab"])
                Controls.Set(key, App.Current.Random.Value < 0.4f);
        });

        static string[] NetworkedThings() =>
            [.. Scenes.FindAll<NetworkComponent>().Where(part => part.SceneObject.Root.Template is null).Select(part => $"{part}")];
    }

    [Theory]
    [InlineData("Territory")]
    [InlineData("Domination")]
    public void The_next_game_begins_once_in_the_same_scene_even_if_somebody_joins_during_the_break(string mode)
    {
        var server = _network.Serve(mode: mode);
        _network.EnterPlay(_network.Join(RemoteMatch.PortOf(server)));
        var rules = server.Get<GameModeBase>();
        // GameInProgress may still be false before the first round, so that pass is forced. Every
        // pass gives team 1 the full score, until the game is won.
        for (var round = 1; round == 1 || rules.GameInProgress; round++)
        {
            _network.RunUntil(() => rules.RoundInProgress, seconds: 30);
            server.Do(() => rules.AddTeam1Score(rules.GameModeSettings.MaxScore));
            _network.RunUntil(() => !rules.RoundInProgress);
        }

        _network.Run(3);
        // Somebody joins in the break, three seconds after the last round; this must not start the
        // next game a second time.
        _network.Join(RemoteMatch.PortOf(server));
        _network.RunUntil(() => rules.RoundInProgress, seconds: 30);
        _network.Run(4);

        // The same object shows that the scene was not loaded anew.
        Assert.Same(rules, server.Do(() => Scenes.Find<GameModeBase>()));
    }

    [Fact]
    public void Who_comes_when_all_seats_are_taken_watches_and_is_told_who_wins_a_round()
    {
        var server = _network.Serve(mode: "Territory");
        // Four bots in each team take all the seats, so the guest can only become a Spectator.
        server.Do(() => Array.ForEach([1, 1, 1, 1, 2, 2, 2, 2], team => Scenes.Find<BotsManager>()!.DebugSpawnBot(team, random: true)));
        var guest = _network.Join(RemoteMatch.PortOf(server));

        _network.RunUntil(() => guest.Do(() => Scenes.Find<Spectator>()) is { HasAuthority: true });
        _network.Run(2);

        var (rules, board) = (server.Get<GameModeBase>(), guest.Do(() => Scenes.Find<UIRoundDisplay>()!._blueWinsText));
        _network.RunUntil(() => rules.RoundInProgress);
        // Hidden before the win, so its appearing afterwards can only come from the round's end.
        Assert.False(board.SceneObject.ActiveInScene);
        server.Do(() => rules.AddTeam1Score(rules.GameModeSettings.MaxScore));
        _network.RunUntil(() => board.SceneObject.ActiveInScene, seconds: 2);
    }

    [Fact]
    public void One_started_by_hand_outlives_its_players_and_tells_them_when_it_is_ended()
    {
        var server = _network.Serve();
        var first = _network.Join(RemoteMatch.PortOf(server));
        _network.EnterPlay(first);
        _network.Remove(first);
        var second = _network.Join(RemoteMatch.PortOf(server));
        _network.EnterPlay(second);
        // The only player has left and another has come since; the server must have outlived the
        // time in between.
        Assert.True(server.App.Running);

        server.Do(Role.Server.ShutDown);
        // Two seconds are enough only if the guest leaves when told, without the longer wait for
        // those who stay.
        _network.RunUntil(() => !server.App.Running, seconds: 2);

        Assert.Equal("The server is shutting down", second.Get<UIToastMessage>()._messageLabel.Text);
    }
}
