using static Zarvel.Game.Player.PlayerStance;
using static Zarvel.Testing.PracticeYard;

namespace Zarvel.Game.Tests;

public sealed class MovementTests
{
    [Fact]
    public void A_hosted_fighter_runs_is_stopped_by_a_wall_and_ducks_under_a_ray_behind_a_low_cover()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 9, width: 10, height: 4) with { Wall = true }, Obstacle.Facing(-15, 0.4f));
        var pilot = yard.Pilot;

        pilot.Press(1, "W");
        Assert.InRange(pilot.Position.Z, 5, 7);
        Assert.True(pilot.Fighter.Need<CharacterController>().Grounded);
        yard.Run(0.5f);
        var standing = HitFromBehind(1.6f);
        Assert.Contains("Head", standing.Collider?.SceneObject.Name);

        pilot.Press(1, "W");
        Assert.Equal(9 - 0.31f, pilot.Position.Z, 0.01f);

        pilot.Place(new(-15, 0, 0));
        Assert.True(pilot.Stance.Has(Stance.Crouching));
        Assert.False(HitFromBehind(1.6f).Found);
        Assert.Null(yard.Errors.FirstOrDefault());

        Hit HitFromBehind(float height) =>
            Physics.Cast(pilot.Position + new Vector3(0, height, -3), Vector3.Forward, 4, LayerMask.Of(GameLayers.LocalPlayerCollider));
    }

    [Fact]
    public void A_key_moves_the_fighter_within_two_frames_and_its_release_ends_the_run()
    {
        using var yard = new PracticeYard();
        Pilot.Hold("W");
        yard.Step(2);
        Assert.True(yard.Pilot.Position.Z > 0.1f);

        Pilot.Release("W");
        yard.Step();
        Assert.False(yard.Pilot.Fighter.Need<PlayerMovementController>().Moving);
    }
}
