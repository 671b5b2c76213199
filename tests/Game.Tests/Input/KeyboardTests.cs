using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class KeyboardTests : FiringRange
{
    [Theory]
    [InlineData(WeaponType.Rifle, 1, 1)]
    [InlineData(WeaponType.Rifle, 8, 1)]
    [InlineData(WeaponType.Rifle, 40, 4)]
    [InlineData(WeaponType.M4, 1, 1)]
    [InlineData(WeaponType.M4, 40, 9)]
    [InlineData(WeaponType.M16, 1, 3)]
    public void A_click_fires_once_and_a_held_button_at_the_guns_rate(WeaponType gun, int framesHeld, int rounds)
    {
        Carry(gun);
        Controls.Set("MouseLeft", true);
        Step(framesHeld);
        Controls.Set("MouseLeft", false);
        Run(1);
        Assert.Equal(rounds, Weapon.Settings.AutoFireShots - Weapon.Bullets);
    }

    [Theory]
    [InlineData("MouseRight")]
    [InlineData("Tab")]
    public void A_held_trigger_fires_on_after_close_aiming_or_a_swap(string key)
    {
        Carry(WeaponType.M4, WeaponType.Uzi);
        Controls.Set("MouseLeft", true);
        Tap(key);
        Run(1);
        var shots = new EventLog<ShootEvent>();
        Run(0.3f);

        Assert.NotEmpty(shots);
        Assert.True(Get<PlayerStanceInformer>().Aiming());
    }

    [Fact]
    public void Moving_the_mouse_does_not_end_the_aim_of_a_burst()
    {
        Carry(WeaponType.M4);
        Controls.Set("MouseLeft", true);
        AimAt(Origin + new Vector3(5, 1, 10));
        Assert.True(Get<PlayerStanceInformer>().Aiming());
    }

    [Fact]
    public void The_view_turns_ahead_by_what_the_next_frame_turns_it()
    {
        var camera = Camera.Main!;
        Controls.MoveMouse(new Vector2(200, 5000));
        var lead = camera.Lead!(Controls.PendingMouseMotion);
        Step();

        Assert.True(lead.X > 5);
        Assert.Equal(-Get<ClassicNavigationSettingsSO>().UpLookAngle, lead.Y, 0.01f);
        Assert.Equal(lead.X, camera.SceneObject.Angles.Y, 0.01f);
        Assert.Equal(lead.Y, Maths.DeltaAngle(0, camera.SceneObject.Angles.X), 0.01f);
    }

    [Fact]
    public void The_mouse_turns_the_view_as_far_on_every_monitor()
    {
        var camera = Camera.Main!.SceneObject;
        float[] televisionDesktopLaptop = [40, 96, 282];
        Assert.Single(televisionDesktopLaptop.Select(TurnAt).Distinct());

        float TurnAt(float density)
        {
            var start = camera.Angles.Y;
            Screen.Density = density;
            Controls.MoveMouse(new Vector2(100, 0));
            Step();
            return MathF.Round(Maths.DeltaAngle(start, camera.Angles.Y), 1);
        }
    }

    [Theory]
    [InlineData(2, 0.1f, 1)]
    [InlineData(3, 0.1f, 1)]
    [InlineData(2, 0.4f, 0)]
    public void Two_quick_taps_of_a_direction_slide(int taps, float pause, int slides)
    {
        var swipes = new EventLog<MovementSwipeEvent>();
        for (var tap = 0; tap < taps; tap++)
        {
            Tap("A");
            Run(pause);
        }

        Assert.Equal(Enumerable.Repeat(-Vector2.UnitX, slides), swipes.Select(swipe => swipe.JoystickDirection));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void Blind_fire_needs_a_cover_and_ends_with_its_key(bool atCover, int rounds)
    {
        if (atCover)
            Block(new Vector3(0, 0, 0.8f), new Vector3(3, 1.1f, 0.6f), GameLayers.Cover);
        Carry(WeaponType.Rifle);
        Run(0.5f);
        var shots = new EventLog<ShootEvent>();
        Controls.Set("F", true);
        Run(0.4f);
        Controls.Set("F", false);
        Run(1);

        Assert.Equal((rounds, true), (shots.Count, Get<UIShootingInputPanel>().IsLive));
    }

    [Fact]
    public void The_shared_perk_key_asks_only_for_the_perk_that_the_fighter_has()
    {
        var mines = new EventLog<MineInputEvent>();
        var shields = new EventLog<ShieldInputEvent>();
        var teleports = new EventLog<TeleportInputEvent>();
        foreach (var perk in (Perk[])[Perk.Mine, Perk.Shield, Perk.Shield | Perk.Eco])
        {
            Post(new LocalEquippedPerkUpdatedEvent(perk));
            Tap("LeftShift");
        }

        Assert.Equal((1, 2, 0), (mines.Count, shields.Count, teleports.Count));
    }

    [Fact]
    public void A_grenade_whose_button_was_let_go_behind_a_screen_stays_in_hand()
    {
        var thrown = new EventLog<ThrowGrenadeEvent>();
        Hold(GrenadeType.Explosion);
        Controls.Set("MouseLeft", true);
        Tap("U");
        Controls.Set("MouseLeft", false);
        Step(2);
        Tap("Escape");
        Run(0.5f);
        Assert.Empty(thrown);

        Tap("MouseLeft");
        Assert.Single(thrown);
    }

    [Fact]
    public void A_grenade_flies_though_its_fuse_key_goes_down_in_the_frame_of_the_throw()
    {
        var thrown = new EventLog<ThrowGrenadeEvent>();
        Hold(GrenadeType.Explosion);
        Controls.Set("MouseLeft", true);
        Step(3);
        Controls.Set("MouseLeft", false);
        Tap("G");
        Step(2);

        Assert.Single(thrown);
    }

    [Theory]
    [InlineData("MouseLeft", ThrowType.High)]
    [InlineData("MouseRight", ThrowType.Low)]
    public void The_animation_learns_which_throw_it_was(string button, ThrowType type)
    {
        Hold(GrenadeType.Explosion);
        Tap(button);
        Step(2);
        Assert.Equal(type, Get<UIGrenadeInputPanel>().ThrowInfo?.ThrowType);
    }

    [Fact]
    public void A_shot_goes_through_the_middle_of_a_resized_window()
    {
        var shots = new EventLog<ShootEvent>();
        Carry(WeaponType.Rifle);
        AimAt(Origin + new Vector3(5, 1, 10));
        Screen.Size = new Vector2(1280, 720);
        Tap("MouseLeft");
        Assert.Equal(new Vector2(640, 360), shots.Single().ScreenPosition);
    }

    [Fact]
    public void The_mouse_gets_no_help_and_no_touch_area_takes_its_clicks()
    {
        var onEnemy = new EventLog<CrosshairOnEnemyStartedEvent>();
        AimAt(Dummy(new Vector3(0, 0, 8)).At(BodyPart.BodyPartType.Chest));
        Run(0.5f);

        Assert.Equal((false, 0), (Get<AimAssist>().IsActive, onEnemy.Count));
        Assert.All([Thumbs.OnStick, Thumbs.OnPanel], pixel => Assert.False(TouchUtilities.IsPositionOverUIObject(pixel)));
    }

    [Fact]
    public void A_dead_fighter_flies_only_by_keys_that_he_presses_anew()
    {
        var pushes = new EventLog<MoveJoystick>();
        Controls.Set("W", true);
        Player.Kill();
        RunUntil(() => Player.SceneObject.Need<LocalPlayerManager>().PlayerMode == PlayerSpawnType.Spectator);
        Tap("Escape");
        Run(0.2f);
        var tracker = Scenes.Find<SpectatorPlayerTracker>()!;
        Assert.Equal((0, Player), (pushes.Count, tracker.CurrentPlayerTeamController));

        var start = tracker.SceneObject.Position;
        Controls.Set("W", false);
        Step();
        Controls.Set("W", true);
        Run(0.3f);
        Assert.Null(tracker.CurrentPlayerTeamController);
        Assert.True(tracker.SceneObject.Position.Z > start.Z + 1);
    }

    [Fact]
    public void An_open_screen_takes_the_pointer_and_the_keys()
    {
        Carry(WeaponType.M16);
        Tap("MouseLeft");
        Run(1);
        Controls.Set("W", true);
        Run(0.5f);
        Assert.True(Cursor.Locked);

        var shots = new EventLog<ShootEvent>();
        Tap("U");
        Tap("MouseLeft");
        Run(0.5f);
        Assert.Equal((false, false, 0), (Cursor.Locked, Player.SceneObject.Need<PlayerMovementController>().Moving, shots.Count));

        Tap("Escape");
        Run(0.5f);
        Assert.Equal((true, true), (Cursor.Locked, Player.SceneObject.Need<PlayerMovementController>().Moving));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("Three")]
    [InlineData("Tab")]
    [InlineData("One")]
    [InlineData("MouseRight")]
    public void A_throw_can_be_called_off_without_a_shot(string key)
    {
        var (thrown, shots) = (new EventLog<ThrowGrenadeEvent>(), new EventLog<ShootEvent>());
        Hold(GrenadeType.Explosion);
        Carry(WeaponType.M4);
        Controls.Set("MouseLeft", true);
        Step(3);
        Controls.Set(key, true);
        Run(1);
        Controls.Set("MouseLeft", false);
        Step(3);

        Assert.Equal((0, 0), (thrown.Count, shots.Count));
        Assert.True(Player.WeaponController.WeaponContainer!.SceneObject.ActiveInScene);
    }
}
