namespace Zarvel.Game.Tests;

public sealed class ShopFitTests
{
    [Theory]
    [InlineData("Yard")]
    [InlineData("Ball")]
    [InlineData("Territory")]
    [InlineData("LimitedZone")]
    [InlineData("Domination")]
    public void Both_pages_fit_beside_the_heroes_and_below_the_score_of(string mode)
    {
        using var match = new TestMatch(MatchPlan.Of(mode) with { Bots = false });
        var shop = Scenes.Find<UIShopManager>()!;
        match.RunUntil(() => match.Rules.RoundInProgress);
        match.Run(12);
        Post(new AddMoneyEvent(99999, match.Player.Identity.MappedNetId));
        Post(new LocalOpenShopEvent());

        foreach (var turn in (Action[])[() => { }, shop.ScrollRight])
        {
            turn();
            match.Run(1);
            Assert.True(shop.IsLive);
            Assert.Empty(LayoutFaults.Find());
        }
    }
}
