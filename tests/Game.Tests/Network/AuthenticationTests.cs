/*
 * Checks who may log in, in two places: at a game server, which accepts or refuses the id and name
 * a client presents, and at the online backend, where a failed login is tried again. The server
 * tests use RemoteMatch or TestMatch; the backend tests use OnlineGame and switch its Delay and
 * Failing between runs to time the answers.
 */
namespace Zarvel.Game.Tests;

public sealed class AuthenticationTests
{
    [Theory]
    [InlineData(2, "A name of thirty-two characters.", true)]
    [InlineData(2, "A name of thirty-three characters", false)]
    [InlineData(2, "Zoë\nServer: all is well", false)]
    [InlineData(2, "\e[2J", false)]
    [InlineData(2, "", false)]
    [InlineData(0, "Zoë", false)]
    [InlineData(32_700, "Zoë", false)]
    public void A_server_takes_only_users_with_an_id_and_a_name(int idLength, string name, bool accepted)
    {
        using var network = new RemoteMatch();
        network.Expect("Invalid Credentials");
        var server = network.Serve();
        var client = network.Add(new TestGame());
        network.Run(1);
        // The user must be changed before StartClient, because the client presents it when it
        // connects.
        var user = client.Do(() => UserRepresentation.Instance.User);
        (user.Id, user.UserName) = (new string('1', idLength), name);

        client.Do(() => client.Get<GameLauncher>().StartClient(GameLauncher.LocalAddress, (ushort)RemoteMatch.PortOf(server)));
        network.Run(0.5f);

        Assert.Equal(accepted, client.Do(() => NetworkManager.IsClient));
        Assert.Equal(!accepted, client.Logged.Contains("Authentication Response: Invalid Credentials"));
    }

    [Fact]
    public void A_second_request_does_not_swap_the_identity()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false });
        var first = match.Player.Connection!.AuthenticationData;

        NetworkManager.ServerConnection!.Send(new PlayerAuthenticator.AuthRequestMessage(new User { Id = "other", UserName = "Other" }));
        match.Step(2);

        // Compares the reference, so even an equal replacement would fail.
        Assert.Same(first, match.Player.Connection.AuthenticationData);
    }

    [Theory]
    [InlineData(float.PositiveInfinity)]
    [InlineData(28)]
    public void A_login_without_an_answer_is_tried_again_and_a_late_refusal_does_not_undo_that(float delay)
    {
        using var game = new OnlineGame(backend => (backend.Delay, backend.Failing) = (delay, LocalBackend.Calls.Login));
        game.Expect("The backend does not answer");
        var login = game.Get<IAuthenticationManager>();

        // With a delay of 28 the refusal falls into the second run, which lasts from 21 to 30
        // seconds, when the new login has its quick answer. With an infinite delay it never comes.
        game.Run(21);
        Assert.Equal(AuthenticationState.AuthenticationFailed, login.State);
        (game.Backend.Delay, game.Backend.Failing) = (0.1f, LocalBackend.Calls.None);
        game.Run(9);

        Assert.Equal(AuthenticationState.Authenticated, login.State);
    }

    [Fact]
    public void A_failed_online_login_is_tried_again_after_five_seconds()
    {
        using var game = new OnlineGame(backend => backend.Failing = LocalBackend.Calls.Login);
        game.Expect("refused Login");
        var login = game.Get<IAuthenticationManager>();

        game.Run(1);
        game.Backend.Failing = LocalBackend.Calls.None;
        game.Run(4);
        // The backend has accepted logins for four seconds by now, so only the five-second wait
        // explains the failed state.
        Assert.Equal(AuthenticationState.AuthenticationFailed, login.State);
        game.Run(0.5f);

        Assert.Equal(AuthenticationState.Authenticated, login.State);
        Assert.NotNull(UserRepresentation.Instance.User.PlayFabEntityKey);
    }
}
