using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Tests;

public sealed class SlideTests
{
    static readonly Obstacle[] CoversAllRound =
        [Obstacle.Facing(0.7f, 8), Obstacle.Facing(-4, 1), Obstacle.Facing(5, 1), Obstacle.Facing(0, -5)];

    static void At(Pilot pilot, float x, float z, float within = 0.05f) =>
        Assert.True(Vector2.Distance(new(x, z), pilot.Position.XZ) <= within, $"Expected ({x}, {z}), found {pilot.Position}");

    static void SlideTo(float x, float z, CoverMoveType kind = CoverMoveType.SlideFront) =>
        Post(new RequestSlideEvent(new CoverMoveData(new(x, 0, z), kind)));

    [Theory]
    [InlineData("W", CoverMoveType.SlideFront, 0.7f, 8)]
    [InlineData("A", CoverMoveType.SlideLeft, -4, 1)]
    [InlineData("D", CoverMoveType.SlideRight, 5, 1)]
    [InlineData("S", CoverMoveType.SlideBack, 0, -5)]
    public void The_slide_key_ends_crouched_against_the_cover_of_that_direction(string key, CoverMoveType kind, float x, float faceZ)
    {
        using var yard = new PracticeYard(CoversAllRound);
        var slides = new EventLog<SlideStartedEvent>();

        yard.Pilot.Slide(key);
        yard.Pilot.FinishSlide();

        Assert.Equal(kind, Assert.Single(slides).MoveDestination.MoveType);
        At(yard.Pilot, x, faceZ - 0.31f);
        Assert.True(yard.Pilot.Stance.Has(Stance.Crouching | Stance.CanLeanOut));
        Assert.Null(yard.Errors.FirstOrDefault());
    }

    [Fact]
    public void A_held_run_key_neither_breaks_off_the_slide_nor_keeps_the_fighter_from_ducking()
    {
        using var yard = new PracticeYard(CoversAllRound);
        Pilot.Hold("W");
        yard.Run(0.2f);
        yard.Pilot.Slide();
        yard.Pilot.FinishSlide();

        At(yard.Pilot, 0.7f, 7.69f);
        Assert.True(yard.Pilot.Stance.Has(Stance.Crouching));
    }

    [Fact]
    public void In_the_open_it_is_a_roll_and_after_a_teleport_the_search_starts_at_the_new_place()
    {
        using var yard = new PracticeYard();
        yard.Pilot.Slide("D");
        Assert.True(yard.Pilot.Stance.Has(Stance.RollRight));
        yard.Pilot.FinishSlide();
        At(yard.Pilot, 6, 0);

        yard.Pilot.Place(new(-20, 0, 10));
        yard.Pilot.Slide("S");
        yard.Pilot.FinishSlide();
        At(yard.Pilot, -20, 4);
    }

    [Fact]
    public void Of_ten_units_six_are_run_and_a_pause_does_not_stall_the_slide()
    {
        using var yard = new PracticeYard();
        SlideTo(0, 10);
        Time.Scale = 0;
        yard.Step(20);
        Time.Scale = 1;

        yard.RunUntil(() => !yard.Pilot.Stance.Has(Stance.RunningDuringSlide));
        Assert.InRange(yard.Pilot.Position.Z, 6, 6.4f);
        Assert.Equal(4, yard.Pilot.Fighter.Need<PlayerSlidesController>().GetRunDistance([default, new(2, 0, 0), new(2, 0, 6)]));
        yard.Pilot.FinishSlide();

        SlideTo(15, 10);
        Assert.False(yard.Pilot.Sliding);
        Assert.Contains(yard.Logged, text => text.StartsWith("Path too long: 15", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false, new[] { 0f, 0 })]
    [InlineData(true, new[] { 0f, 1, 2, 3 })]
    public void One_move_can_be_queued_and_with_the_combo_perk_any_up_to_a_roll_each_faster(bool perk, float[] extraSpeeds)
    {
        using var yard = new PracticeYard();
        yard.Pilot.Equip(perk ? Perk.Combo : 0);
        var (paths, stops) = (new EventLog<FollowPathEvent>(), new EventLog<SlideStoppedEvent>());
        for (var move = 1; move <= 5; move++)
            SlideTo(0, 4 * move, move == 4 ? CoverMoveType.RollFront : CoverMoveType.SlideFront);

        yard.Pilot.FinishSlide();

        Assert.Equal(extraSpeeds, paths.Select(path => path.Speed - yard.Get<SlidesSettingsSO>().BaseSlideSpeed));
        Assert.Single(stops);
        At(yard.Pilot, 0, 4 * extraSpeeds.Length);
    }

    [Fact]
    public void A_second_press_during_a_slide_leads_on_from_its_end()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0.7f, 8), Obstacle.Facing(5, 8.5f));
        yard.Pilot.Slide();
        yard.Run(0.3f);
        yard.Pilot.Slide("D");
        yard.Pilot.FinishSlide();
        At(yard.Pilot, 5, 8.19f);
    }

    [Theory]
    [InlineData(5, 1.6f)]
    [InlineData(1, 0.6f)]
    public void With_the_perk_a_side_swipe_is_a_dodge_that_stops_at_a_wall(float wallX, float endX)
    {
        using var yard = new PracticeYard(new Obstacle(new(wallX + 0.5f, 0, 0), new(1, 3, 8), Wall: true));
        yard.Pilot.Equip(Perk.Dodges);
        Pilot.Hold("D");
        yard.Pilot.Slide();
        Assert.True(yard.Pilot.Stance.Has(Stance.Dodging));

        yard.RunUntil(() => !yard.Pilot.Stance.Has(Stance.Dodging));
        At(yard.Pilot, endX, 0);
    }

    [Fact]
    public void A_slide_into_a_place_that_is_taken_ends_soon_in_front_of_whoever_stands_there()
    {
        using var yard = new PracticeYard();
        yard.SpawnDummy(new(0.01f, 0, 4), yaw: 0, team: 1);
        SlideTo(0, 4.2f);
        yard.Run(0.8f);
        Assert.False(yard.Pilot.Sliding);
    }

    [Fact]
    public void A_bot_slides_to_a_cover_and_slows_down_where_its_way_turns()
    {
        using var yard = new PracticeYard(Obstacle.Facing(10, 5));
        var bot = yard.SpawnDummy(new(5, 0, 4), yaw: 0, team: 1).SceneObject;
        var slides = new EventLog<SlideStartedEvent>();

        bot.Need<BotPlayerSlidesController>().SlideToPosition(new(10, 0, 5));
        yard.Run(1.5f);
        Assert.Equal(CoverMoveType.SlideRight, Assert.Single(slides).MoveDestination.MoveType);
        Assert.True(bot.Need<PlayerStance>().IsInCover());

        bot.Need<PlayerCharacterContainer>(In.Children).Rotate(Quaternion.Identity);
        bot.Need<BotPlayerPathFollower>().StartNavMeshAgentMovement(bot.Position + Vector3.Left * 6, speed: 6, false, 10);
        yard.App.Step(1 / 60f);
        Assert.Equal(0.58333f * 6, bot.Need<Agent>().Speed, 0.01f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(12, 1)]
    public void Lifting_the_stick_finger_is_a_slide_only_if_it_was_moving(float pixels, int slides)
    {
        using var yard = new PracticeYard();
        var started = new EventLog<SlideStartedEvent>();
        Cursor.Locked = false;
        Controls.Point(1, new(300, 300), true);
        yard.Step();
        Post(new StartAcceptingJoystickMovementEvent(Controls.Fingers[0]));
        Post(new MovePointerEvent(new(0, 0.1f)));
        Controls.Point(1, new(300, 300 + pixels * 4), true);
        yard.Step();
        Controls.Point(1, new(300, 300 + pixels * 5), false);
        yard.Step();
        Assert.Equal(slides, started.Count);
    }

    [Fact]
    public void A_new_path_cancels_the_old_one_first_and_a_blocked_one_is_given_up()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.31f, width: 8));
        var cancelled = new EventLog<FollowPathCancelledEvent>();
        var follower = yard.Pilot.Fighter.Need<PlayerPathFollower>();

        follower.StartMovement([new(5, 0, -5)], 3, false, id: 1, 10);
        follower.StartMovement([new(0, 0, 5)], 3, false, id: 2, 10);
        yard.Step(4);
        Assert.Equal([1], cancelled.Select(e => e.RequestId));
        yard.Step();
        Assert.Equal([1, 2], cancelled.Select(e => e.RequestId));
    }
}
