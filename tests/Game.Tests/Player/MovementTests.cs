using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Tests;

public sealed class MovementTests
{
    [Fact]
    public void Who_stops_before_a_plain_wall_keeps_facing_it()
    {
        using var yard = new PracticeYard(new Obstacle(new(3, 0, 0), new(1, 4, 10), Wall: true));
        yard.Pilot.Look(90);

        yard.Pilot.Press(1.5f, "W");
        yard.Run(1.5f);

        Assert.Equal(90, yard.Pilot.Fighter.Need<PlayerCharacterContainer>(In.Children).SceneObject.Forward.Yaw, 5.0);
    }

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

    [Theory]
    [InlineData("Saltcrane")]
    [InlineData("Fernglass")]
    [InlineData("Tramlight")]
    [InlineData("Kitefall")]
    public void Wild_keys_among_fighting_bots_never_leave_the_fighter_in_a_solid_or_in_an_endless_slide(string arena)
    {
        string[] keys = ["W", "W", "A", "S", "D", "Space", "Space", "Q", "E", "V", "MouseLeft", "MouseRight"];
        using var match = new TestMatch(new MatchPlan { Arena = arena, Settings = TestMatch.Quick });
        var (pilot, dice) = (new Pilot(match), new Dice(7));
        var solids = LayerMask.Of(GameLayers.Wall, GameLayers.Cover);
        List<float> slideStarts = [];
        _ = new EventLog<SlideStartedEvent>(e =>
        {
            if (e.SceneObjectId == pilot.Fighter.Id)
                slideStarts.Add(Time.Now);
        });
        pilot.WaitForTheFight();

        for (var change = 0; change < 900; change++)
        {
            Controls.Set(dice.Pick(keys), dice.Value < 0.45f);
            pilot.Look(dice.Range(-50f, 50));
            match.Step(dice.Range(1, 6));
            Assert.False(pilot.Sliding && Time.Now - slideStarts[^1] > 3, $"still sliding at {pilot.Position}");
            Assert.False(Physics.Touches(pilot.Position + Vector3.Up * 0.5f, 0.2f, solids), $"at {pilot.Position}");
            Assert.InRange(pilot.Position.Y, -0.01f, 0.35f);
        }

        Assert.True(slideStarts.Count > 5, $"only {slideStarts.Count} slides");
        Assert.Null(match.Errors.FirstOrDefault());
    }

    [Fact]
    public void Death_leads_through_the_death_camera_to_the_spectator_and_a_respawn_back_to_the_shoulder()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick });
        var pilot = new Pilot(match);
        pilot.WaitForTheFight();
        pilot.Slide();

        match.Player.Vitals.Suicide();
        match.Run(1);
        Assert.Equal(("Death Camera", Stance.Dead), (Driver(), pilot.Stance & (Stance.Dead | Stance.AnySlide)));
        match.Run(2.5f);
        Assert.Equal("Following", Driver());

        match.RunUntil(() => match.Player.Vitals.IsAlive);
        match.Run(0.5f);
        Assert.Equal(match.Player.SceneObject, Camera.Main!.Driver!.Follow!.Root);
        Assert.False(pilot.Stance.Has(Stance.Dead));

        static string Driver() => Camera.Main!.Driver!.SceneObject.Name;
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 180)]
    public void Neither_running_nor_sliding_passes_the_gate_before_the_warm_up_ends(int team, float yaw)
    {
        using var match = new TestMatch(new MatchPlan { Team = team, Bots = false, Settings = TestMatch.Quick with { WarmUpTime = 6 } });
        var pilot = new Pilot(match);
        match.RunUntil(GamePhase.Warmup);
        Post(new HeroSelectionClosedEvent());
        match.Run(1);
        var ahead = Quaternion.Euler(0, yaw, 0) * Vector3.Forward;
        var gate = Physics.Cast(pilot.Position + Vector3.Up, ahead, 90, LayerMask.Of(GameLayers.Gate)).Point.Flat;
        pilot.Place(NavMeshPathfinding.SamplePosition(gate - ahead), yaw);

        pilot.Slide();
        Assert.True(pilot.Sliding);
        pilot.FinishSlide();
        pilot.Press(0.5f, "W");
        Assert.InRange(Vector3.Dot(pilot.Position - gate, ahead), -0.5f, 0);

        pilot.WaitForTheFight();
        pilot.Slide();
        pilot.FinishSlide();
        Assert.True(Vector3.Dot(pilot.Position - gate, ahead) > 1);
    }

    [Fact]
    public void At_its_lowest_the_view_does_not_turn_ahead_any_further()
    {
        using var yard = new PracticeYard();
        Controls.MoveMouse(new(0, -5000));
        yard.Step(2);
        Controls.MoveMouse(new(0, -100));
        Assert.Equal(0, Camera.Main!.Lead!(Controls.PendingMouseMotion).Y, 0.01f);
    }

    [Fact]
    public void A_spectator_looks_around_by_a_drag_and_flies_where_he_looks_until_he_asks_for_a_player()
    {
        using var match = new BotMatch(seed: 1);
        match.Run(1);
        var spectator = Scenes.Find<SpectatorCameraController>()!;
        var quarterTurn = ScreenUtils.InchesToPixels(90 / spectator.AnglePerInch);

        foreach (var (x, down) in new[] { (100, true), (100 + quarterTurn, true), (0, false) })
        {
            Controls.Point(0, new(x, 300), down);
            match.Step();
        }

        var start = spectator.SceneObject.Position;
        Pilot.Hold("W");
        match.Run(1);
        Pilot.Release("W");
        match.Run(0.2f);
        Assert.InRange(Vector3.Distance(start + Vector3.Right * 10, spectator.SceneObject.Position), 0, 0.5f);
        Assert.Equal("Flying", Camera.Main!.Driver!.SceneObject.Name);

        match.Tap("Space");
        Assert.Equal("Following", Camera.Main.Driver.SceneObject.Name);
        Assert.Null(match.Errors.FirstOrDefault());
    }
}
