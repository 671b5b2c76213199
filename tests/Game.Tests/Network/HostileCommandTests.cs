/*
 * Sends a host commands that an ordinary client would not send and checks that it keeps its rules,
 * throws nothing and leaves the others in peace. Three programs share one RemoteMatch: _host,
 * _hostile, whose commands are called directly, and _honest, who only stands by. _own is the
 * hostile player's fighter in his own program and _atHost the same fighter at the host, so tests
 * act on the first and read the second. The network must step in between for a command to arrive.
 * Host and bystander write to _log, which AssertTheOthersUnharmed searches.
 */
using System.Reflection;

namespace Zarvel.Game.Tests;

public sealed class HostileCommandTests : IDisposable
{
    /// <summary>
    /// DeclaredOnly hides inherited methods, so Send must name the very class that declares a
    /// command, and Commands has to climb through the base classes.
    /// </summary>
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// The fixed seed, shared with _wild, gives the same values in each run.
    /// </summary>
    readonly Dice _dice = new(1);
    readonly WildValues _wild;
    readonly List<LogEntry> _log = [];
    readonly RemoteMatch _network = new();
    readonly TestMatch _host;
    readonly TestGame _honest;
    readonly TestGame _hostile;
    readonly PlayerTeamController _own;
    readonly PlayerTeamController _atHost;

    public HostileCommandTests()
    {
        // A number that is none would not get past the wire.
        _wild = new WildValues(_dice, float.MinValue, -1, 0, 0.5f, 40, float.MaxValue);
        _host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }, change: AsShipped));
        _hostile = _network.Join(RemoteMatch.PortOf(_host));
        _honest = _network.Join(RemoteMatch.PortOf(_host), AsShipped);
        _own = _network.EnterPlay(_hostile);
        _atHost = RemoteMatch.TwinAt(_host, _own);
        // Waits for the Attack phase, so that a refused shot or mine is not due to the phase
        // before it.
        _network.RunUntil(() => _host.Mode.Phase == GamePhase.Attack);

        // Given to the host and the honest guest only, so what the hostile program logs does not
        // count against them.
        AppSetup AsShipped(AppSetup setup) => setup with { LogOutput = _log.Add, DevelopmentBuild = false };
    }

    public void Dispose() => _network.Dispose();

    /// <summary>Well-formed commands pass the wire's checks, so each must cope with whatever values it is given.</summary>
    [Fact]
    public void No_command_makes_the_host_throw_or_takes_the_senders_body_out_of_reach()
    {
        _network.Expect("[Error]");
        // Otherwise the host would drop the sender after a few faulty commands, and the remaining
        // ones would try nothing.
        _host.Get<NewNetworkManager>().MaxFaultyCommands = int.MaxValue;
        var commands = _hostile.Do(Commands);
        // The lower bound catches a search that finds hardly any commands and would let the test
        // pass idly.
        Assert.InRange(commands.Count, 20, 200);

        for (var round = 0; round < 40; round++)
        {
            foreach (var (component, command) in commands)
            {
                // Fresh arguments are drawn on each call, so every command is tried with 40
                // different sets.
                _hostile.Do(() => command.Invoke(component, [.. command.GetParameters().Select(Any)]));
                _network.Step();
                // The reach is checked after every single command while he lives, so a failure
                // points at the command just sent.
                if (_atHost.Vitals.IsAlive)
                    Assert.InRange(FarthestHitBox(), 0, 2.5f);
            }
        }

        Assert.True(_hostile.Do(() => NetworkManager.IsClient), "The commands were not well-formed, so they tried nothing.");
        AssertTheOthersUnharmed();
    }

    [Theory]
    [InlineData("FFFFFFFFFFFFFFFF")]
    [InlineData("0000000000000000" + "00")]
    public void An_animator_block_of_the_wrong_length_is_not_passed_on(string hex)
    {
        // AnyBlock shows the form: eight bytes of flags, then the values. The first block sets all
        // flags and brings no values, so it is too short; the second sets none and has one byte
        // too many.
        Send<ZarvelNetworkAnimator>("CmdOnAnimationParametersServerMessage", new Bytes(Convert.FromHexString(hex)));

        Assert.False(_hostile.Do(() => NetworkManager.IsClient));
        AssertTheOthersUnharmed();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_is_put_down_at_a_place_that_is_no_number(bool mine)
    {
        // One coordinate is NaN and one is infinite, so the vector carries both kinds of number
        // that must be refused.
        var nowhere = new Vector3(float.NaN, 0, float.PositiveInfinity);
        if (mine)
            Send<PlayerMinesController>("CommandPlaceMine", new PlayerMinesController.MineSpawnData(nowhere, _own.TeamId, false, default));
        else
            Send<PlayerTeleportPerkController>("CommandPlaceTeleportBeacon", nowhere);

        Assert.False(_hostile.Do(() => NetworkManager.IsClient));
        Assert.DoesNotContain(_host.Do(() => Scenes.FindAll<ShapeModel>()), thing => thing.Shape.Name is "Mine" or "Beacon");
        AssertTheOthersUnharmed();
    }

    [Fact]
    public void Only_the_living_attack_and_only_from_where_they_are()
    {
        var shots = _host.Do(() => new EventLog<ServerWeaponShootEvent>());
        var here = _own.SceneObject.Position + Vector3.Up;

        // From the host player's place nothing counts. From his own, three tries give three shots
        // but a single grenade, and after his death the totals stay at (3, 1).
        Assert.Equal((0, 0), Attack(_host.Player.SceneObject.Position));
        Assert.Equal((3, 1), Attack(here));
        _host.Do(_atHost.Vitals.Suicide);
        Assert.Equal((3, 1), Attack(here));

        (int Shots, int Grenades) Attack(Vector3 from)
        {
            for (var i = 0; i < 3; i++)
            {
                // No step lies between the tries, so all six commands reach the host close
                // together; the run after the loop delivers them.
                _hostile.Do(() => _own.Get<PlayerShootingController>()!.CmdShoot(from, from + Vector3.Up, default, true));
                _hostile.Do(() => _own.Get<Thrower>()!.CmdSpawnAndThrowGrenade(from, default, default, 9, 0, 0));
            }

            _network.Run(0.5f);
            return (shots.Count, _host.Do(() => Scenes.FindAll<GranadeBase>().Count));
        }
    }

    [Theory]
    [InlineData("has the perk", 3)]
    [InlineData("lacks the perk", 0)]
    [InlineData("is dead", 0)]
    [InlineData("is far away", 0)]
    [InlineData("leaves", 0)]
    public void Mines_are_laid_at_his_own_feet_and_stay_only_while_he_does(string who, int mines)
    {
        Send<PerkManager>("CmdEquipPerk", who == "lacks the perk" ? Perk.Eco : Perk.Mine);
        var place = who == "is far away" ? _host.Player.SceneObject.Position : _own.SceneObject.Position;
        if (who == "is dead")
            _host.Do(_atHost.Vitals.Suicide);

        // Four tries against a limit of three: the row with the perk must end with 3 mines, not 4.
        for (var i = 0; i < 4; i++)
            Send<PlayerMinesController>("CommandPlaceMine", new PlayerMinesController.MineSpawnData(place, _own.TeamId, false, Vector3.Up));
        if (who == "leaves")
        {
            // Proves that the mines were there before he left, so that the 0 below means they were
            // removed.
            Assert.Equal(3, _host.Do(() => Scenes.FindAll<Mine>().Count));
            _hostile.Do(_hostile.Get<NewNetworkManager>().Stop);
            _network.Run(0.4f);
        }

        Assert.Equal(mines, _host.Do(() => Scenes.FindAll<Mine>().Count));
        // Mines that were refused or removed must not have hurt the host's player either.
        Assert.Equal(_host.Player.Vitals.MaxHealth, _host.Player.Vitals.CurrentHealth);
    }

    [Fact]
    public void Nobody_heals_himself_takes_unknown_perks_or_plays_dead()
    {
        var vitals = _atHost.Vitals;
        // Kept from before, because one of the commands below tries to set these very maxima.
        var (health, armor) = (vitals.MaxHealth, vitals.MaxArmor);
        Send<Inventory>("CmdPutOnArmor", ArmorType.armor1);
        // Damage of the whole armor plus 10 leaves no armor and 10 health missing, so any healing
        // that gets through would show.
        _host.Do(() => vitals.DealDamage(vitals.CurrentArmor + 10, default, default, default, false, default, 0, 0, default, default));

        Send<PlayerVitals>(nameof(PlayerVitals.CmdSetMaxHpAndArmor), health, armor);
        Send<Inventory>("CmdPutOnArmor", ArmorType.armor1);
        Send<PlayerVitals>(nameof(PlayerVitals.SetInvincible), true);
        // All bits set is no defined perk; the last assertion checks that the host did not take it
        // over.
        Send<PerkManager>("CmdEquipPerk", ~default(Perk));
        _hostile.Do(() => _own.ChangePlayerState(PlayerTeamController.PlayerState.Dead));
        _network.Step(3);

        // If the armor had been 0 from the start, finding 0 below would prove nothing.
        Assert.NotEqual(0, armor);
        Assert.Equal((health - 10, 0, false), (vitals.CurrentHealth, vitals.CurrentArmor, vitals.Invincible));
        Assert.Equal(PlayerTeamController.PlayerState.Alive, _atHost.State);
        Assert.True(Enum.IsDefined(_atHost.Get<PerkManager>()!.EquippedPerks));
    }

    [Fact]
    public void Nobody_fires_many_times_faster_than_his_weapon()
    {
        var shots = _host.Do(() => new EventLog<ServerWeaponShootEvent>());
        var here = _own.SceneObject.Position + Vector3.Up;
        // What the weapon fires in four seconds at its own pace; with a delay of 0.1 that would be
        // 40 shots.
        var fairShots = 4 / _own.WeaponController.CurrentSettings!.AutoFireShotsDelaySeconds;

        // 180 frames with 20 calls each make 3,600 tries in four seconds.
        for (var frame = 0; frame < 4 * 45; frame++)
        {
            for (var i = 0; i < 20; i++)
                _hostile.Do(() => _own.Get<PlayerShootingController>()!.CmdShoot(here, here + Vector3.Up, default, true));
            _network.Step();
        }

        // The host leaves some slack above the fair rate, so the bounds are two and five times
        // fairShots: 80 to 200 in the example, far below the tries.
        Assert.InRange(shots.Count, 2 * fairShots, 5 * fairShots);
    }

    [Fact]
    public void Who_fills_the_servers_log_is_dropped()
    {
        _network.Expect("Invalid name length");
        // Stops as soon as he is dropped; 50 tries only keep the loop from running on if that
        // never happens.
        for (var i = 0; i < 50 && _hostile.Do(() => NetworkManager.IsClient); i++)
            Send<PlayerTeamController>("CmdSetName", "");

        // At most 11 errors may be logged before the connection ends.
        Assert.InRange(_host.Errors.Count(), 1, 11);
        AssertTheOthersUnharmed();
    }

    void AssertTheOthersUnharmed()
    {
        Assert.True(_honest.Do(() => NetworkManager.IsClient));
        // ToString puts the exception's entry into the failure message, where a plain count would
        // hide it.
        Assert.Null(_log.Find(entry => entry.Level == LogLevel.Exception)?.ToString());
    }

    /// <summary>
    /// Calls the command by reflection, past the checks the game makes before sending, and steps
    /// four times so that the host has handled it on return. A name that T does not declare itself
    /// fails at once.
    /// </summary>
    void Send<T>(string command, params object[] arguments) where T : NetworkComponent
    {
        _hostile.Do(() => typeof(T).GetMethod(command, Declared)!.Invoke(_own.Get<T>(), arguments));
        _network.Step(4);
    }

    /// <summary>
    /// Aggregate without a seed throws on an empty sequence, so the fighter must have at least one
    /// collider.
    /// </summary>
    float FarthestHitBox() => _atHost.Get<PlayerCollidersController>()!.Colliders
        .Select(box => Vector3.Distance(box.SceneObject.Position, _atHost.SceneObject.Position)).Aggregate(Math.Max);

    /// <summary>
    /// Takes only what this client is entitled to send: commands open to any client and those on
    /// components he has authority over. Must run inside his Do, so that Scenes shows his program.
    /// </summary>
    static List<(NetworkComponent, MethodInfo)> Commands() =>
    [
        .. from component in Scenes.FindAll<NetworkComponent>()
           from type in Ancestry(component.GetType())
           from method in type.GetMethods(Declared)
           where method.GetCustomAttribute<CommandAttribute>() is { } mark && (mark.AnyClient || component.HasAuthority)
           select (component, method),
    ];

    /// <summary>
    /// Ends above object, where BaseType is null.
    /// </summary>
    static IEnumerable<Type> Ancestry(Type? type) => type is null ? [] : [type, .. Ancestry(type.BaseType)];

    // The form of the animator's blocks and its one layer are checked on arrival; a fault there ends the connection.
    object? Any(ParameterInfo parameter) => parameter.Name switch
    {
        "layerId" => 0,
        "stateHash" => _dice.Pick([1, Animator.Hash("CoverCrouched"), Animator.Hash("Free Movement")]),
        "parameters" => AnyBlock(),
        _ => Any(parameter.ParameterType),
    };

    Bytes AnyBlock()
    {
        var block = new WireWriter();
        // All flags set announce every parameter as changed, so a value must follow for each, in
        // the animator's order and in the width of its kind; other kinds write nothing.
        block.WriteULong(ulong.MaxValue);
        foreach (var parameter in _own.Get<ZarvelNetworkAnimator>()!.Animator!.Parameters)
        {
            if (parameter.Kind == ParameterKind.Float)
                block.WriteFloat((float)_wild.Any(typeof(float))!);
            if (parameter.Kind == ParameterKind.Int)
                block.WriteInt((int)_wild.Any(typeof(int))!);
            if (parameter.Kind == ParameterKind.Bool)
                block.WriteBool(_dice.Value < 0.5f);
        }

        return block.Written;
    }

    object? Any(Type type) => type switch
    {
        _ when type == typeof(Vector3) && _dice.Value < 0.7f => _dice.Pick([Vector3.Zero, _own.SceneObject.Position + Vector3.Up]),
        _ when type == typeof(PlayerMinesController.MineSpawnData) =>
            new PlayerMinesController.MineSpawnData((Vector3)Any(typeof(Vector3))!, _own.TeamId, true, (Vector3)Any(typeof(Vector3))!),
        _ => _wild.Any(type),
    };
}
