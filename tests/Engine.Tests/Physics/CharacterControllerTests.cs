namespace Zarvel.Engine.Tests;

public sealed class CharacterControllerTests : PhysicsYard
{
    static CharacterController Walker(Vector3 at = default)
    {
        var walker = Place(new CharacterController(), at);
        walker.Move(Vector3.Down);
        return walker;
    }

    /// <summary>Returns the frames spent in the air.</summary>
    static int Walk(CharacterController walker, Vector3 step, int frames) => Enumerable.Range(0, frames).Count(_ =>
    {
        if (!walker.Grounded)
            walker.Move(Vector3.Down * 0.2f);
        walker.Move(step);
        return !walker.Grounded;
    });

    [Fact]
    public void Velocity_shows_the_last_move_alone()
    {
        var walker = Place(new CharacterController(), new(0, 0.2f, 0));
        walker.Move(new(0, -0.218f, 0));
        walker.Move(new(0.1f, 0, 0));
        Near(new(4.5f, 0, 0), walker.Velocity);
        Assert.True(walker.Grounded);
    }

    [Theory]
    [InlineData(0.29f, true)]
    [InlineData(0.35f, false)]
    [InlineData(0.95f, false)]
    public void Kerbs_are_climbed_up_to_the_step_height(float height, bool climbed)
    {
        Block(new(0, height / 2, 6), new(4, height, 8));
        var walker = Walker();
        Walk(walker, Vector3.Forward * 0.13f, 40);
        Assert.Equal(climbed, walker.SceneObject.Position.Z > 4);
        Assert.Equal(climbed ? height : 0, walker.SceneObject.Position.Y, tolerance: 0.02f);
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(40, true)]
    [InlineData(50, false)]
    public void Slopes_are_walked_both_ways_without_a_frame_in_the_air(float degrees, bool climbed)
    {
        Block(new(0, 0, 2), new(4, 0.01f, 30), new(-degrees, 0, 0));
        var walker = Walker();
        var airborne = Walk(walker, Vector3.Forward * 0.13f, 40);
        Assert.Equal(climbed, walker.SceneObject.Position.Y > 1);
        Assert.Equal(0, airborne + Walk(walker, Vector3.Back * 0.13f, 40));
    }

    [Fact]
    public void Pushed_by_whole_units_it_stands_a_skin_away_from_a_thin_wall()
    {
        Block(new(0, 1, 2.1f), new(4, 2, 0.2f));
        var walker = Walker();
        Walk(walker, Vector3.Forward, 20);
        Assert.Equal(2 - 0.31f, walker.SceneObject.Position.Z, tolerance: 0.002f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(90)]
    [InlineData(120)]
    public void It_comes_to_rest_in_a_corner(float degrees)
    {
        Block(new(0, 1, 4), new(0.2f, 2, 20), new(0, degrees / 2, 0));
        Block(new(0, 1, 4), new(0.2f, 2, 20), new(0, -degrees / 2, 0));
        var walker = Walker(new(0.2f, 0, 0));
        Walk(walker, Vector3.Forward * 0.13f, 80);
        Assert.Equal(Vector3.Zero, walker.Velocity);
    }

    [Fact]
    public void Somebody_who_is_driven_into_it_does_not_press_it_through_a_thin_wall()
    {
        Block(new(0, 1, 0.36f), new(10, 2, 0.1f));
        var (walker, intruder) = (Walker(), Walker(new(0, 0, -2)));
        intruder.SceneObject.Position = new(0, 0.01f, -0.05f);
        Walk(walker, Vector3.Zero, 5);
        Assert.InRange(walker.SceneObject.Position.Z, -1, 0.02f);
    }

    [Theory]
    [InlineData(45)]
    [InlineData(144)]
    public void Two_who_stand_in_each_other_part_gently_and_at_the_same_pace_at_any_rate(int rate)
    {
        var (walker, other) = (Walker(), Walker(new(0, 0, -0.1f)));
        for (var frame = 0; frame < rate / 5; frame++)
        {
            App.Step(1f / rate);
            walker.Move(Vector3.Zero);
        }

        Assert.Equal(0.4f, walker.SceneObject.Position.Z - other.SceneObject.Position.Z, tolerance: 0.02f);
    }

    [Fact]
    public void Very_fast_walkers_never_leave_the_yard_nor_get_into_or_onto_a_cover()
    {
        var dice = App.Random;
        foreach (var yaw in new[] { 0, 90, 180, 270 })
            Block(Quaternion.Euler(0, yaw, 0) * new Vector3(0, 2, 8), new(17, 4, 0.2f), new(0, yaw, 0));
        var covers = Enumerable.Range(0, 14)
            .Select(_ => Block(
                new(dice.Range(-7f, 7), 0.5f, dice.Range(-7f, 5)), new(dice.Range(1f, 3), 1, 0.4f), new(0, dice.Range(0, 180), 0)))
            .ToList();
        var walkers = Enumerable.Range(0, 8).Select(i => Walker(new(i - 4, 0, 7.2f))).ToList();

        for (var turn = 0; turn < 8000; turn++)
        {
            var walker = walkers[turn % walkers.Count];
            Walk(walker, dice.OnUnitCircle.OnFloor * (20 / 30f), 10);
            var at = walker.SceneObject.Position;
            Assert.True(MathF.Abs(at.X) < 8 && MathF.Abs(at.Z) < 8 && at.Y is >= 0 and < 0.05f, $"at {at}");
            Assert.DoesNotContain(covers, walker.Intersects);
        }
    }
}
