/*
 * Checks shooting from the click to the damage, for the player and for bots, and the weapon panels
 * that go with it. Most tests place a Dummy and perhaps a Block on the FiringRange, give the
 * player a weapon with Carry, aim and click through Controls, then compare life, event logs or
 * live effects. Logs must exist before the shot, as they hold only what is posted afterwards. Bot
 * tests call Engage and let time run, usually with the spread at zero so that chance cannot decide
 * the result.
 */
using static Zarvel.Game.Combat.BodyPart;
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class ShootingTests : FiringRange
{
    /// <summary>
    /// Health and armour together, 150 for a fresh fighter, so the tests need not care which of the
    /// two a hit takes first.
    /// </summary>
    static float Life(PlayerTeamController fighter) => fighter.Vitals.CurrentHealth + fighter.Vitals.CurrentArmor;

    /// <summary>
    /// The rifle's chest hit takes 34, a head hit half as much again (51) and level 4 a tenth more
    /// (37.4). Levels -1 and 99 count like level 0. A hit on the player's own team 1 does no harm
    /// but gives one notice.
    /// </summary>
    [Theory]
    [InlineData(2, BodyPartType.Chest, 0, 34, 0)]
    [InlineData(2, BodyPartType.Head, 0, 51, 0)]
    [InlineData(2, BodyPartType.Chest, 4, 37.4f, 0)]
    [InlineData(2, BodyPartType.Chest, -1, 34, 0)]
    [InlineData(2, BodyPartType.Chest, 99, 34, 0)]
    [InlineData(1, BodyPartType.Chest, 0, 0, 1)]
    public void A_click_hurts_by_team_body_part_and_level(int team, BodyPartType part, int level, float damage, int friendlyFireNotices)
    {
        var target = Dummy(new Vector3(1, 0, 10), team);
        Carry(WeaponType.Rifle);
        Player.WeaponController.CmdSwapWeapon(Weapon.WeaponIndex, level);
        AimAt(target.At(part));
        var (markers, notices) = (new EventLog<UIBulletShootEvent>(), new EventLog<DemageDealtEvent>());
        Controls.Set("MouseLeft", true);
        Step();
        // Counted after the first frame and compared with the final number, so a marker that comes
        // late or twice fails the test.
        var markersAtOnce = markers.Count;
        Step();

        Assert.Equal(damage, 150 - Life(target), 0.01f);
        Assert.Equal(damage, markers.Sum(marker => marker.VitalsChangeData.HealthTaken + marker.VitalsChangeData.ArmorTaken), 0.01f);
        Assert.Equal((friendlyFireNotices, markers.Count), (notices.Count, markersAtOnce));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_shot_is_felt_once_in_the_frame_of_the_click_and_goes_through_the_middle_before_any_mouse_move()
    {
        Block(new Vector3(0, 0, 20), new Vector3(30, 10, 1), GameLayers.Wall);
        Carry(WeaponType.Rifle);
        var (origin, ahead) = Camera.Main!.Ray(Screen.Size / 2);
        var holes = new EventLog<BulletHitRegisteredEvent>();
        // Taken before the click, as the kick of the shot moves the muzzle. The comparison below
        // depends on that movement.
        var muzzle = Player.WeaponController.GetBulletExitPosition();
        Controls.Set("MouseLeft", true);
        Step();

        Assert.True(Vector3.Angle(Assert.Single(holes).HitPosition - origin, ahead) < 0.1f);
        Assert.Single(Scenes.Live<EffectPlayer>().ToArray(), effect => effect.SceneObject.Parent?.Name == WeaponTemplates.BulletHole);
        Assert.True(Player.WeaponController.WeaponContainer!.ActiveWeaponModel!._shootSoundEmitter!.Playing);
        Assert.True(Vector3.Distance(muzzle, Player.WeaponController.GetBulletExitPosition()) > 0.05f);
        var tracer = Assert.Single(Scenes.Live<BulletEffect>().ToArray())._trail.Points;
        // The tracer must already have some length in its first frame, or it could not be seen.
        Assert.True(Vector3.Distance(tracer[0], tracer[1]) > 0.5f);

        // The button stays down for two more frames, yet neither hole nor tracer may appear a
        // second time.
        Step(2);
        Assert.Equal((1, 1), (holes.Count, Scenes.Live<BulletEffect>().Length));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_shot_passes_between_a_heros_chest_and_his_head(bool aiming)
    {
        var target = Dummy(new Vector3(0, 0, 10));
        target.SceneObject.Need<PlayerStance>().SetAiming(aiming);
        // The query is lazy, and its order matters: Enter puts a hero's model on the target just
        // before the lines for that hero are tested. Collecting the heroes first, for instance
        // with ToList, would test the last model again and again.
        var passed =
            from hero in Get<HeroList>().GetIds().Where(Enter)
            from way in (Vector3[])[Vector3.Forward, Vector3.Back, Vector3.Left, Vector3.Right]
            from share in Enumerable.Range(0, 50).Select(step => step / 50f)
            let between = Vector3.Lerp(target.At(BodyPartType.Chest), target.At(BodyPartType.Head), share)
            where !Physics.Line(between - way, between + way, LayerMask.Of(GameLayers.PlayerCollider)).Found
            select (hero, way, between);

        Assert.Empty(passed);

        bool Enter(string hero)
        {
            target.SetCharacter(Resources.Need<Template>(HeroModelProvider.HeroesPath + hero));
            // Gives the new model time to take up its pose before the body parts are measured.
            Run(0.5f);
            return true;
        }
    }

    [Fact]
    public void A_flick_and_a_click_in_one_frame_hit_what_the_player_turned_to()
    {
        var target = Dummy(new Vector3(8, 0, 30));
        Carry(WeaponType.Rifle);
        // The aim first rests two units beside the chest. The mouse moves and clicks before the
        // next frame, so a shot along the old direction would miss.
        AimAt(target.At(BodyPartType.Chest) + new Vector3(-2, 0, 0));
        MoveMouseTo(target.At(BodyPartType.Chest));
        Tap("MouseLeft");

        Assert.Equal(150 - 34, Life(target));
        var playing = Scenes.Live<EffectPlayer>().ToArray();
        Assert.DoesNotContain(playing, effect => effect.SceneObject.Parent?.Name == WeaponTemplates.BulletHole);
    }

    [Fact]
    public void A_shooter_never_hits_himself_and_can_be_hit_afterwards()
    {
        var bot = Dummy(new Vector3(0, 0, 6));
        var (own, other) = (Player.At(BodyPartType.Chest), bot.At(BodyPartType.Chest));
        // The line starts one unit behind the player's own chest and passes through him, so his
        // own colliders have to be left out.
        Player.SceneObject.Need<PlayerShootingController>().ServerShoot(own - (other - own).Normalized, other, default, true);
        Assert.True(Life(bot) < 150);

        var hits = new EventLog<ServerPlayerDealDamageEvent>();
        BotPlayerShootingController.SpreadMultiplier = 0;
        var shooting = bot.SceneObject.Need<BotPlayerShootingController>();
        shooting.Engage(Player.SceneObject);
        RunUntil(() => !shooting.Engaged);

        Assert.NotEmpty(hits);
        // The bot must hurt the player and nobody else, itself included. This also shows that the
        // earlier shot did not leave the player's colliders out for good.
        Assert.All(hits, hit => Assert.Equal((bot.Identity.MappedNetId, Player.Identity.MappedNetId), (hit.KillerNetId, hit.VictimNetId)));
    }

    /// <summary>
    /// The cover ends at x = 0 and the player stands 2.5 behind it. At x = -0.5 a wall of 2.4 stops
    /// the shot, while one of 1.35 is low enough to fire over. At x = 0.2 he has stepped out.
    /// </summary>
    [Theory]
    [InlineData(2.4f, -0.5f, false)]
    [InlineData(2.4f, 0.2f, true)]
    [InlineData(1.35f, -0.5f, true)]
    public void Whoever_stands_free_behind_a_corner_hits_nobody_until_he_shows_himself(float height, float x, bool hits)
    {
        var target = Dummy(new Vector3(0.5f, 0, 10));
        Block(new Vector3(-1.5f, 0, 0), new Vector3(3, height, 1), GameLayers.Cover);
        Player.Respawn(Origin + new Vector3(x, 0, -2.5f), Vector3.Zero);
        Carry(WeaponType.Rifle);
        AimAt(target.At(BodyPartType.Calves));
        // The camera must see the target in all three cases. Otherwise the miss would prove only
        // that the view was blocked, not the way from the shooter.
        Assert.False(Physics.Line(Camera.Main!.SceneObject.Position, target.At(BodyPartType.Calves), LayerMask.Of(GameLayers.Cover)).Found);
        Tap("MouseLeft");

        Assert.Equal(hits, Life(target) < 150);
    }

    /// <summary>
    /// At these distances the target can be closer than the bot's gun is long, so a shot that
    /// starts at the muzzle might begin behind him.
    /// </summary>
    [Theory]
    [InlineData(0.8f)]
    [InlineData(1.5f)]
    [InlineData(3)]
    public void A_bot_hits_somebody_who_has_run_up_to_it(float distance)
    {
        var bot = Dummy(new Vector3(0, 0, distance));
        BotPlayerShootingController.SpreadMultiplier = 0;
        bot.SceneObject.Need<BotPlayerShootingController>().Engage(Player.SceneObject);
        Run(4);

        Assert.True(Life(Player) < 150);
    }

    [Fact]
    public void A_bot_whose_muzzle_pokes_into_a_wall_does_not_shoot_through_it()
    {
        var bot = Dummy(new Vector3(0, 0, 6));
        // The wall reaches from z = 5 to 5.6, only 0.4 before the bot, so its gun sticks into it.
        Block(new Vector3(0, 0, 5.3f), new Vector3(6, 4, 0.6f), GameLayers.Wall);
        BotPlayerShootingController.SpreadMultiplier = 0;
        var shots = new EventLog<ServerWeaponShootEvent>();
        bot.SceneObject.Need<BotPlayerShootingController>().Engage(Player.SceneObject);
        Run(4);

        // The bot has to fire at all, or the player's full life would prove nothing.
        Assert.NotEmpty(shots);
        Assert.Equal(150, Life(Player));
    }

    [Fact]
    public void A_bot_that_still_takes_aim_as_the_round_ends_holds_its_fire()
    {
        var gun = Dummy(new Vector3(0, 0, 6)).SceneObject.Need<BotPlayerShootingController>();
        var shots = new EventLog<ServerWeaponShootEvent>();
        gun.Engage(Player.SceneObject);
        // The round must end between taking aim and the first shot, so the event is posted as soon
        // as Aiming is true.
        RunUntil(() => gun.Aiming);
        Post(new RoundEndedEvent(1, 3, 1, OverTime: false, RoundEndReason.TimeEnd, NextRoundIsOvertime: false, []));
        RunUntil(() => !gun.Engaged);

        Assert.Empty(shots);
    }

    [Fact]
    public void A_swap_takes_its_time_fires_nothing_and_ignores_a_second_request()
    {
        Carry(WeaponType.Rifle, WeaponType.Glock);
        var shots = new EventLog<ShootEvent>();
        Tap("Tab");
        Tap("MouseLeft");
        // The swap has begun but is not done: the old weapon is still in hand, and the click in
        // between must not fire it.
        Assert.Equal(WeaponType.Rifle, Weapon.Settings.Weapon);

        Run(0.25f);
        // Asks for the first weapon while the swap is under way. If this were heeded, the rifle
        // would be back at the end.
        Tap("One");
        Run(1);
        Assert.Equal((WeaponType.Glock, 0), (Weapon.Settings.Weapon, shots.Count));
    }

    [Fact]
    public void The_magazine_panel_colours_the_rounds_that_are_left()
    {
        var (icon, rounds) = (new Picture(), new Row());
        var panel = new UIWeaponPanel
        {
            _weaponIconImage = icon,
            _bulletsContainer = rounds,
            _bulletTemplate = new("Round", () => new Panel(Colour.Clear)),
            _bulletFullColor = Colour.White,
            _bulletEmptyColor = Colour.Grey,
        };
        Scenes.Active.Add(new Canvas("Magazine") { icon, rounds, panel });
        Carry(WeaponType.Glock);
        Carry(WeaponType.Shorty);
        Tap("MouseLeft");

        // The Glock was carried first, so rounds of its magazine may still be among the children.
        // Only active ones count: three for the Shorty, the last one grey after one shot.
        var shown = rounds.Children.Cast<Panel>().Where(round => round.Active);
        Assert.Equal([Colour.White, Colour.White, Colour.Grey], shown.Select(round => round.Colour));
    }

    [Fact]
    public void The_picker_shows_the_carried_weapons_at_a_respawn_and_turns_a_slot_through_the_others()
    {
        var (content, icon, ok) = (new Widget(), new Picture(), Kit.Main("OK"));
        var picker = new UIWeaponsPicker { _content = content, _weaponIcons = [icon], _okButton = ok };
        Scenes.Active.Context.Inject(picker);
        Scenes.Active.Add(new Canvas("Picker") { content.Holding(icon, ok), picker });
        Carry(WeaponType.Shorty);
        // Carrying a weapon does not open the picker. The respawn event does, and OK closes it
        // again.
        Assert.False(content.Active);

        Post(new LocalPlayerRespawnedEvent());
        picker.SwapWeapon(0);
        picker.SwapWeapon(1);
        Assert.Equal((true, (Sprite?)Weapon.Settings.WeaponSprite), (content.Active, icon.Sprite));
        Assert.Equal([2, 3], picker.SelectedWeaponsIndexes);
        ok.Click();
        Assert.False(content.Active);
    }

    [Fact]
    public void Commands_with_senseless_values_change_nothing()
    {
        Carry(WeaponType.Rifle);
        var shots = new EventLog<ServerWeaponShootEvent>();
        // Finite, so a check for NaN or infinity alone would let it through.
        var senseless = new Vector3(float.MaxValue);
        Player.WeaponController.CmdSwapWeapon(-3, 0);
        Player.WeaponController.CmdSwapWeapon(1000, 0);
        Player.Vitals.CmdSetMaxHpAndArmor(0, 10);
        Player.Vitals.CmdSetMaxHpAndArmor(100, -1);
        Player.Vitals.CmdSetMaxHpAndArmor(5000, 50);
        Player.SceneObject.Need<PlayerShootingController>().CmdShoot(senseless, Vector3.One, default, true);
        Player.SceneObject.Need<Thrower>().CmdSpawnAndThrowGrenade(Origin, Vector3.One, Vector3.Down, float.MaxValue, 0, 0);
        Player.SceneObject.Need<Thrower>().CmdSpawnAndThrowGrenade(Origin, senseless, Vector3.Down, 1, 0, 0);
        Player.SceneObject.Need<Thrower>().CmdSpawnAndThrowGrenade(Origin, Vector3.One, Vector3.Down, 1, 1000, 0);
        Player.SceneObject.Need<PlayerVisibilityComponent>().ChangeVisibilityStatus(null, true);
        // Gives refused commands two frames in which a late effect or error would come to light.
        Step(2);

        Assert.Equal((WeaponType.Rifle, 150, 0), (Weapon.Settings.Weapon, Life(Player), shots.Count));
        Assert.Null(Scenes.Find<GranadeBase>());
        Assert.Empty(Errors);
    }
}
