/*
 * Checks rotations, dice ranges and curves against values worked out by hand.
 */
namespace Zarvel.Engine.Tests;

public class ValueTests
{
    /// <summary>
    /// Yaw 90 turns forward to +X and pitch 90 points it down. Pitch 330 is 30 degrees upwards,
    /// hence y 0.5, and yaw 180 makes z -0.866.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(330, 180, 20, 0, 0.5f, -0.866f)]
    public void Angles_turn_right_and_down_and_read_back(float pitch, float yaw, float roll, float x, float y, float z)
    {
        var turn = Quaternion.Euler(pitch, yaw, roll);
        Assert.True(Vector3.Distance(turn * Vector3.Forward, new(x, y, z)) < 1e-3f);
        Assert.Equal(0, Quaternion.Angle(turn, Quaternion.Euler(turn.Angles)));
        // Forward alone does not show roll, so up is needed to rebuild the turn.
        Assert.Equal(0, Quaternion.Angle(turn, Quaternion.LookRotation(turn * Vector3.Forward, turn * Vector3.Up)));
    }

    [Theory]
    [InlineData(0, 3, 0, 2)]
    [InlineData(3, 0, 1, 3)]
    [InlineData(5, 5, 5, 5)]
    public void Dice_include_the_first_bound_and_exclude_the_second(int from, int to, int least, int most)
    {
        var dice = new Dice(1);
        // The fixed seed makes the throws repeatable, and 200 of them are enough to meet both
        // extremes.
        int[] throws = [.. Enumerable.Range(0, 200).Select(_ => dice.Range(from, to))];
        Assert.Equal((least, most), (throws.Min(), throws.Max()));
    }

    /// <summary>
    /// Time 2 lies halfway between the keys (1, 4) and (3, 0), which gives 2.
    /// </summary>
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0.5f, 3)]
    [InlineData(2, 2)]
    [InlineData(9, 0)]
    public void A_curve_is_straight_between_its_keys_and_flat_outside(float time, float value) =>
        Assert.Equal(value, new Curve((0, 2), (1, 4), (3, 0)).Evaluate(time));
}
