/*
 * Checks when a fighter counts as seen, first by events that tell who sees whom, then by the
 * tracker's own look at the scene. LocalVisibility is what the player himself sees, while Visible
 * also depends on the watcher being alive and an enemy.
 */
namespace Zarvel.Game.Tests;

public sealed class VisibilityTests : FiringRange
{
    [Fact]
    public void A_fighter_is_visible_while_any_enemy_who_is_still_there_sees_him()
    {
        var seen = Player.SceneObject.Need<PlayerVisibilityComponent>();
        var (first, second, friend) = (Dummy(new(0, 0, 9)), Dummy(new(2, 0, 9)), Dummy(new(4, 0, 9), team: 1));

        // The friend goes first, while nobody else sees the player, so a true could come only from
        // him.
        Assert.False(After(friend, sees: true));
        Assert.True(After(first, sees: true));
        Assert.True(After(second, sees: true));
        // The second enemy still sees him, so one lost view is not enough.
        Assert.True(After(first, sees: false));

        // He leaves without ever reporting that he lost sight, so his view must lapse with him.
        NetworkManager.Despawn(second.SceneObject);
        Step(3);
        Assert.False(seen.Visible);

        bool After(PlayerTeamController seer, bool sees)
        {
            Post(new ServerSetVisibilityEvent(seen, seer.SceneObject.Need<PlayerVisibilityComponent>(), sees));
            return seen.Visible;
        }
    }

    [Fact]
    public void Whoever_has_fallen_gives_away_nobody_whom_he_watches()
    {
        var enemy = Dummy(new(0, 0, 9)).SceneObject.Need<PlayerVisibilityComponent>();
        Run(0.5f);
        Assert.True(enemy.Visible);

        Player.Vitals.Suicide();
        Run(0.5f);
        Assert.True(enemy.LocalVisibility);
        Assert.False(enemy.Visible);
    }

    /// <summary>
    /// In turn: before the wall at z = 20, behind the player's back, and beyond the wall.
    /// </summary>
    [Theory]
    [InlineData(0, 10, true)]
    [InlineData(0, -10, false)]
    [InlineData(0, 30, false)]
    public void The_tracker_sees_what_is_on_screen_and_before_the_wall(float x, float z, bool visible)
    {
        Block(new Vector3(0, 0, 20), new Vector3(10, 4, 1), GameLayers.Wall);
        var enemy = Dummy(new Vector3(x, 0, z)).SceneObject.Need<PlayerVisibilityComponent>();
        Assert.Equal(visible, Player.SceneObject.Need<VisibilityTracker>().IsPlayerVisible(enemy));
    }
}
