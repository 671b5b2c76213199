namespace Zarvel.Game.Tests;

/// <summary>The small pieces around the fight, some of which no arena has yet.</summary>
public sealed class WorldPieceTests : FiringRange
{
    [Theory]
    [InlineData(Perk.Combo, 1, false, 0)]
    [InlineData(Perk.Combo, 1, true, 1)]
    [InlineData(Perk.Combo, 2, false, 2)]
    [InlineData(Perk.Dodges, 2, true, 0)]
    public void Chained_slides_blur_by_their_place_in_the_chain(Perk perk, int slideId, bool combo, int steps)
    {
        var blur = Scenes.Find<MotionBlur>()!;
        var slides = Scenes.Find<SlidesMotionBlur>()!;
        new Pilot(this).Equip(perk);
        slides.OnSlideStarted(new(Player.SceneObject.Id, default, false, new(), slideId, combo));
        Assert.Equal(steps * Get<SlidesSettingsSO>().MotionBlurAmountPerComboStep, blur.Enabled ? blur.Intensity : 0);
        slides.OnSlideStopped(new(Player.SceneObject.Id));
        Assert.False(blur.Enabled);
    }

    [Fact]
    public void A_sprint_blurs_the_picture_until_a_second_after_it()
    {
        var (blur, sprint) = (Scenes.Find<MotionBlur>()!, Player.SceneObject.Need<PlayerSprintPerkController>());
        new Pilot(this).Equip(Perk.Sprint);
        Pilot.Hold("W");
        Run(0.3f);
        Tap("LeftShift");
        Run(1.2f);
        Assert.Equal((true, Get<SprintPerkSettingsSO>().MotionBlurIntensity), (blur.Enabled, blur.Intensity));

        RunUntil(() => !sprint.IsUsingSprint);
        Run(1.1f);
        Assert.False(blur.Enabled);
    }

    [Fact]
    public void The_closest_drop_point_is_one_of_the_zone_that_holds_the_place()
    {
        Assert.Null(DropPoint.GetClosestDropPoint(default));
        var (middle, next) = (Drop(Mode.YardZones[4], z: -4), Drop(Mode.YardZones[5], z: 6));
        Assert.Same(middle, DropPoint.GetClosestDropPoint(new(0, 1, 4)));
        Assert.Same(next, DropPoint.GetClosestDropPoint(new(0, 1, 30)));
        Assert.Equal([6, 7], Enumerable.Range(0, 30).Select(_ => next.AvailablePosition.Z).Distinct().Order());

        static DropPoint Drop(ZoneBase zone, float z)
        {
            var place = new SceneObject { new DropPoint { Zone = zone }, new SceneObject { LocalPosition = Vector3.Forward } };
            place.Position = new(0, 0, z);
            return Scenes.Active.Add(place).Need<DropPoint>();
        }
    }

    [Fact]
    public void A_platform_is_animated_once_the_server_starts_it_and_tells_its_move_backwards()
    {
        var lift = NetworkManager.Create(new Template("Lift", () => new() { new Animator(), new MovingPlatform() }));
        Assert.False(lift.Need<Animator>().Enabled);

        NetworkManager.Spawn(lift);
        lift.Position += Vector3.Up;
        lift.Need<MovingPlatform>().LateStep();
        Assert.Equal((true, Vector3.Down), (lift.Need<Animator>().Enabled, lift.Need<MovingPlatform>().LastFrameMove));
    }

    [Fact]
    public void Grenade_buttons_of_a_panel_give_way_while_one_is_held()
    {
        var button = new Widget { new UIGrenadeItem { _icon = new Picture() } };
        Scenes.Active.Add(new Widget { button, new UIGrenadePanel() });
        Hold(GrenadeType.Explosion);
        Assert.False(button.Active);
        Tap("Three");
        Assert.True(button.Active);
    }

    [Fact]
    public void The_pieces_that_no_scene_holds_can_live_in_a_match()
    {
        var alive = new UITeamDisplay { _team1Count = new(Theme.Body), _team2Count = new(Theme.Body) };
        var informer = new VisibilityInformer { GroupCamera = true };
        var holder = Scenes.Active.Add(new SceneObject
        {
            alive, informer, new ShopViewController(), new UIEquippmentSlot(), new UIItemState(), new UIItemShopState(ItemState.Owned),
            new UIShopItemAmount { _backGroundImage = new(Theme.Well) }, new UIShopItemAmountController { _parent = new() },
        });
        NetworkManager.Spawn(NetworkManager.Create(new Template("Mark", () => new() { new TeleportEffect() })));

        Post(new AliveTeamStatusUpdated(3, 1));
        Step();
        holder.Active = false;

        Assert.Equal(("3", "1"), (alive._team1Count.Text, alive._team2Count.Text));
        Assert.Equal((true, false), (informer.ShootingController is not null, informer.GroupCamera));
    }

    [Fact]
    public void A_hit_from_straight_above_points_up_whichever_way_the_player_looks()
    {
        var display = Scenes.Find<UIHitDisplayItem>()!;

        display.Show(new(Colour.White, new SceneObject { Forward = Vector3.Right }, Direction: Vector3.Zero));

        Assert.Equal(0, display._canvasGroup.Rotation);
    }

    [Fact]
    public void A_scene_keeps_one_list_of_boxes_and_a_light_tells_its_material_where_it_is()
    {
        var managers = Enumerable.Range(0, 2).Select(_ => Scenes.Active.Add(new SceneObject()).Add(new BoxPositionManager())).ToList();
        Step();
        var box = Scenes.Find<DestructiblePositioner>()!;
        BoxPositionManager.Instance!.RegisterPositioner(box);
        BoxPositionManager.Instance.RegisterPositioner(box);
        Assert.Equal((box, false), (Assert.Single(managers[0].Positioners), managers[1].Exists()));

        var light = new SceneObject { Forward = Vector3.Right }.Add(new CustomLight { mat = new() });
        light.UpdateMaterial();
        Assert.Equal(-1, light.mat!.Get("_CustomLightDirection").X, 0.001f);
    }
}
