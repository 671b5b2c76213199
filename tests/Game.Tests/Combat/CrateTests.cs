/*
 * Checks how a stack of two crates breaks, sinks and grows back, in one match and across a
 * network. The tests take the lower and upper crate from a SightsTour, break them by shots or
 * DealDamage, and let time pass before they look at life, collider and height. Starting positions
 * are noted before any damage, since the crates trade places.
 */
namespace Zarvel.Game.Tests;

public sealed class CrateTests
{
    [Fact]
    public void Shots_break_the_lower_crate_the_upper_one_falls_and_the_broken_one_returns_on_top()
    {
        using var tour = new SightsTour();
        var (lower, upper) = (tour.Bottom, tour.Top);
        var (floor, above) = (lower.SceneObject.Position, upper.SceneObject.Position);
        var shooting = tour.Player.SceneObject.Need<PlayerShootingController>();
        HashSet<string> looks = [];
        // The look is read before the shot, so the set gathers the stages of a crate that still
        // stands. The cap of 100 ends the loop if shots do no harm.
        for (var shot = 0; shot < 100 && lower.IsAlive; shot++)
        {
            looks.Add(lower.Get<Renderer>()!.SharedMaterials[0].Name);
            shooting.ServerShoot(tour.Player.SceneObject.Position + Vector3.Up, lower.Collider.Bounds.Centre, default, false);
        }
        Assert.Equal(["BoxWhole", "BoxCracked", "BoxBroken", "BoxWrecked"], looks);

        tour.Run(1);
        Assert.Equal((0, false, floor), (lower.LifePoints, lower.Collider.Enabled, upper.SceneObject.Position));
        Assert.DoesNotContain(Scenes.Live<EffectPlayer>().ToArray(), mark => mark.SceneObject.Parent?.Name == WeaponTemplates.BulletHole);
        // The broken crate returns where the upper one used to be, not in its own old slot.
        tour.Run(lower.Settings.RegenerationTimer + 1);
        Assert.Equal((true, above), (lower.IsAlive, lower.SceneObject.Position));
    }

    [Fact]
    public void No_crate_falls_on_a_fighter_in_its_slot_but_a_new_round_brings_all_back()
    {
        using var tour = new SightsTour();
        var floor = tour.Bottom.SceneObject.Position;
        tour.Bottom.DealDamage(1000);
        tour.Top.DealDamage(1000);
        tour.Player.Respawn(floor, default);
        // The player stands in the lower slot, so both crates must stay away well past the timer.
        tour.Run(tour.Top.Settings.RegenerationTimer + 3);
        Assert.False(tour.Bottom.IsAlive || tour.Top.IsAlive);

        Post(new RoundStartedEvent());
        Assert.True(tour.Bottom.IsAlive && tour.Top.IsAlive);
        // Sorted, because either crate may end up below.
        Assert.Equal([0, 1.2f], new[] { tour.Bottom, tour.Top }.Select(crate => crate.SceneObject.Position.Y).Order());
    }

    [Fact]
    public void A_guest_finds_the_stack_as_it_is_and_sees_it_grow_again()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new SightsTour());
        host.Bottom.DealDamage(1000);
        host.Run(1);
        var guest = network.Join(RemoteMatch.PortOf(host));
        network.EnterPlay(guest);
        var (lower, upper) = (RemoteMatch.TwinAt(guest, host.Bottom), RemoteMatch.TwinAt(guest, host.Top));
        Assert.Equal((false, true), (lower.Collider.Enabled, upper.Collider.Enabled));
        // The guest joined after the fall, so he has to learn this height from the host's present
        // state.
        Assert.Equal(0, upper.SceneObject.Position.Y, 0.02f);

        network.RunUntil(() => lower.Collider.Enabled);
        network.Run(1);
        Assert.Equal(1.2f, lower.SceneObject.Position.Y, 0.02f);
    }
}
