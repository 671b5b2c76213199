using Calls = Zarvel.Game.Network.LocalBackend.Calls;

namespace Zarvel.Game.Tests;

public sealed class MatchmakingScreenTests
{
    [Theory]
    [InlineData("Queue", "2vs2", MatchType.None)]
    [InlineData("League", "CityOpen", MatchType.League)]
    [InlineData("Tournament", "LeagueEliminations", MatchType.Tournament)]
    public void It_names_its_search_and_launches_what_is_found(string kind, string title, MatchType launched)
    {
        using var game = new TestGame();
        var screen = Open(game);
        if (kind == "League")
            screen.Set(new SubLeagueIdentifier { LeagueType = LeagueType.CityOpen });
        else if (kind == "Tournament")
            screen.Set(new TournamentMetadata { TournamentType = TournamentType.LeagueEliminations });
        else
            screen.Set("2vs2");
        game.Step();
        Assert.Equal((title, "Looking for match"), (screen._queueText!.Text, screen._stateText!.Text));

        game.RunUntil(() => NetworkManager.IsServer);

        Assert.Equal(launched, game.Get<GameLauncher>().LastLaunchedGame!.MatchMetadata.MatchType);
    }

    [Theory]
    [InlineData("", Calls.None, "Queue not set. Use Set method.")]
    [InlineData("4vs4", Calls.CreateTicket, "The backend refused CreateTicket.")]
    public void It_closes_when_it_cannot_search(string queue, Calls failing, string error)
    {
        using var game = new OnlineGame(backend => backend.Failing = failing);
        game.Expect(error);
        Open(game).Set(queue);

        game.Run(2);

        Assert.False(game.Get<ActivityManager>().HasActivity());
        Assert.Contains(error, game.Logged);
    }

    [Fact]
    public void Online_it_stays_until_the_backend_has_cancelled()
    {
        using var game = new OnlineGame(backend => backend.SecondsToMatch = 1000);
        var screen = Open(game);
        screen.Set("4vs4");
        game.Run(1);

        game.Tap("Escape");
        Assert.Equal((false, true), (screen._cancelButton.Interactable, game.Get<ActivityManager>().HasActivity()));
        game.Run(7);

        Assert.False(game.Get<ActivityManager>().HasActivity());
    }

    static MatchmakingActivity Open(TestGame game)
    {
        Scenes.Register(ScenePaths.Client, scene => scene.Add(new CommonSceneInstaller()));
        Scenes.Load(ScenePaths.Client);
        game.Run(1);
        return game.Get<ActivityManager>().Create(MatchmakingActivity.Path).SceneObject.Need<MatchmakingActivity>();
    }
}
