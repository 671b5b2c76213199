using static Zarvel.Testing.Thumbs;

namespace Zarvel.Game.Tests;

public sealed class BallButtonsTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_the_carrier_has_the_buttons_that_drop_and_throw_the_ball(bool throws)
    {
        using var match = new TestMatch(MatchPlan.Of("Ball") with { Bots = false });
        new Pilot(match).WaitForTheFight();
        NavigationManager.ChangeNavigationType(NavigationType.Classic);
        var (thumbs, balls) = (new Thumbs(match), match.Get<BallManager>());
        Assert.Equal(0, Scenes.Live<UIClassicNavigationBallButton>().Length);

        balls.Equip(match.Player.SceneObject.Need<PlayerBallController>());
        match.Run(0.3f);
        thumbs.Tap(throws ? On<UIClassicNavigationThrowBallButton>() : On<UIClassicNavigationDropBallButton>());
        if (throws)
            thumbs.Tap(On<UIClassicNavigationThrowButton>());
        match.Run(0.5f);

        Assert.Equal((false, 0), (balls.IsBallPickedUp, Scenes.Live<UIClassicNavigationBallButton>().Length));
    }
}
