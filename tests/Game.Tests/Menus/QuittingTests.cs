/*
 * Closes the game at each station of a match in turn and checks that the next start finds the same
 * career. Every program runs on the folder of one TestApp that outlives them, so earnings carry
 * over from pass to pass. GoTo replays the way from the start to the wanted station.
 */
namespace Zarvel.Game.Tests;

public sealed class QuittingTests
{
    public enum Station { Splash, Menu, Matchmaking, Match, Result, Summary, WayBack }

    [Fact]
    public void A_player_who_closes_the_window_at_any_station_finds_everything_at_the_next_start()
    {
        using var keeper = new TestApp();
        Career? left = null;
        foreach (var station in Enum.GetValues<Station>())
        {
            using (var game = new TestProgram(keeper.App.Setup.Folder))
            {
                GoTo(station, game);
                // Read while the game still runs; leaving the block disposes it, which stands for
                // closing the window.
                left = game.Career;
                Assert.Empty(game.Errors);
            }

            using var next = new TestProgram(keeper.App.Setup.Folder);
            next.RunToMenu();
            Assert.Equal((station, left), (station, next.Career));
            Assert.Empty(next.Errors);
        }

        // Equal careers would prove little if nothing had been earned.
        Assert.True(left is { Coins: > 0, Fame: > 500 }, $"{left} has earned something.");
    }

    static void GoTo(Station station, TestProgram game)
    {
        TestProgram.ShortenMatches(seconds: 2);
        var ended = new EventLog<ServerMatchEndedEvent>();
        Action[] legs =
        [
            () => game.Run(1),
            game.RunToMenu,
            () => game.Click("Play"),
            () => game.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true }),
            () =>
            {
                // Nothing counts for somebody who only stands about, or is alone.
                game.RunUntil(() => game.Get<GameModeBase>().CurrentPhase == GamePhase.Attack);
                Post(new ServerWeaponShootEvent(LocalPlayerTeamController.LocalController!.Identity, default));
                game.RunUntil(() => ended.Count > 0, seconds: 600);
            },
            () => game.RunUntil(() => TestProgram.Reachable("Ok") is not null, seconds: 60),
            () => game.Click("Ok"),
        ];
        // Legs and stations share one order: Menu (1) runs two legs, WayBack (6) all seven. A new
        // station needs its leg at the same position.
        foreach (var leg in legs[..((int)station + 1)])
            leg();
    }
}
