namespace Zarvel.Game.Tests;

public sealed class SummaryLoadingTests : IDisposable
{
    readonly RemoteMatch _network = new();

    public void Dispose() => _network.Dispose();

    [Fact]
    public void Who_comes_straight_from_his_match_sees_the_summary_at_its_own_quality()
    {
        using var game = new TestGame();
        Quality.Level = 0;

        game.ShowSummary(localTeam: 1, winner: 1);

        Assert.Equal(game.Get<QualitySettingsSO>().ForThisDevice.SummaryQualityLevel, Quality.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_server_takes_its_guest_to_the_summary_where_OK_leaves_it(bool dedicated)
    {
        var server = dedicated ? _network.Serve() : _network.Add(new TestMatch(new MatchPlan { Bots = false }));
        var guest = _network.Join(RemoteMatch.PortOf(server));
        _network.EnterPlay(guest);
        guest.Do(() => Quality.Level = 0);

        server.Do(() => Scenes.Find<NetworkManager>()!.ChangeScene(ScenePaths.SummaryLoading));
        _network.Run(0.8f);
        Assert.Equal(ScenePaths.SummaryLoading, guest.Do(() => Scenes.Active.Path));
        Assert.Null(server.Do(() => Scenes.Find<Spectator>() ?? (Component?)Scenes.Find<PlayerTeamController>()));

        _network.RunUntil(() => guest.Do(() => Scenes.Find<SummaryPlayer>() is not null && TestProgram.Reachable("Ok") is not null));
        Assert.Equal(guest.Get<QualitySettingsSO>().ForThisDevice.SummaryQualityLevel, guest.Do(() => Quality.Names[Quality.Level]));
        Assert.Equal(dedicated, server.Do(() => Scenes.Find<Widget>()) is null);
        Assert.Contains(server.Logged, line => line.Contains("ChangeSceneComplete") && line.Contains(SummaryScene.Path));

        guest.Do(() => TestProgram.Reachable("Ok")!.Click());
        _network.RunUntil(() => guest.Do(() => Scenes.Active.Path) == ScenePaths.Client);
        Assert.False(guest.Do(() => NetworkManager.IsClient));
    }
}
