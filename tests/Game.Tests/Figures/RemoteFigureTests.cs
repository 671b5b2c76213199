/*
 * Runs a host and a guest as two games in one RemoteMatch and checks what of one fighter arrives
 * at the other side. The constructor brings the host alone to the attack phase; a test then calls
 * Join, which fills _guest, and only after that may it use Copy. Do runs code within one side's
 * game, and running _network moves both on. Most tests change something on one side, let the
 * network run and read the twin on the other.
 */
using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Game.Tests;

/// <summary>What a host and his guest see of each other's fighters.</summary>
public sealed class RemoteFigureTests : IDisposable
{
    readonly RemoteMatch _network = new();
    readonly TestMatch _host;
    TestGame _guest = null!;

    public RemoteFigureTests()
    {
        _host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        _host.RunUntil(GamePhase.Attack);
    }

    PlayerAnimationController Original => _host.Player.Get<PlayerAnimationController>()!;

    /// <summary>
    /// Looks the host's player up in the guest's game by his network id, anew at each read. Join
    /// has to come first.
    /// </summary>
    PlayerAnimationController Copy => _guest.Do(() => NetworkManager.Find(_host.Player.NetId)!.Need<PlayerAnimationController>());

    public void Dispose() => _network.Dispose();

    [Fact]
    public void The_server_misses_nothing_that_changes_while_its_copy_lies_limp_or_gets_another_model()
    {
        Join();
        var own = _guest.Do(() => LocalPlayerTeamController.LocalController!.SceneObject.Need<PlayerAnimationController>());
        var atServer = _host.Do(() => NetworkManager.Find(own.NetId)!.Need<PlayerAnimationController>());
        // The guest's own controller is off while parameters are set by hand, so that it does not
        // write over them. The server's animator is off as well and still has to take the crouch.
        _guest.Do(() => own.Enabled = false);
        _host.Do(() => atServer.Animator!.Enabled = false);
        own.Animator!.SetBool(Param.IsCrouching, true);
        _network.Run(0.2f);
        Assert.True(atServer.Animator!.GetBool(Param.IsCrouching));

        _guest.Do(() => _guest.Get<GamePlayHeroController>().SelectHero(_guest.Get<HeroList>().GetById("montana")!));
        // Set right after the hero is chosen, so the value travels while the server changes the
        // model. It has to arrive, while the crouch from before the change has to be back at
        // false.
        own.Animator.SetFloat(Param.ReloadTime, 7);
        _network.Run(0.5f);
        Assert.Equal("montana", atServer.Get<BaseHeroClassController>()!.ShownHeroId);
        Assert.Equal((false, 7), (atServer.Animator.GetBool(Param.IsCrouching), atServer.Animator.GetFloat(Param.ReloadTime)));
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void A_shot_kicks_and_a_throw_puts_the_gun_away_for_a_moment()
    {
        Join();
        var gun = Copy.Get<Figure>(In.Children)!.Held!;
        _host.Do(() => Scenes.Find<CharacterSelectionActivity>()?.OnBack());
        _network.Run(0.5f);
        _host.Do(() => Controls.Set("MouseRight", true));
        // A full second of aiming lets the gun settle, so that the distance measured from here on
        // comes from the kick and not from raising the gun.
        _network.Run(1);
        var resting = gun.SceneObject.Position;
        _host.Do(() => Controls.Set("MouseLeft", true));
        _network.RunUntil(() => Vector3.Distance(resting, gun.SceneObject.Position) > 0.04f, seconds: 0.3f);

        _host.Do(Original.PlayThrowAnimation);
        _network.RunUntil(() => gun.Stowed, seconds: 0.2f);
        _network.RunUntil(() => !gun.Stowed, seconds: 0.5f);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void The_others_see_the_grenade_in_a_hand_and_then_the_gun_again()
    {
        Join();
        var own = _guest.Do(() => LocalPlayerTeamController.LocalController!);
        // The guest's fighter as the host sees him: the events are posted at the guest, and the
        // hand is watched at the host.
        var figure = RemoteMatch.TwinAt(_host, own).Get<Figure>(In.Children)!;
        var gun = figure.Held;

        _guest.Do(() => Post(new LocalGrenadeActivatedEvent(_guest.Get<GrenadeListSO>().Grenades[0])));
        _guest.Do(() => Post(new GrenadeInputEnabledEvent()));
        // A held thing without a muzzle is no gun. The pattern also asks for something in the
        // hand, so an empty hand does not pass.
        _network.RunUntil(() => figure.Held is { Shape.Muzzle: null }, seconds: 0.5f);
        _guest.Do(() => Post(new GrenadeInputDisabledEvent()));
        _network.RunUntil(() => figure.Held == gun, seconds: 0.5f);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void The_others_hear_a_slide()
    {
        Join();
        var sound = Copy.Get<PlayerAnimationsEventsHandler>(In.Children)!.SlideSoundEmitter!;
        // With the controller off, the slide set by hand on the next line stays. The test moves
        // the player itself, 0.1 in each 0.02 seconds, which is a speed of 5.
        _host.Do(() => Original.Enabled = false);
        Original.Animator!.SetInteger(Param.Move, (int)BodyMove.Slide);

        var heard = false;
        for (var frame = 0; frame < 20; frame++)
        {
            _host.Do(() => _host.Player.SceneObject.Position += Vector3.UnitZ * 0.1f);
            _network.Run(0.02f);
            // Asked after each short run and kept once true, since the sound may be over before
            // the loop ends.
            heard |= _guest.Do(() => sound.Playing);
        }
        Assert.True(heard);
    }

    [Fact]
    public void A_newcomer_finds_the_dead_lying()
    {
        // He dies before the guest joins, so the guest cannot have seen it happen and has to learn
        // it from the state he is given on arrival.
        _host.Do(_host.Player.Vitals.Suicide);
        Join();

        Assert.False(_host.Player.Vitals.IsAlive);
        Assert.InRange(_guest.Do(() => Copy.Get<PlayerTeamController>()!.Body.Head!.Position.Y), 0, 0.6f);
    }

    [Theory]
    [InlineData(0.0005f, false)]
    [InlineData(0.002f, true)]
    public void A_layer_weight_is_told_only_beyond_the_tolerance_and_without_a_state(float change, bool told)
    {
        var (watch, layer) = (new AnimatorLayerWatch(), Original.Animator!.Layers[0]);
        // The first call makes the watch take note of the layer as it is; its answer does not
        // matter. The next one then compares with that.
        watch.CheckAnimStateChanged(layer, out _, out _);
        layer.Weight -= change;

        // The tuple is evaluated from left to right, so state is already filled by the call when
        // it is read. It stays 0 in both cases, as only the weight has changed.
        Assert.Equal((told, 0), (watch.CheckAnimStateChanged(layer, out var state, out _), state));
    }

    void Join()
    {
        _guest = _network.Join(RemoteMatch.PortOf(_host));
        // The guest counts as joined once his own character has spawned. The further second and a
        // half lets both sides settle before a test reads anything.
        _network.RunUntil(() => _guest.Do(() => LocalPlayerTeamController.LocalController is { CharacterSpawned: true }));
        _network.Run(1.5f);
    }
}
