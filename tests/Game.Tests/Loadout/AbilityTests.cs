namespace Zarvel.Game.Tests;

/// <summary>A guest uses each ability by its key, against a host on the other team.</summary>
public sealed class AbilityTests : IDisposable
{
    readonly RemoteMatch _network = new();
    readonly TestMatch _host;
    readonly TestGame _guest;
    readonly PlayerTeamController _own;
    readonly PlayerTeamController _atHost;

    public AbilityTests()
    {
        _host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        _guest = _network.Join(RemoteMatch.PortOf(_host));
        _own = _network.EnterPlay(_guest);
        _atHost = RemoteMatch.TwinAt(_host, _own);
        _network.RunUntil(() => _host.Mode.Phase == GamePhase.Attack);
        _network.Run(0.3f);
    }

    public void Dispose() => _network.Dispose();

    Shield? ShieldAtHost => _host.Do(() => Scenes.Find<Shield>());

    [Theory]
    [InlineData(Perk.Eco | Perk.Shield)]
    [InlineData((Perk)0)]
    public void A_guest_may_carry_any_set_of_perks(Perk perks)
    {
        Equip(perks);

        Assert.Equal(perks, _atHost.Get<PerkManager>()!.EquippedPerks);
    }

    [Fact]
    public void A_shield_is_carried_in_front_set_down_worn_by_bullets_and_broken()
    {
        Equip(Perk.Shield);
        PressKey();
        var shield = ShieldAtHost!;
        Assert.True(_own.Get<PlayerStance>()!.CurrentStance.Has(PlayerStance.Stance.CarryingShield));
        Assert.Equal(1, Vector3.Distance(shield.SceneObject.Position, _atHost.SceneObject.Position), 0.1f);

        PressKey("T");
        Assert.False(_atHost.Get<PlayerShieldController>()!.CarryingShield);
        Assert.Equal(_atHost.SceneObject.Position.Y, shield.SceneObject.Position.Y, 0.05f);

        var full = shield.Health;
        var (before, middle) = (shield.SceneObject.ToWorld(new(0, 0.5f, 2)), shield.SceneObject.ToWorld(new(0, 0.5f, 0)));
        var struck = _host.Do(() => Physics.Line(before, middle, Values.Mask("PlayerShootingController._shootRaycastMask")));
        _host.Do(() => struck.Collider!.Get<IDamageable>()!.DealDamage(30));
        Assert.Equal(full - 30, shield.Health);

        _host.Do(() => struck.Collider!.Get<IInterruptible>()!.Interrupt(default));
        _network.Run(0.2f);
        Assert.False(_own.Get<PlayerShieldController>()!.HasShield);
        Assert.Null(ShieldAtHost);
    }

    [Theory]
    [InlineData(Perk.Shield, "Perk1", "again: set it down")]
    [InlineData(Perk.Mine, "Mine", "2 left")]
    [InlineData(Perk.ActiveArmor, "ActiveArmor", "half damage")]
    [InlineData(Perk.Sprint, "SprintPerk", "mouse, <color=#FFE03A>A</color> and <color=#FFE03A>D</color> steer")]
    [InlineData(Perk.Teleport, "Teleport", "again: jump back")]
    public void The_HUD_names_the_key_of_each_ability_and_what_it_does(Perk perk, string action, string told)
    {
        var sign = _guest.Do(() => Scenes.Find<UIPerkStatus>()!);
        sign._nameOfKey = name => $"the key of {name}";

        Equip(perk);
        PressKey();
        Assert.Equal((true, $"the key of {action}", told), (sign._key.Active, sign._keyName.Text, sign._status.Text));

        Equip(Perk.Eco);
        Assert.False(sign._key.Active || sign._status.Active);
    }

    [Theory]
    [InlineData("killed by nobody")]
    [InlineData("round ends")]
    [InlineData("leaves")]
    public void A_carried_shield_goes_when_its_owner(string fate)
    {
        Equip(Perk.Shield);
        PressKey();
        Assert.NotNull(ShieldAtHost);

        if (fate == "leaves")
            _guest.Do(() => _guest.Get<NewNetworkManager>().Stop());
        else
            _host.Do(fate == "round ends" ? () => Post(new ResetRoundEvent()) : () => Hurt(_atHost, 1000));
        _network.Run(0.4f);

        Assert.Null(ShieldAtHost);
        Assert.True(fate == "leaves" || !_atHost.Get<PlayerShieldController>()!.CarryingShield);
    }

    [Fact]
    public void A_carrier_holds_his_shields_handle_whatever_else_he_does_and_is_offered_no_slides()
    {
        Equip(Perk.Shield);
        PressKey();
        Assert.True(_guest.Do(() => _own.Get<CoverSearch>()!.CoverMoveFront.IsNull()));

        _guest.Do(() => _own.Get<Inventory>()!.ForceEquipGrenades(GrenadeType.Smoke, amount: 1, slot: 0));
        PressKey("Three");
        Assert.Equal(["grenade", "grenade"], Hands());
        PressKey("Three");
        Assert.Equal(["handle", "handle"], Hands());

        _guest.Do(() => _own.Get<BaseHeroClassController>()!.Set("jackson", 1, null));
        Equip(Perk.Shield);
        Assert.Equal(["handle", "handle"], Hands());

        var late = _network.Join(RemoteMatch.PortOf(_host));
        _network.EnterPlay(late);
        Assert.Equal("handle", HandOf(late));

        PressKey();
        Assert.Equal(["weapon", "weapon"], Hands());

        string[] Hands() => [HandOf(_host), HandOf(_guest)];

        string HandOf(TestGame peer) => peer.Do(() =>
        {
            var body = RemoteMatch.TwinAt(peer, _own).SceneObject;
            return string.Join(" and ", new (string Name, Component? Mount)[]
            {
                ("weapon", body.Get<WeaponContainer>(In.Children)),
                ("grenade", body.Get<GrenadeContainer>(In.Children)),
                ("handle", body.Get<ShieldHolderContainer>(In.Children)),
            }.Where(thing => thing.Mount is not null).Select(thing => thing.Name));
        });
    }

    [Fact]
    public void Who_gives_up_the_perk_sets_his_shield_down()
    {
        Equip(Perk.Shield);
        PressKey();

        Equip(Perk.Eco);

        Assert.False(_own.Get<PlayerStance>()!.CurrentStance.Has(PlayerStance.Stance.CarryingShield));
    }

    [Fact]
    public void A_shields_sides_reach_as_far_as_the_walls_allow()
    {
        Equip(Perk.Shield);
        PressKey();
        var shield = ShieldAtHost!;

        _host.Do(() =>
        {
            shield.SceneObject.Pose = new(FiringRange.Origin, Quaternion.Identity);
            FiringRange.Block(new(1.5f, 0, 0), new(1, 2, 1), GameLayers.Wall);
        });
        var before = Plates();
        _host.Do(shield.SetSize);

        var after = Plates();
        Assert.Equal(shield._partWidth - _host.Get<ShieldSettingsSO>().MaxWidth, after[0] - before[0], 0.01f);
        Assert.Equal(before[1], after[1]);
        Assert.Equal(1 - shield._partWidth, after[2] - before[2], 0.01f);

        float[] Plates() =>
            [.. shield.SceneObject.GetAll<ShieldCollider>(In.Children).Select(plate => plate.SceneObject.Position.X).Order()];
    }

    [Fact]
    public void Three_mines_a_round_spare_their_side_and_on_one_spot_strip_even_the_weakest_hero_without_killing_him()
    {
        Equip(Perk.Mine);
        for (var press = 0; press < 4; press++)
            PressKey();
        var mines = _host.Do(() => Scenes.FindAll<Mine>());
        Assert.Equal((3, _atHost.Vitals.MaxHealth), (mines.Count, _atHost.Vitals.CurrentHealth));
        Assert.False(mines[0]._radiusVisualizerFloor.Active);
        Assert.True(RemoteMatch.TwinAt(_guest, mines[0])._radiusVisualizerFloor.Active);

        var (enemy, levels) = (_host.Player.Vitals, _host.Get<HeroParametersListSO>());
        var weakest = _host.Get<HeroList>().Heroes.Min(hero => levels.GetParametersForHero(hero.Id).GetHeroParametersForLevel(1).Hp);
        _host.Do(() => enemy.ServerSetMaxHpAndArmor(weakest, 50));
        _host.Do(() => _host.Player.Get<PlayerMovementController>()!.Teleport(mines[0].SceneObject.Position + Vector3.UnitX));
        _network.Run(0.3f);

        Assert.Equal((true, 0, weakest - 3 * 28), (enemy.IsAlive, enemy.CurrentArmor, enemy.CurrentHealth));
        Assert.Equal(_atHost.Vitals.MaxHealth, _atHost.Vitals.CurrentHealth);
        Assert.Empty(_guest.Do(() => Scenes.FindAll<Mine>()));
    }

    [Fact]
    public void Whom_a_mine_kills_comes_back_and_a_rounds_end_clears_the_rest()
    {
        Equip(Perk.Mine);
        PressKey();
        var enemy = _host.Player.Vitals;
        _host.Do(() => Hurt(_host.Player, enemy.CurrentArmor + enemy.CurrentHealth - 1));
        _host.Do(() => _host.Player.Get<PlayerMovementController>()!.Teleport(_atHost.SceneObject.Position + Vector3.UnitX));
        _network.RunUntil(() => !enemy.IsAlive, seconds: 1);
        _network.RunUntil(() => enemy.IsAlive);

        PressKey();
        Assert.Single(_host.Do(() => Scenes.FindAll<Mine>()));
        _host.Do(_host.Mode.SkipGameTime);
        _network.RunUntil(() => _own.Get<PlayerMinesController>()!.MinesPlacedInRound == 0, seconds: 200);
        _network.Step(2);
        Assert.Empty(_host.Do(() => Scenes.FindAll<Mine>()));
    }

    [Fact]
    public void Active_armour_halves_damage_shows_on_its_wearer_alone_and_must_recharge()
    {
        Equip(Perk.ActiveArmor);
        PressKey();
        Assert.Equal(10, Loss());
        Assert.Equal((true, false), (WearsShell(_atHost), WearsShell(_host.Player)));

        _network.Run(6);
        PressKey();
        Assert.Equal(20, Loss());

        float Loss()
        {
            var before = _atHost.Vitals.CurrentArmor;
            _host.Do(() => Hurt(_atHost, 20));
            return before - _atHost.Vitals.CurrentArmor;
        }

        static bool WearsShell(PlayerTeamController fighter) => fighter.SceneObject.GetAll<Renderer>(In.Children)
            .Any(renderer => renderer.SharedMaterials[^1] is { Surface: Surface.Shell } shell && shell.Get("_LineHeight").X > -1);
    }

    [Fact]
    public void A_sprint_runs_by_itself_holds_fire_and_leaves_the_fighter_standing()
    {
        var shots = _host.Do(() => new EventLog<ServerWeaponShootEvent>());
        var movement = _own.Get<PlayerMovementController>()!;
        Equip(Perk.Sprint);
        PressKey();
        Assert.True(movement.Velocity.Length() > 1.3f * movement.MaxMoveSpeedRaw);
        PressKey("MouseLeft");
        Assert.Empty(shots);
        Assert.InRange(TurnOfMouse(), 2, 90);

        _network.RunUntil(() => !_own.Get<PlayerSprintPerkController>()!.SprintActivated);
        _network.Run(0.3f);
        Assert.False(movement.Moving);
        PressKey("MouseLeft");
        Assert.NotEmpty(shots);

        float TurnOfMouse()
        {
            var before = _guest.Do(() => Camera.Main!.SceneObject.Angles.Y);
            _guest.Do(() => Controls.Add("MouseX", 4));
            _network.Run(0.2f);
            return Maths.DeltaAngle(before, _guest.Do(() => Camera.Main!.SceneObject.Angles.Y));
        }
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("death", false)]
    [InlineData("the beacon's loss", false)]
    public void A_teleport_arrives_once_unless_something_comes_between(string between, bool arrives)
    {
        var beacon = _own.SceneObject.Position;
        var recharge = _guest.Do(() => new EventLog<TeleportPerkTimerUpdatedEvent>());
        Equip(Perk.Teleport);
        PressKey();
        _guest.Do(() => _own.Get<PlayerMovementController>()!.Teleport(beacon + 2 * Vector3.UnitX));
        PressKey();
        PressKey();
        if (between == "death")
            _host.Do(_atHost.Vitals.Suicide);
        else if (!arrives)
            _host.Do(_atHost.Get<PlayerTeleportPerkController>()!.ServerDespawnTeleportBeacon);
        _network.Run(1.5f);

        Assert.Equal(arrives, Vector3.Distance(beacon, _atHost.SceneObject.Position) < 0.2f);
        Assert.Equal(arrives, recharge.Count > 0);
        Assert.Equal(recharge.OrderBy(e => e.TimerValueNormalized), recharge);
    }

    static void Hurt(PlayerTeamController victim, float damage) =>
        victim.Vitals.DealDamage(damage, default, default, default, false, default, 0, 0, default, default);

    void Equip(Perk perk)
    {
        _guest.Do(() => _own.Get<PerkManager>()!.EquipRequest(perk));
        _network.Run(0.2f);
    }

    void PressKey(string key = "LeftShift")
    {
        _guest.Do(() => Controls.Set(key, true));
        _network.Run(0.15f);
        _guest.Do(() => Controls.Set(key, false));
        _network.Run(0.25f);
    }
}
