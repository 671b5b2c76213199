using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Tests;

public sealed class CoverTests
{
    const Stance Looked = StanceBits.Postures | Stance.StandingInCover | Stance.HighObstacle | Stance.CanLeanOut;

    [Theory]
    [InlineData(0.9f, 2, Stance.Standing | Stance.StandingInCover)]
    [InlineData(1, 2, Stance.Crouching | Stance.CanLeanOut)]
    [InlineData(1.8f, 2, Stance.Standing | Stance.StandingInCover | Stance.HighObstacle | Stance.CanLeanOut)]
    [InlineData(1.8f, 6, Stance.Standing | Stance.StandingInCover | Stance.HighObstacle)]
    public void The_covers_height_and_corners_decide_the_stance(float height, float width, Stance expected)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.4f, width, height));
        Assert.Equal(expected, yard.Pilot.Stance & Looked);
    }

    [Theory]
    [InlineData(0.8f, true)]
    [InlineData(0.4f, false)]
    public void The_nearer_of_a_cover_and_a_wall_counts(float wallDistance, bool hasCover)
    {
        var wall = new Obstacle(new(9.5f - wallDistance, 0, 0), new(1, 3, 1), Wall: true);
        using var yard = new PracticeYard(Obstacle.Facing(10, 0.5f), wall);
        var found = new ObstacleData();
        yard.Pilot.Fighter.Need<ObstacleDetection>().GetClosestObstacle(new(10, 0, 0), found);
        Assert.Equal((hasCover, hasCover ? Vector3.Back : Vector3.Right), (found.HasCover, found.Normal));
    }

    [Fact]
    public void Leaning_at_a_high_cover_walks_to_the_corner_of_the_shoulder_and_back()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.2f));
        var (pilot, lean) = (yard.Pilot, yard.Pilot.Fighter.Need<PlayerLeanOutController>());

        Pilot.Hold("C");
        yard.Run(1);
        Assert.Equal((0.75f, 1), (MathF.Round(pilot.Position.X, 2), lean.CurrentLeanOut));

        pilot.Press(0.03f, "V");
        yard.Run(1);
        Assert.Equal((-0.85f, -1), (MathF.Round(pilot.Position.X, 2), lean.CurrentLeanOut));
        Assert.True(Camera.Main!.SceneObject.Position.X < -1, "the camera looks past the left corner");

        Pilot.Release("C");
        yard.Run(1);
        Assert.Equal((0, 0), (MathF.Round(pilot.Position.X, 2), lean.CurrentLeanOut));
        Assert.Equal(0, Camera.Main.SceneObject.Forward.Yaw, 0.01f);
        Assert.Null(yard.Errors.FirstOrDefault());
    }

    [Theory]
    [InlineData(0.05f, "", 0.3f, true)]
    [InlineData(0.05f, "F", 0.3f, true)]
    [InlineData(0.05f, "F", 0.8f, false)]
    [InlineData(0.05f, "", 0.8f, false)]
    [InlineData(1, "", 0.2f, false)]
    public void A_click_over_a_low_cover_shows_who_shoots(float held, string thenHolds, float later, bool seen)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 1.2f));
        yard.Pilot.Press(held, "MouseLeft");
        Pilot.Hold(thenHolds);
        yard.Run(later);
        var head = yard.Player.At(BodyPart.BodyPartType.Head);
        Assert.Equal(seen, !Physics.Line(new(0, 1.6f, 10), head, LayerMask.Of(GameLayers.Cover)).Found);
    }

    [Fact]
    public void Who_slides_on_after_a_click_ducks_behind_the_next_low_cover_at_once()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f), Obstacle.Facing(2.2f, 0.35f));
        yard.Pilot.Place(new Vector3(0.8f, 0, 0));
        yard.Pilot.Press(0.06f, "MouseLeft");
        yard.Run(0.05f);
        yard.Pilot.Press(0.05f, "D", "Space");
        yard.Run(0.28f);
        Assert.Equal(2.2f, yard.Pilot.Position.X, 0.05f);
        Assert.True(yard.Player.At(BodyPart.BodyPartType.Head).Y < 1.1f, "his head is behind the cover");
    }

    [Fact]
    public void Shooting_from_a_low_cover_rises_and_ducks_again_after_a_moment()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f));
        Pilot.Hold("MouseLeft");
        yard.Run(0.4f);
        Assert.True(yard.Pilot.Stance.Has(Stance.StandingFromCrouch | Stance.Aiming));
        Assert.Contains("Aim", Camera.Main!.Driver!.SceneObject.Name);

        Pilot.Release("MouseLeft");
        yard.Run(1.5f);
        Assert.Equal(Stance.Crouching | Stance.CanLeanOut, yard.Pilot.Stance & (Looked | Stance.Aiming));
        Assert.Equal("Crouch Right", Camera.Main.Driver.SceneObject.Name);
    }

    [Theory]
    [InlineData(1.2f, 0, 0, WeaponType.Rifle)]
    [InlineData(1.2f, 0, 0, WeaponType.M4)]
    [InlineData(2.4f, 0.5f, 4.5f, WeaponType.Rifle)]
    public void Blind_fire_clears_his_cover_but_mostly_misses(float height, float x, float enemyX, WeaponType gun)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: height));
        var enemy = yard.SpawnDummy(new Vector3(enemyX, 0, 10), yaw: 180, team: 2);
        enemy.Vitals.ServerSetMaxHpAndArmor(1e4f, 0);
        yard.Player.WeaponController.SetInfiniteAmmo(true);
        Post(new SetEquippedWeaponsEvent([yard.Get<WeaponsListSO>().GetIndexOfWeaponSo(gun)]));
        yard.Pilot.Place(new Vector3(x, 0, 0));
        yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));

        var (shots, hits) = (new EventLog<ServerWeaponShootEvent>(), new EventLog<ServerPlayerDealDamageEvent>());
        Pilot.Hold("F");
        yard.Run(20);
        Assert.True(shots.Count > 40);
        Assert.InRange((float)hits.Count / shots.Count, 0.15f, 0.6f);
    }

    [Theory]
    [InlineData(1.1f, 0, "E", 0.4f, 0, true)]
    [InlineData(2.4f, 0.4f, "E", 0.4f, 0, true)]
    [InlineData(2.4f, -0.4f, "Q", 0.4f, 0, true)]
    [InlineData(1.1f, 0, "E", 0.05f, 0.3f, true)]
    [InlineData(1.1f, 0, "E", 0.05f, 0.8f, false)]
    [InlineData(1.1f, 0, "E", 1, 0.2f, false)]
    public void Who_fires_blind_can_be_shot_in_the_arm_and_nowhere_else(
        float height, float x, string side, float held, float later, bool armIsOut)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: height));
        var enemy = yard.SpawnDummy(new Vector3(2 * x, 0, 10), yaw: 180, team: 2);
        yard.Pilot.Place(new Vector3(x, 0, 0));
        yard.Pilot.Press(0.03f, side);
        yard.Run(0.5f);
        yard.Pilot.Press(held, "F");
        yard.Run(later);

        Assert.Equal(armIsOut, Hurts(yard.Player.SceneObject.Need<Animator>(In.Children).Bone(nameof(HumanBone.HandR)).Position));
        Assert.False(Hurts(yard.Player.At(BodyPart.BodyPartType.Head)));
        Assert.False(Hurts(yard.Player.At(BodyPart.BodyPartType.Chest)));

        bool Hurts(Vector3 place)
        {
            yard.Player.Vitals.ServerSetMaxHpAndArmor(1000, 0);
            enemy.SceneObject.Need<PlayerShootingController>().ServerShoot(new Vector3(2 * x, 1.5f, 10), place, default, playAnimation: false);
            return yard.Player.Vitals.CurrentHealth < 1000;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_dies_behind_a_low_cover_to_the_side_is_seen_from_where_he_was(bool shooting)
    {
        using var yard = new PracticeYard(new Obstacle(new(0.85f, 0, 0), new(1, 1.1f, 2)));
        yard.Pilot.Place(Vector3.Zero, yaw: 90);
        Controls.Set("MouseLeft", shooting);
        yard.Run(0.4f);

        yard.Player.Vitals.Suicide();
        yard.Run(1);
        Assert.Equal("Death Camera", Camera.Main!.Driver!.SceneObject.Name);
        Assert.Equal(90, Camera.Main.SceneObject.Forward.Yaw, 5.0);
    }

    [Fact]
    public void Who_stops_shooting_over_a_low_cover_as_he_slides_off_does_not_turn_round()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, -1.35f));
        yard.Pilot.Place(Vector3.Zero, yaw: 180);
        Pilot.Hold("MouseLeft");
        yard.Run(0.4f);

        yard.Pilot.Slide("D");
        Pilot.Release("MouseLeft");
        yard.Run(0.4f);
        Assert.True(yard.Pilot.Sliding);
        Assert.Equal(180, MathF.Abs(yard.Pilot.Fighter.Need<PlayerCharacterContainer>(In.Children).SceneObject.Forward.Yaw), 5.0);
    }

    [Theory]
    [InlineData(1.1f, true)]
    [InlineData(2.2f, false)]
    public void A_vault_crosses_a_low_cover_only(float height, bool crossed)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: height));
        yard.Pilot.Fighter.Need<LocalPlayerMovementController>().Vault();
        yard.Run(1.5f);
        Assert.Equal((crossed, GameLayers.Player), (yard.Pilot.Position.Z > 1.35f, yard.Pilot.Fighter.Layer));
    }

    [Fact]
    public void The_developer_flags_show_the_scores_and_find_the_same_cover_in_one_frame()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0.7f, 8));
        var search = yard.Pilot.Fighter.Need<CoverSearch>();
        var spread = search.CoverMoveFront;
        yard.Get<DebugOptionsManager>().SetValue(DebugOption.CoverSearchParallel, false);
        yard.Get<DebugOptionsManager>().SetValue(DebugOption.CoverSearchDebugDraw, true);
        search.SetAvailability(true);

        yard.Step();
        Assert.Equal(spread.Destination, search.CoverMoveFront.Destination);
        yard.Step();
        Assert.Contains(Scenes.Live<Label>().ToArray(), label => label.Text.Contains("Total: 98.50", StringComparison.Ordinal));
        Assert.Null(yard.Errors.FirstOrDefault());
    }

    [Fact]
    public void With_his_back_to_a_wall_the_camera_looks_through_it_and_aims_from_the_fighters_side()
    {
        using var yard = new PracticeYard(new Obstacle(new(0, 0, -0.85f), new(10, 4, 1), Wall: true));
        Assert.InRange(Camera.Main!.SceneObject.Position.Z, -0.2f, 0);

        var eye = Camera.Main.SceneObject;
        Assert.Contains(Camera.Main.Cutaway.Cuts.ToArray(), cut => cut.Strength == 1);
        Assert.Equal(-1.35f, Camera.Main.Lens.Z, 0.1f);
        Assert.Equal(0.72f, eye.Position.X, 0.01f);

        Pilot.Hold("MouseRight");
        yard.Run(1);
        var lean = yard.Get<CameraSettingsSO>().HorizontalLeanOutCameraOffset.X;
        Assert.Equal(0.72f + lean, eye.Position.X, 0.01f);
    }

    [Theory]
    [InlineData("One", Stance.Aiming)]
    [InlineData("Three", Stance.Throwing)]
    public void Arms_stay_out_of_the_wall_at_which_he_aims_or_throws(string slot, Stance stance)
    {
        using var yard = new PracticeYard(new Obstacle(new(0, 0, 0.81f), new(10, 4, 1), Wall: true));
        yard.Pilot.Fighter.Need<Inventory>().ForceEquipGrenades(GrenadeType.Explosion, amount: 1, slot: 0);
        yard.Run(0.3f);
        yard.Pilot.Press(0.03f, slot);
        Pilot.Hold("MouseLeft");
        yard.Run(0.6f);

        Assert.True(yard.Pilot.Stance.Has(stance), $"{yard.Pilot.Stance}");
        Assert.All(yard.Pilot.Fighter.Need<PlayerCollidersController>().Colliders, part => Assert.InRange(part.Bounds.Centre.Z, -1, 0.31f));
    }

    [Theory]
    [InlineData(2, 0.5f, 3, 0, 0, WeaponType.Rifle, false)]
    [InlineData(2, 0.5f, 3, -1.5f, 0, WeaponType.Rifle, false)]
    [InlineData(2, 0.5f, 3, -1.5f, 8, WeaponType.Rifle, false)]
    [InlineData(2, 1.3f, 3, 0, 0, WeaponType.M4, false)]
    [InlineData(2, 0.5f, 3, 0, 0, WeaponType.Rifle, true)]
    [InlineData(4, 1.3f, 4, 0, 0, WeaponType.M16, false)]
    [InlineData(2, 0.5f, 1, 0, 0, WeaponType.M16, false)]
    public void Who_clicks_at_an_enemy_past_his_cover_hits_him_with_every_shot(
        float coverWidth, float x, float enemyX, float stepAside, float stepBack, WeaponType gun, bool aimsCloser)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, coverWidth, height: 2.4f));
        var enemy = yard.SpawnDummy(new Vector3(enemyX, 0, 10), yaw: 0, team: 2);
        enemy.Vitals.ServerSetMaxHpAndArmor(1000, 50);
        enemy.SceneObject.Need<PlayerVisibilityComponent>().ForceVisibility(true);
        Post(new SetEquippedWeaponsEvent([yard.Get<WeaponsListSO>().GetIndexOfWeaponSo(gun)]));
        yard.Pilot.Place(new Vector3(x, 0, 0));
        yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));

        var (shots, hits) = (new EventLog<ServerWeaponShootEvent>(), new EventLog<ServerPlayerDealDamageEvent>());
        Controls.Set("MouseRight", aimsCloser);
        yard.Run(0.4f);
        for (var click = 0; click < 3; click++)
        {
            yard.Pilot.Press(0.06f, "MouseLeft");
            yard.Run(1);
            if (stepAside == 0)
                continue;

            // Behind the cover he follows him by his tag.
            enemy.SceneObject.Need<PlayerMovementController>().Teleport(enemy.SceneObject.Position + new Vector3(stepAside, 0, stepBack));
            yard.Step();
            yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));
        }

        Assert.Equal(gun == WeaponType.M16 ? 9 : 3, shots.Count);
        Assert.Equal(shots.Count, hits.Count);
    }

    [Theory]
    [InlineData(1, 0.4f, 0.05f, 0.3f, true)]
    [InlineData(-1, -0.4f, 0.05f, 0.3f, true)]
    [InlineData(-1, 0.7f, 0.05f, 0.6f, true)]
    [InlineData(1, 0.4f, 0.05f, 0.8f, false)]
    [InlineData(1, 0.4f, 1, 0.2f, false)]
    public void A_click_past_a_high_cover_shows_who_shoots(int side, float x, float held, float later, bool seen)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        Post(new ChangeShoulderRequestEvent(side));
        yard.Pilot.Place(new Vector3(x, 0, 0));
        yard.Pilot.Press(held, "MouseLeft");
        yard.Run(later);
        var chest = yard.Player.At(BodyPart.BodyPartType.Chest);
        Assert.Equal(seen, !Physics.Line(new(side * 1.2f, 1.6f, 10), chest, LayerMask.Of(GameLayers.Cover)).Found);
    }

    [Fact]
    public void Who_changes_sides_after_a_click_does_not_come_out_of_the_other_one()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        yard.Pilot.Place(new Vector3(0.4f, 0, 0));
        yard.Pilot.Press(0.06f, "MouseLeft");
        yard.Run(0.1f);
        yard.Pilot.Press(0.03f, "Q");
        yard.Run(0.25f);
        Assert.Equal(0, yard.Pilot.Position.X, 0.05f);
    }

    [Fact]
    public void The_way_out_of_his_cover_costs_nobody_a_click()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        Post(new SetEquippedWeaponsEvent([yard.Get<WeaponsListSO>().GetIndexOfWeaponSo(WeaponType.Rifle)]));
        Post(new ChangeShoulderRequestEvent(-1));
        yard.Pilot.Place(new Vector3(0.7f, 0, 0));
        var shots = new EventLog<ServerWeaponShootEvent>();
        for (var click = 0; click < 4; click++)
        {
            yard.Pilot.Press(0.06f, "MouseLeft");
            yard.Run(0.25f);
        }

        yard.Run(0.3f);
        Assert.Equal(4, shots.Count);
    }

    [Theory]
    [InlineData(2, 0.3f, -0.85f, 0)]
    [InlineData(3.6f, 1.1f, 1.1f, 1.1f)]
    public void Who_stayed_to_keep_his_target_in_sight_leaves_only_for_a_corner_in_reach(
        float coverWidth, float x, float swapped, float back)
    {
        var wall = new Obstacle(new(x + 1.7f, 0, 4), new(0.7f, 3, 0.3f), Wall: true);
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, coverWidth, height: 2.4f), wall);
        var (pilot, enemy) = (yard.Pilot, yard.SpawnDummy(new Vector3(x + 1.9f, 0, 10), yaw: 0, team: 2));
        pilot.Place(new Vector3(x, 0, 0));
        yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));

        Pilot.Hold("C");
        yard.Run(1);
        Assert.Equal(x, pilot.Position.X, 0.05f);
        pilot.Press(0.03f, "V");
        yard.Run(1);
        Assert.Equal(swapped, pilot.Position.X, 0.05f);
        Pilot.Release("C");
        yard.Run(1);
        Assert.Equal(back, pilot.Position.X, 0.05f);
    }

    [Theory]
    [InlineData(-0.7f)]
    [InlineData(0.7f)]
    public void The_view_does_not_spin_round_to_stay_on_somebody_who_stands_beside_him(float z)
    {
        using var yard = new PracticeYard(Obstacle.Facing(-0.6f, 0.35f, height: 2.4f));
        yard.SpawnDummy(new Vector3(0.6f, 0, z), yaw: 0, team: 1);
        yard.Pilot.Press(0.5f, "MouseLeft");
        Assert.Equal(0, Camera.Main!.SceneObject.Forward.Yaw, 0.5f);
    }

    [Theory]
    [InlineData(2, false, false)]
    [InlineData(2, true, false)]
    [InlineData(1, true, true)]
    public void Whom_he_shot_beside_his_cover_does_not_turn_the_view_of_a_later_click_at_it(int team, bool goesBehindIt, bool hasTag)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        var other = yard.SpawnDummy(new Vector3(3, 0, 2.5f), yaw: 0, team);
        other.Vitals.ServerSetMaxHpAndArmor(1000, 50);
        yard.Pilot.Place(new Vector3(0.5f, 0, 0));
        yard.AimAt(other.At(BodyPart.BodyPartType.Chest));
        yard.Pilot.Press(0.3f, "MouseLeft");
        yard.Run(1);
        if (goesBehindIt)
            other.SceneObject.Need<PlayerMovementController>().Teleport(new Vector3(0.5f, 0, 4));
        other.SceneObject.Need<PlayerVisibilityComponent>().ForceVisibility(hasTag);

        yard.AimAt(new Vector3(0.5f, 1.2f, 8));
        var yaw = Camera.Main!.SceneObject.Forward.Yaw;
        yard.Pilot.Press(0.5f, "MouseLeft");
        Assert.Equal(yaw, Camera.Main.SceneObject.Forward.Yaw, 0.5f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-0.8f)]
    public void A_click_at_the_tag_of_an_enemy_right_behind_his_cover_does_not_turn_him_out_of_it(float enemyX)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        var enemy = yard.SpawnDummy(new Vector3(3, 0, 10), yaw: 0, team: 2);
        enemy.Vitals.ServerSetMaxHpAndArmor(1000, 50);
        enemy.SceneObject.Need<PlayerVisibilityComponent>().ForceVisibility(true);
        yard.Pilot.Place(new Vector3(0.5f, 0, 0));
        yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));
        yard.Pilot.Press(0.06f, "MouseLeft");
        yard.Run(1);

        enemy.SceneObject.Need<PlayerMovementController>().Teleport(new Vector3(enemyX, 0, 2.2f));
        yard.Step();
        yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));
        var yaw = Camera.Main!.SceneObject.Forward.Yaw;
        yard.Pilot.Press(0.8f, "MouseLeft");
        Assert.True(yard.Pilot.Stance.Has(Stance.StandingInCover));
        yard.Run(1.5f);
        Assert.Equal(0, yard.Pilot.Position.X, 0.05f);
        Assert.Equal(yaw, Camera.Main.SceneObject.Forward.Yaw, 1f);
    }

    [Theory]
    [InlineData("MouseLeft")]
    [InlineData("MouseRight")]
    [InlineData("C")]
    public void Who_has_turned_away_from_his_cover_comes_out_of_it_only_when_he_turns_back(string key)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        yard.Pilot.Place(Vector3.Zero, yaw: 120);
        Pilot.Hold(key);
        yard.Run(0.8f);
        Assert.Equal(0, yard.Pilot.Position.X, 0.05f);

        yard.Pilot.Look(0);
        yard.Run(0.8f);
        Assert.Equal(0.75f, yard.Pilot.Position.X, 0.05f);
    }

    [Theory]
    [InlineData(60, 0.75f)]
    [InlineData(100, 0)]
    public void Who_shoots_at_somebody_at_his_flank_leaves_his_place_only_if_his_cover_hides_him_there(float angle, float x)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        var enemy = yard.SpawnDummy(Quaternion.Euler(0, angle, 0) * new Vector3(0, 0, 8), yaw: 0, team: 2);
        yard.Pilot.Place(Vector3.Zero, angle);
        yard.AimAt(enemy.At(BodyPart.BodyPartType.Chest));
        var couldAnswer = new List<bool>();
        _ = new EventLog<ServerPlayerDealDamageEvent>(_ => couldAnswer.Add(Sees(yard.Player.At(BodyPart.BodyPartType.Head))));
        yard.Pilot.Press(0.06f, "MouseLeft");
        yard.Run(0.8f);
        Assert.Equal(x, yard.Pilot.Position.X, 0.05f);
        Assert.True(Assert.Single(couldAnswer));

        bool Sees(Vector3 place) =>
            !Physics.Line(enemy.At(BodyPart.BodyPartType.Head), place, LayerMask.Of(GameLayers.Cover)).Found;
    }

    [Fact]
    public void Aiming_closer_at_somebody_beside_the_arenas_edge_does_not_shake_the_view()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick });
        var pilot = new Pilot(match);
        pilot.WaitForTheFight();
        match.SpawnDummy(new Vector3(9.58f, 0, -1.7f), yaw: 180, team: 2);
        pilot.Place(new(9.698f, 0, -4.156f), yaw: -0.2f);

        Pilot.Hold("MouseRight");
        for (var frame = 0; frame < 60; frame++)
        {
            match.Step();
            Assert.Equal(-0.2f, Camera.Main!.SceneObject.Forward.Yaw, 0.5f);
        }
    }

    [Theory]
    [InlineData(0.06f, 1)]
    [InlineData(1, 4)]
    public void Whoever_runs_against_his_cover_fires_as_often_as_he_pulls_the_trigger(float seconds, int shots)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        Post(new SetEquippedWeaponsEvent([yard.Get<WeaponsListSO>().GetIndexOfWeaponSo(WeaponType.Rifle)]));
        yard.Pilot.Place(Vector3.Zero, yaw: -5);
        var fired = new EventLog<ServerWeaponShootEvent>();
        Pilot.Hold("W");
        yard.Pilot.Press(seconds, "MouseLeft");
        yard.Run(0.5f);
        Pilot.Release("W");
        yard.Run(0.5f);
        Assert.Equal(shots, fired.Count);
    }

    [Theory]
    [InlineData("E", 1)]
    [InlineData("Q", -1)]
    public void Who_picks_his_side_as_he_fires_past_a_high_cover_fires_on_and_can_be_seen(string key, int side)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 5, height: 2.4f));
        Post(new SetEquippedWeaponsEvent([yard.Get<WeaponsListSO>().GetIndexOfWeaponSo(WeaponType.M4)]));
        yard.Run(0.4f);
        Pilot.Hold("MouseLeft");
        yard.Pilot.Slide("W");
        yard.Pilot.Press(0.1f, key);
        yard.Pilot.FinishSlide();
        yard.Pilot.Press(0.1f, key);
        var shots = new EventLog<ServerWeaponShootEvent>();
        yard.Run(0.5f);
        Assert.NotEmpty(shots);
        var chest = yard.Player.At(BodyPart.BodyPartType.Chest);
        Assert.False(Physics.Line(new(side * 1.2f, 1.6f, 15), chest, LayerMask.Of(GameLayers.Cover)).Found);
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(30, "Three")]
    public void A_burst_that_cannot_go_on_does_not_keep_him_out_of_his_cover(int rounds, string key)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.4f));
        yard.Pilot.Fighter.Need<Inventory>().ForceEquipGrenades(GrenadeType.Explosion, amount: 1, slot: 0);
        Post(new SetEquippedWeaponsEvent([yard.Get<WeaponsListSO>().GetIndexOfWeaponSo(WeaponType.M16)]));
        yard.Run(0.4f);
        var (gun, shots) = (yard.Player.WeaponController.CurrentWeapon!, new EventLog<ServerWeaponShootEvent>());
        (gun.Bullets, gun.AvailableAmmo) = (rounds, 0);

        yard.Pilot.Press(0.12f, "MouseLeft");
        yard.Pilot.Press(0.03f, key);
        yard.Run(1);
        Assert.Equal((1, false), (shots.Count, yard.Pilot.Stance.Has(Stance.Aiming)));
    }

    [Fact]
    public void The_corner_that_would_stop_a_shot_does_not_fade()
    {
        using var yard = new PracticeYard(new Obstacle(new(-1, 0, 0.36f), new(1.4f, 2.6f, 1.4f)));
        yard.Pilot.Place(Vector3.Zero, yaw: 239);
        yard.Run(0.5f);
        var (eye, way) = Camera.Main!.Ray(Screen.Size / 2);
        var hit = Physics.Cast(eye, way, 10, LayerMask.Of(GameLayers.Cover));
        Assert.True(hit.Found);
        Assert.Equal(0, Camera.Main.Cutaway.StrengthOf(hit.Collider));
    }

    [Fact]
    public void Running_past_a_high_cover_the_camera_neither_jumps_nor_loses_the_fighter()
    {
        using var yard = new PracticeYard(new Obstacle(new(1.5f, 0, 4), new(2, 2.4f, 10)));
        var camera = Camera.Main!;
        Pilot.Hold("W");
        for (var before = camera.Lens; yard.Pilot.Position.Z < 16; before = camera.Lens)
        {
            yard.Step();
            Assert.InRange(Vector3.Distance(before, camera.Lens), 0, 0.4f);
            Assert.InRange(camera.ToViewport(yard.Player.Body.Head!.Position).X, 0.1f, 0.9f);
        }

        Assert.Equal(0.72f, camera.SceneObject.Position.X, 0.01f);
    }

    [Fact]
    public void A_low_cover_does_not_fade_from_before_him_who_slides_up_to_it()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 8));
        yard.Pilot.Slide();
        for (var time = 0f; time < 2; time += Time.Delta)
        {
            yard.Step();
            Assert.DoesNotContain(Camera.Main!.Cutaway.Cuts.ToArray(), cut => cut.Strength > 0);
        }

        Assert.True(yard.Pilot.Stance.Has(Stance.Crouching));
    }

    [Theory]
    [InlineData(0.12f, 0)]
    [InlineData(0.2f, 0.016667f)]
    public void A_lean_begins_only_if_its_first_step_is_large_enough(float drag, float firstStep)
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f));
        var lean = yard.Pilot.Fighter.Need<PlayerLeanOutController>();
        var changes = new EventLog<CurrentLeanOutChangedEvent>();

        Post(new SetDragLeanOutEvent(drag));
        var twelfthOfTheWay = 1 / (12 * yard.Get<InputSettingsSO>().LeanOutSpeed);
        for (var frame = 0; frame < 60; frame++)
            lean.UpdateLeanOut(twelfthOfTheWay);

        Assert.Equal(firstStep, changes.FirstOrDefault().CurrentLeanOut, 1e-5f);
        Assert.Equal(firstStep > 0, lean.Leaning);
    }

    [Fact]
    public void In_first_person_the_gaze_picks_the_shoulder_and_a_swap_turns_the_eyes_to_the_cover()
    {
        using var yard = new PracticeYard(Obstacle.Facing(0, 0.35f, height: 2.2f));
        var (pilot, camera) = (yard.Pilot, Camera.Main!);
        yard.Get<PlayerCameraModeController>().SetCameraMode(fpp: true);

        pilot.Look(-20);
        yard.Run(0.6f);
        Assert.Equal("Eyes", camera.Driver!.SceneObject.Name);
        Assert.Equal(-20, Maths.DeltaAngle(0, camera.SceneObject.Forward.Yaw), 0.1f);
        Assert.True(pilot.Stance.Has(Stance.LeftShoulder));

        Pilot.Hold("C");
        yard.Run(1);
        pilot.Press(0.03f, "V");
        yard.Run(1);
        Assert.Equal(0.75f, pilot.Position.X, 0.01f);
        Assert.Equal(0, Maths.DeltaAngle(0, camera.SceneObject.Forward.Yaw), 0.1f);
        Assert.Null(yard.Errors.FirstOrDefault());
    }
}
