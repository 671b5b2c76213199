/*
 * Drives the player of a PracticeYard and reads back what his animation makes of it. One test
 * turns the character between two calls of CalculateRotationMagnitude; the other slides him to a
 * low cover, steps him off it again and lists the fades and body moves seen on the way.
 */
using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Game.Tests;

public sealed class FighterAnimationTests
{
    [Theory]
    [InlineData(30, 1.5f)]
    [InlineData(330, -1.5f)]
    [InlineData(0.05f, 0)]
    public void A_turn_within_one_frame_counts_in_twenties_of_degrees(float degrees, float magnitude)
    {
        using var yard = new PracticeYard();
        var animation = yard.Player.Get<PlayerAnimationController>()!;
        // This first result is dropped: the call only sets the facing from which the next one
        // measures. After it, 330 degrees counts as -30 and gives -30 / 20 = -1.5, while 0.05 is
        // small enough to count as no turn.
        animation.CalculateRotationMagnitude();

        yard.Player.Get<PlayerCharacterContainer>(In.Children)!.SceneObject.Rotate(0, degrees, 0);

        Assert.Equal(magnitude, animation.CalculateRotationMagnitude());
    }

    [Fact]
    public void Sliding_to_a_low_cover_ends_hidden_and_facing_it_with_one_fade_in_and_one_out()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 6, height: 1));
        var animator = yard.Player.Get<PlayerAnimationController>()!.Animator!;
        List<int> fades = [];
        HashSet<BodyMove> moves = [];
        yard.App.On(Stage.LateSteps, () =>
        {
            moves.Add((BodyMove)animator.GetInteger(Param.Move));
            // The bound is one and a half frames at 45 a second, as a share of the idle's length,
            // so a fade that lasts many frames is listed only as it begins.
            if (animator.Layers[0] is { InTransition: true, NextPhase: < 1.5f / 45 / FighterAnimations.IdleSeconds } fading)
                fades.Add(fading.NextState);
        });

        yard.Pilot.Slide();
        yard.Pilot.FinishSlide();
        yard.Run(1);
        Assert.InRange(yard.Player.Get<PlayerCollidersController>()!.Colliders.Max(box => box.Bounds.Max.Y), 0.7f, 1);
        Assert.Equal(0, animator.SceneObject.Forward.Yaw, tolerance: 1);

        yard.Pilot.Press(1.5f, "S");
        Assert.Equal([Animator.Hash(CoverCrouchedState), Animator.Hash(FreeMovementState)], fades);
        Assert.Equal([BodyMove.None, BodyMove.Slide], moves);
        Assert.Empty(yard.Errors);
    }
}
