namespace Zarvel.Game.Tests;

public sealed class SpawningTests
{
    [Fact]
    public void EveryNetworkedClassIsWellFormed()
    {
        GeneratedNetworkCode.InitReadWriters();
        Assert.Empty(NetworkSchemas.ClassesIn(typeof(NewNetworkManager).Assembly).Select(NetworkSchemas.Mistake).OfType<string>());
    }

    [Fact]
    public void TheHostsPlayerOwnsAFighterOnTheTeamOfHisSeat()
    {
        using var match = new TestMatch(new MatchPlan { Team = 2, Bots = false });
        match.Step(2);

        Assert.Equal((true, 2), (match.Player.HasAuthority, match.Player.TeamId));
        Assert.Equal(UserRepresentation.Instance.User.Id, match.Player.Identity.UserIdentity?.Id);
        Assert.False(Scenes.Find<PlayerSpawner>()!.HasAuthority);
        Assert.Empty(match.Errors);
    }

    [Fact]
    public void ASpawnerGivesOnePlayerObjectAndNoneForATeamThatIsNotThere()
    {
        using var game = new TestGame();
        game.Run(1);
        game.Get<GameLauncher>().StartLocalServer(GameLaunchSettings.Default);
        game.RunUntil(() => Scenes.Find<PlayerSpawner>() is { HasAuthority: true });
        PlayerSpawner spawner = Scenes.Find<PlayerSpawner>()!;

        spawner.SpawnPlayer(3);
        spawner.SpawnPlayer(1);
        spawner.SpawnPlayer(2);
        spawner.SpawnSpectator();
        game.Step(3);

        Assert.Equal(1, Assert.Single(Scenes.FindAll<PlayerTeamController>()).TeamId);
        Assert.Contains("Invalid team id: 3", Assert.Single(game.Errors));
    }

    [Theory]
    [InlineData(2, new[] { PlayerSpawnType.DeathCam, PlayerSpawnType.Player })]
    [InlineData(4, new[] { PlayerSpawnType.DeathCam, PlayerSpawnType.Spectator, PlayerSpawnType.Player })]
    public void TheDeathCameraGivesWayToSpectatingUnlessTheRespawnComesFirst(float secondsDead, PlayerSpawnType[] modes)
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick });
        match.RunUntil(TerritoryLimitedZoneModeManager.GamePhase.Attack);
        match.Run(1);
        var changes = new EventLog<PlayerModeChangedEvent>();

        Post(new LocalPlayerKilledEvent());
        match.Run(secondsDead);
        Post(new LocalPlayerRespawnedEvent());
        match.Run(3);

        Assert.Equal(modes, changes.Select(change => change.PlayerSpawnType));
    }

    [Theory]
    [InlineData(2, 0.5f, 2)]
    [InlineData(1, 3, 3)]
    public void ATimedStateIsNeverShortened(float first, float second, float lasts)
    {
        using var match = new TestMatch(new MatchPlan { Bots = false });
        PlayerStateController states = match.Player.SceneObject.Need<PlayerStateController>();
        float start = Time.Now;

        states.ApplyState(PlayerStateType.Slowdown, first);
        states.ApplyState(PlayerStateType.Slowdown, second);
        match.RunUntil(() => !states.IsAffectedBy(PlayerStateType.Slowdown));

        Assert.Equal(lasts, Time.Now - start, 0.03f);
    }
}
