using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Testing.Thumbs;

namespace Zarvel.Game.Tests;

public sealed class TouchControlsTests : FiringRange
{
    readonly Thumbs _thumbs;

    public TouchControlsTests()
    {
        _thumbs = new Thumbs(this);
        NavigationManager.ChangeNavigationType(NavigationType.Buttonless);
        Get<DebugOptionsManager>().SetValue(DebugOption.DisableInventoryWheel, false);
        Step(2);
    }

    [Theory]
    [InlineData(0.5f, 0.02f, 0.5f, 0)]
    [InlineData(0, -2, 0, -1)]
    public void The_stick_has_a_dead_zone_for_each_axis_and_a_rim_and_obeys_one_finger(float radiiX, float radiiY, float x, float y)
    {
        var moves = new EventLog<MovePointerEvent>();
        var radius = Scenes.Find<MovementInput>()!._joystick.JoystickSize / 2;
        _thumbs.Put(Left, OnStick);
        _thumbs.Put(Third, OnStick);
        _thumbs.Move(new Vector2(radiiX, radiiY) * radius, frames: 1, Left);
        _thumbs.Move(new Vector2(-40), frames: 1, Third);

        Assert.True(Vector2.Distance(new(x, y), moves[^1].Movement) < 0.001f, $"{moves[^1]}");
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 0, 1)]
    public void A_double_tap_on_the_right_edge_is_not_also_a_tap(int taps, int shoulders, int weapons)
    {
        var (swaps, changes) = (new EventLog<SwapShoulderRequestEvent>(), new EventLog<NextWeaponRequestEvent>());
        for (var tap = 0; tap < taps; tap++)
            _thumbs.Tap(Scenes.Find<UIEdgeInput>()!._rightSide.ScreenRect.Centre);
        Run(0.5f);

        Assert.Equal((shoulders, weapons), (swaps.Count, changes.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tap_on_the_right_edge_makes_no_double_tap_of_one_long_after_it(bool falls)
    {
        var changes = new EventLog<NextWeaponRequestEvent>();
        var edge = Scenes.Find<UIEdgeInput>()!._rightSide.ScreenRect.Centre;
        _thumbs.Tap(edge);
        if (falls)
            Player.Vitals.Suicide();
        else
            _thumbs.Tap(OnPanel);
        Run(1);
        RunUntil(() => Player.Vitals.IsAlive);
        Run(0.5f);
        _thumbs.Tap(edge);
        Run(0.5f);

        Assert.Empty(changes);
    }

    [Theory]
    [InlineData(true, 0.1f, 0)]
    [InlineData(false, 0.1f, 1)]
    [InlineData(false, 0.6f, 0)]
    public void Without_its_button_a_tap_soon_after_a_swipe_down_reloads(bool button, float pause, int reloads)
    {
        var requests = new EventLog<RequestReloadWeaponEvent>();
        NavigationManager.SetButtonActive(ClassicNavigationButtonType.Reload, button);
        _thumbs.Flick(Right, OnPanel, -Vector2.UnitY);
        Run(pause);
        _thumbs.Tap(OnPanel);

        Assert.Equal(reloads, requests.Count);
    }

    [Theory]
    [InlineData(0.1f, 0, 0, true)]
    [InlineData(0.3f, 0, 0, false)]
    [InlineData(0.1f, 15, 0, true)]
    [InlineData(0.1f, 0, 15, false)]
    public void The_wheel_opens_for_a_tap_and_a_prompt_hold_that_does_not_drift_up(float pause, float driftX, float driftY, bool opens)
    {
        HoldAfterTap(pause, new Vector2(driftX, driftY));
        Assert.Equal(opens, Get<UIInventoryWheel>().Visible);
    }

    [Theory]
    [InlineData(104, -104, true)]
    [InlineData(0, 40, false)]
    public void The_wheel_gives_the_other_weapon_and_closes_when_the_finger_goes_elsewhere(float x, float y, bool picks)
    {
        var first = Weapon;
        HoldAfterTap(0.1f, Vector2.Zero);
        _thumbs.MoveTo(Right, OnPanel + new Vector2(x, y));
        Assert.Equal(picks, Get<UIInventoryWheel>().Visible);

        _thumbs.Lift(Right);
        Run(1);
        Assert.Equal(picks, Weapon != first);
    }

    [Theory]
    [InlineData(2, false, 3, 5)]
    [InlineData(2, true, 0, 0)]
    [InlineData(1, false, 0, 0)]
    public void A_resting_finger_fires_at_an_enemy_once_for_each_delay_but_never_at_a_friend_or_into_a_corner(
        int team, bool behindCorner, int least, int most)
    {
        if (behindCorner)
            Block(new Vector3(-1, 0, 2.5f), new Vector3(3, 2.4f, 1), GameLayers.Cover);
        Carry(WeaponType.Rifle);
        var dummy = Dummy(new Vector3(0.6f, 0, 10), team);
        dummy.Vitals.ServerSetMaxHpAndArmor(5000, 0);
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(new Vector2(0, 6), frames: 4, Right);
        _thumbs.AimAt(Right, dummy.At(BodyPart.BodyPartType.Chest));
        var shots = new EventLog<ShootEvent>();
        Run(Weapon.TimeToAutoFire * 5);

        Assert.InRange(shots.Count, least, most);
    }

    [Theory]
    [InlineData(2, 20, 0.8f)]
    [InlineData(2, 5, 0.6f)]
    [InlineData(1, 5, 0)]
    public void Only_an_enemy_has_a_box_which_widens_with_distance(int team, float distance, float width)
    {
        var dummy = Dummy(new Vector3(0, 0, distance), team);
        Run(1);
        var box = dummy.Get<AutoFireTarget>(In.Children)?.Get<Collider>();

        Assert.Equal(width, box?.Half.X * 2 ?? 0, 0.01f);
    }

    [Theory]
    [InlineData(2, false, 1, true)]
    [InlineData(2, false, 0.05f, false)]
    [InlineData(2, true, 1, false)]
    [InlineData(1, false, 1, false)]
    public void The_assist_bends_only_a_real_turn_near_an_enemy_in_sight(int team, bool behindWall, float turn, bool bent)
    {
        if (behindWall)
            Block(new Vector3(0, 0, 5), new Vector3(6, 4, 0.5f), GameLayers.Wall);
        Dummy(new Vector3(Camera.Main!.SceneObject.Position.X - Origin.X, 0, 10), team);

        var assisted = Get<AimAssist>().Assist(0.02f, new Vector2(turn, 3));
        Assert.Equal(bent ? turn * 0.7f : turn, assisted.X, 0.02f);
        Assert.Equal(3, assisted.Y);
    }

    [Fact]
    public void The_assist_lets_go_of_an_enemy_who_leaves_the_match()
    {
        var enemy = Dummy(new Vector3(Camera.Main!.SceneObject.Position.X - Origin.X, 0, 10));
        Assert.NotEqual(1, Get<AimAssist>().Assist(0.02f, Vector2.UnitX).X);

        NetworkManager.Despawn(enemy.SceneObject);
        Run(0.5f);
        Assert.Equal(1, Get<AimAssist>().Assist(0.02f, Vector2.UnitX).X);
    }

    [Fact]
    public void With_a_grenade_in_hand_the_throw_buttons_take_over_and_a_held_trigger_lets_go()
    {
        NavigationManager.ChangeNavigationType(NavigationType.Classic);
        Player.SceneObject.Need<Inventory>().ForceEquipGrenades(GrenadeType.Smoke, amount: 1, slot: 0);
        Carry(WeaponType.M4);
        _thumbs.Put(Third, On<UIClassicNavigationShootButton>());
        _thumbs.Tap(On<UIClassicNavigationGrenadeButton>());
        var shots = new EventLog<ShootEvent>();
        var shown = Get<UIClassicNavigation>().SceneObject.GetAll<UIClassicNavigationButton>(In.Children);
        Assert.Equal("SwapWeapon Throw Throw", string.Join(' ', shown.Select(button => button.ButtonType)));

        _thumbs.Lift(Third);
        _thumbs.Tap(On<UIClassicNavigationSwapWeaponButton>());
        Run(1);
        Assert.Equal((false, 0), (Get<UIGrenadeInputPanel>().IsLive, shots.Count));
    }

    [Theory]
    [InlineData(NavigationType.Classic, ClassicNavigationButtonType.LeanOut, false)]
    [InlineData(NavigationType.Buttonless, ClassicNavigationButtonType.Shoot, true)]
    public void The_trigger_button_leads_back_behind_the_cover_that_it_leant_out_of(
        NavigationType scheme, ClassicNavigationButtonType switched, bool on)
    {
        var leaning = Player.Get<PlayerLeanOutController>()!;
        NavigationManager.ChangeNavigationType(scheme);
        NavigationManager.SetButtonActive(switched, on);
        Block(new Vector3(0, 0, 0.8f), new Vector3(3, 1.1f, 0.6f), GameLayers.Cover);
        RunUntil(() => Get<PlayerStanceInformer>().CanShowLeanOutIndicators(), seconds: 2);
        _thumbs.Put(Third, On<UIClassicNavigationShootButton>());
        Run(0.7f);
        Assert.Equal(1, leaning.NormalizedLeanOut, 0.05f);

        _thumbs.Lift(Third);
        Run(1);
        Assert.Equal(0, leaning.NormalizedLeanOut, 0.05f);
    }

    [Fact]
    public void Who_turns_from_his_cover_with_the_lean_button_held_is_hidden_when_he_turns_back()
    {
        var (pilot, leans) = (new Pilot(this), new EventLog<SetDragLeanOutEvent>());
        NavigationManager.ChangeNavigationType(NavigationType.Classic);
        Block(new Vector3(0, 0, 0.9f), new Vector3(6, 3, 0.5f), GameLayers.Wall);
        RunUntil(() => Scenes.Live<UIClassicNavigationLeanOutButton>().Length > 0, seconds: 2);
        _thumbs.Put(Third, On<UIClassicNavigationLeanOutButton>());
        Run(1);
        Assert.Equal(1, leans[^1].LeanOut);

        pilot.Look(180);
        RunUntil(() => Scenes.Live<UIClassicNavigationLeanOutButton>().Length == 0, seconds: 2);
        _thumbs.Lift(Third);
        leans.Clear();
        pilot.Look(0);
        Run(1);
        Assert.Equal(0, leans.Max(lean => lean.LeanOut));
    }

    [Fact]
    public void Behind_a_shield_a_drag_only_turns_also_after_a_grenade_was_in_hand()
    {
        var (shots, aims) = (new EventLog<ShootEvent>(), new EventLog<AimEvent>());
        new Pilot(this).Equip(Perk.Shield);
        _thumbs.Tap(On<UIClassicNavigationShieldButton>());
        RunUntil(() => Scenes.Find<UIShieldInputPanel>()!.IsLive, seconds: 2);
        Post(new SetThrowerStatus(true));
        Post(new SetThrowerStatus(false));
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(new Vector2(10, 20), frames: 5, Right);
        _thumbs.Lift(Right);
        Assert.Equal(new Vector2(10 * Get<ShieldSettingsSO>().AimSensitivityX, 0), aims[^1].CrosshairMoveDelta);
        Assert.Equal((false, 0), (aims.Exists(aim => aim.WeaponReady), shots.Count));

        _thumbs.Tap(On<UIClassicNavigationShieldButton>());
        RunUntil(() => Get<UIShootingInputPanel>().IsLive, seconds: 2);
    }

    [Theory]
    [InlineData(Perk.Sprint)]
    [InlineData(Perk.ActiveArmor)]
    public void A_perks_button_starts_it_and_its_ring_runs_down(Perk perk)
    {
        new Pilot(this).Equip(perk);
        Step();
        var button = Scenes.Live<UIClassicNavigationButton>().ToArray()
            .Single(shown => shown.ButtonType > ClassicNavigationButtonType.Throw);
        _thumbs.Tap(button.SceneObject.Need<Widget>().ScreenRect.Centre);
        Run(1);

        Assert.InRange(button.SceneObject.GetAll<Panel>(In.Children)[^1].Fill, 0.1f, 0.99f);
        Assert.Equal(perk == Perk.Sprint, Scenes.Find<UIInputBlockedIcon>()!.IsLive);
    }

    [Theory]
    [InlineData(true, -1, 1, 1, 0)]
    [InlineData(true, 0, -1, 0, 1)]
    [InlineData(false, 0, -1, 0, 0)]
    public void Flicks_of_the_aiming_thumb_ask_to_lean_or_hide(bool onPanel, float x, float y, int leans, int hides)
    {
        var (left, down) = (new EventLog<SwipeLeftLeanOutEvent>(), new EventLog<SwipeDownHideEvent>());
        _thumbs.Flick(Right, onPanel ? OnPanel : OnStick, new Vector2(x, y));

        Assert.Equal((leans, hides), (left.Count, down.Count));
    }

    [Fact]
    public void A_swipe_down_the_right_edge_reloads()
    {
        var reloads = new EventLog<RequestReloadWeaponEvent>();
        _thumbs.Flick(Right, Scenes.Find<UIEdgeInput>()!._rightSide.ScreenRect.Centre, -Vector2.UnitY);
        Assert.Single(reloads);
    }

    [Fact]
    public void The_crosshair_is_back_in_the_middle_when_the_mouse_takes_over()
    {
        Carry(WeaponType.Rifle);
        var crosshair = Get<UIShootingInputPanel>().CrosshairTransform;
        Assert.NotEqual(Screen.Size / 2, crosshair.ScreenPosition);

        NavigationManager.ChangeNavigationType(NavigationType.Physical);
        Assert.Equal(Screen.Size / 2, crosshair.ScreenPosition);
    }

    [Fact]
    public void The_slide_button_takes_the_place_of_the_flick()
    {
        var swipes = new EventLog<MovementSwipeEvent>();
        NavigationManager.SetButtonActive(ClassicNavigationButtonType.Slide, true);
        _thumbs.Flick(Left, OnStick, Vector2.UnitX);
        _thumbs.Tap(On<UIClassicNavigationSlideButton>());

        Assert.Equal([Vector2.UnitY], swipes.Select(swipe => swipe.JoystickDirection));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(77, false)]
    public void The_menu_button_ignores_a_swipe(float pixels, bool opens)
    {
        var corner = TestProgram.Reachable("Menu")!.ScreenRect.Grown(-2).Min;
        _thumbs.Put(Right, corner);
        _thumbs.Lift(Right, new Vector2(pixels, 0));

        Assert.Equal(opens, Get<ActivityManager>().HasActivity());
    }

    [Fact]
    public void A_spectator_flies_by_one_thumb_and_looks_around_by_the_other()
    {
        Player.Kill();
        RunUntil(() => Player.SceneObject.Need<LocalPlayerManager>().PlayerMode == PlayerSpawnType.Spectator);
        UIShop.CloseShop();
        RunUntil(() => Scenes.Live<UIJoystick>().Length > 0);
        var camera = Scenes.Find<SpectatorCameraController>()!;
        var (start, yaw) = (camera.SceneObject.Position, camera.Container.Angles.Y);
        _thumbs.Put(Left, OnStick);
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(new Vector2(2, 10), frames: 15, Left, Right);

        Assert.True(Vector3.Distance(start, camera.SceneObject.Position) > 1);
        Assert.Equal(ScreenUtils.PixelsToInches(30) * camera.AnglePerInch, Maths.DeltaAngle(yaw, camera.Container.Angles.Y), 0.1f);
    }

    [Fact]
    public void The_developers_overlay_and_probes_show_their_figures()
    {
        Dummy(new Vector3(0, 0, 10));
        Get<DebugOptionsManager>().SetValue(DebugOption.AimAssistDebugDraw, true);
        var probe = Scenes.Active.Add(new Label(Theme.Body) { new UIMagnitudeDisplay(), new DebugJoystickInput(), new DebugInput() });
        UIMagnitudeDisplay.Magnitude = 2;
        Step(2);

        Assert.Equal("Magnitude: 2", probe.Text);
        Assert.Equal(2, Get<AimAssistDebugDrawer>().SceneObject.GetAll<Panel>(In.Children).Count);
    }

    void HoldAfterTap(float pause, Vector2 drift)
    {
        _thumbs.Tap(OnPanel);
        Run(pause);
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(drift, frames: 1, Right);
        Run(0.3f);
    }
}
