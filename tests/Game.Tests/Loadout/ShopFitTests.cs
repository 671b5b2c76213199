namespace Zarvel.Game.Tests;

public sealed class ShopFitTests
{
    public static TheoryData<string> Modes => [.. ModeParts.Names];

    [Theory]
    [MemberData(nameof(Modes))]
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

    [Fact]
    public void A_window_hears_of_every_hero_and_gun_of_the_first_shop_before_that_opens()
    {
        using var match = new TestMatch();
        string[] ahead = [.. Scenes.Find<PicturesAhead>()!.Names];

        match.RunUntil(GamePhase.Warmup);
        match.Run(1);

        var pictures = Canvases.BackToFront().ToList().SelectMany(canvas => canvas.BackToFront).OfType<Picture>();
        string[] portraits = [.. pictures.Select(picture => picture.Sprite?.Name ?? "").Where(name => Resources.Load<Portrait>(name) is not null)];
        Assert.Contains(portraits, name => name.StartsWith("Cards/"));
        Assert.Contains(portraits, name => name.StartsWith("Weapons/"));
        Assert.DoesNotContain(portraits.Except(ahead), name => !name.StartsWith("Avatars/"));
    }
}
