using Calls = Zarvel.Game.Network.LocalServerBackend.Calls;

namespace Zarvel.Game.Tests;

/// <summary>A server that the backend's agent runs.</summary>
public sealed class AgentTests : IDisposable
{
    readonly RemoteMatch _network = new();

    /// <summary>
    /// Leaves out the lowest value and pairs each other call with refused (false) and lost (true).
    /// </summary>
    public static MatrixTheoryData<Calls, bool> EachCallLostOrRefused => new(Enum.GetValues<Calls>()[1..], [false, true]);

    public void Dispose() => _network.Dispose();

    [Fact]
    public void The_agent_hears_of_the_accepted_user_whatever_id_he_claims_and_the_server_ends_with_him()
    {
        var server = _network.Add(new AgentServer());
        var guest = Join(server);
        // The guest is already accepted and now claims another id; the agent must still list the
        // id of his own user.
        guest.Do(() => NetworkManager.ServerConnection!.Send(new ReceiveAuthenticateMessage("somebody else")));
        _network.Run(1);
        Assert.Equal(guest.Get<UserRepresentation>().User.Id, Assert.Single(server.Agent.Players).PlayerId);

        // He is the only player, so his leaving must empty the agent's list and end the server.
        _network.Remove(guest);
        _network.Run(1);

        Assert.Empty(server.Agent.Players);
        Assert.False(server.App.Running);
    }

    [Fact]
    public void One_removal_takes_one_record_in_any_letter_case()
    {
        var server = _network.Add(new AgentServer());
        server.Step();
        var listener = Scenes.Find<AgentListener>()!;

        Array.ForEach(["ab", "ab", "cd"], listener.OnPlayerAdded);
        Array.ForEach(["AB", "unknown"], listener.OnPlayerRemoved);
        server.Run(1);

        // "AB" takes away one of the two "ab" records and "unknown" takes none, which leaves one
        // "ab" and "cd".
        Assert.Equal(["ab", "cd"], server.Agent.Players.Select(player => player.PlayerId));
    }

    [Fact]
    public void A_notice_without_a_time_arrives_and_a_shutdown_waits_five_seconds_for_who_does_not_leave()
    {
        var server = _network.Add(new AgentServer());
        var guest = Join(server);
        server.Do(() => server.Agent.AnnounceMaintenance(null));
        _network.Run(0.2f);
        Assert.Contains(new MaintenanceMessage(null).ToString(), guest.Logged);

        // With a handler that does nothing the guest stays connected, so the server has to wait
        // out its full five seconds.
        guest.Do(() => guest.Get<NewNetworkManager>().OnClientMessage<ShutdownMessage>(_ => { }));
        server.Do(Role.Server.ShutDown);

        Assert.InRange(_network.RunUntil(() => !server.App.Running), 4.9f, 5.1f);
    }

    [Theory]
    [InlineData("-backfillTickets -queueName 2vs2", true)]
    [InlineData("-backfillTickets", false)]
    [InlineData("-queueName 2vs2", false)]
    [InlineData("-backfillTickets -queueName", false)]
    public void Backfill_takes_both_options(string commandLine, bool enabled)
    {
        var server = _network.Add(new AgentServer(commandLine: commandLine.Split(' ')));
        server.Expect("Write the queue's name");

        server.Run(2);

        // Either option alone, or -queueName without a value after it, leaves backfill off and
        // logs that it is disabled.
        Assert.Equal(enabled, server.TicketIsOpen);
        Assert.Equal(!enabled, server.Logged.Any(line => line.StartsWith("Backfill Disabled")));
    }

    [Fact]
    public void A_ticket_is_kept_while_it_waits_and_replaced_when_matched_until_the_match_ends()
    {
        var server = _network.Add(new AgentServer());
        server.Run(60);
        // A minute of waiting must not create a second ticket.
        Assert.Equal(1, server.Backend.TicketsCreated);

        server.Match.BackfillStatus = PlayFabMatchmaking.TicketStateMatched;
        server.Run(14);
        // The matched ticket is used up, so a second one must be open within 14 seconds.
        Assert.Equal((2, true), (server.Backend.TicketsCreated, server.TicketIsOpen));

        Post(new ServerMatchEndedEvent(1, 0, 0));
        server.Run(60);
        // After the match's end the count stays at 2 and no ticket is open, even a minute later.
        Assert.Equal((2, false), (server.Backend.TicketsCreated, server.TicketIsOpen));
    }

    [Fact]
    public void Who_comes_after_the_matchs_end_is_sent_home_instead_of_waiting_alone_in_a_next_one()
    {
        var server = _network.Add(new AgentServer());
        Join(server);
        server.Do(() => server.Get<GameModeBase>().DebugWin(1));
        _network.Run(5);
        var late = _network.Join(RemoteMatch.PortOf(server));

        _network.RunUntil(() => !server.App.Running, seconds: 20);

        Assert.Equal("The server is shutting down", late.Get<UIToastMessage>()._messageLabel.Text);
    }

    [Fact]
    public void A_ticket_left_from_before_is_cleared_away()
    {
        var server = _network.Add(new AgentServer());
        server.Expect("Error MatchmakingTicketMembershipLimitExceeded");
        // A ticket is waiting before the server asks for its own, hence the expected limit error.
        // Within 15 seconds the server must have cleared it and opened exactly one.
        server.Match.BackfillStatus = LocalMatch.Waiting;

        server.Run(15);

        Assert.Equal((1, true), (server.Backend.TicketsCreated, server.TicketIsOpen));
    }

    [Theory]
    [MemberData(nameof(EachCallLostOrRefused))]
    public void A_call_that_fails_is_told_and_the_server_plays_on(Calls call, bool lost)
    {
        // A lost call ends as a connection error that does not name the call; a refused one names
        // it.
        var message = lost ? "Error ConnectionError: The backend does not answer." : $"Error Unknown: The backend refused {call}.";
        var server = _network.Add(new AgentServer());
        server.Expect(message);
        (server.Backend.Silent, server.Backend.Failing) = lost ? (call, Calls.None) : (Calls.None, call);
        server.Run(2);
        // A quiet server makes neither cancelling call, so the test brings them about: a matched
        // ticket leads to CancelTicket, the match's end to CancelAll.
        if (call == Calls.CancelTicket)
            server.Match.BackfillStatus = PlayFabMatchmaking.TicketStateMatched;
        if (call == Calls.CancelAll)
            Post(new ServerMatchEndedEvent(1, 0, 0));

        server.RunUntil(() => server.Logged.Contains(message), seconds: 40);
        server.Backend.Silent = server.Backend.Failing = Calls.None;
        // Once the backend answers again a ticket must open, except after CancelAll, where the
        // match is over, and after GetEntityToken, where the test does not wait for one.
        if (call is not (Calls.GetEntityToken or Calls.CancelAll))
            server.RunUntil(() => server.TicketIsOpen);

        Assert.True(RemoteMatch.FighterOf(Join(server))!.Vitals.IsAlive);
    }

    [Fact]
    public void An_agent_out_of_reach_is_logged_and_the_server_plays_on()
    {
        var server = _network.Add(new AgentServer());
        server.Expect("The backend refused");
        // The complement of None sets every flag, so that each call to the agent fails.
        server.Agent.Failing = ~LocalAgent.Calls.None;

        Assert.True(RemoteMatch.FighterOf(Join(server))!.Vitals.IsAlive);
        // The exact count shows it if a failing call is repeated or a new one is added on this
        // path.
        Assert.Equal(3, server.Errors.Count());
    }

    /// <summary>
    /// Returns only when the guest is in play, so callers can use his fighter at once.
    /// </summary>
    TestGame Join(AgentServer server)
    {
        var guest = _network.Join(RemoteMatch.PortOf(server));
        _network.EnterPlay(guest);
        return guest;
    }
}
