namespace Zarvel.Game.Tests;

public sealed class SpawningTests
{
    [Fact]
    public void Every_networked_class_is_well_formed()
    {
        GeneratedNetworkCode.InitReadWriters();
        Assert.Empty(NetworkSchemas.ClassesIn(typeof(NewNetworkManager).Assembly).Select(NetworkSchemas.Mistake).OfType<string>());
    }

    [Fact]
    public void The_hosts_player_owns_a_fighter_on_the_team_of_his_seat()
    {
        using var match = new TestMatch(new MatchPlan { Team = 2, Bots = false });
        match.Step(2);

        Assert.Equal((true, 2), (match.Player.HasAuthority, match.Player.TeamId));
        Assert.Equal(UserRepresentation.Instance.User.Id, match.Player.Identity.UserIdentity?.Id);
        Assert.False(Scenes.Find<PlayerSpawner>()!.HasAuthority);
        Assert.Empty(match.Errors);
    }

    [Fact]
    public void A_spawner_gives_one_player_object_and_none_for_a_team_that_is_not_there()
    {
        using var game = new TestGame();
        game.Expect("Invalid team id: 3");
        game.Run(1);
        game.Get<GameLauncher>().StartLocalServer(GameLaunchSettings.Default);
        game.RunUntil(() => Scenes.Find<PlayerSpawner>() is { HasAuthority: true });
        var spawner = Scenes.Find<PlayerSpawner>()!;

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
    public void The_death_camera_gives_way_to_spectating_unless_the_respawn_comes_first(float secondsDead, PlayerSpawnType[] modes)
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick });
        match.RunUntil(GamePhase.Attack);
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
    public void A_timed_state_is_never_shortened(float first, float second, float lasts)
    {
        using var match = new TestMatch(new MatchPlan { Bots = false });
        var states = match.Player.SceneObject.Need<PlayerStateController>();
        var start = Time.Now;

        states.ApplyState(PlayerStateType.Slowdown, first);
        states.ApplyState(PlayerStateType.Slowdown, second);
        match.RunUntil(() => !states.IsAffectedBy(PlayerStateType.Slowdown));

        Assert.Equal(lasts, Time.Now - start, 0.03f);
    }
}
