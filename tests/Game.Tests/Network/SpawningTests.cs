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
}
