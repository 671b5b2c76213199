/*
 * Plays host and guest, or a dedicated server, side by side in one RemoteMatch and checks who
 * decides about weapons, shots and grenades and when each side shows them. Code for one side runs
 * inside its Do, so that statics such as LocalController and new event logs belong to that side.
 * Network.Run moves the match on for both, while guest.Step moves the guest alone. The gap between
 * the two is what separates a result foreseen by the guest from one confirmed by the host.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class RemoteCombatTests
{
    [Fact]
    public void A_guests_shots_and_grenades_are_decided_by_the_host_and_shown_on_both_sides()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        var guest = network.Join(RemoteMatch.PortOf(host));
        // Shooting and changing weapons need a guest who has both a body and a team, and joining
        // takes some time.
        network.RunUntil(() => guest.Do(() => LocalPlayerTeamController.LocalController is { CharacterSpawned: true, JoinedTeam: true }));
        network.Run(2);
        var me = guest.Do(() => LocalPlayerTeamController.LocalController!);
        var markers = guest.Do(() => new EventLog<UIBulletShootEvent>());
        var kills = guest.Do(() => new EventLog<PlayerKilledEvent>());
        var blasts = guest.Do(() => new EventLog<LocalGranadeExplosionEvent>());

        guest.Do(() => Post(new SetEquippedWeaponsEvent([guest.Get<WeaponsListSO>().GetIndexOfWeaponSo(WeaponType.Sniper)])));
        // Right after the request the guest still holds his old weapon, as the change waits for
        // the host. After 0.2 seconds both sides must agree.
        Assert.NotEqual(WeaponType.Sniper, me.WeaponController.CurrentSettings!.Weapon);
        network.Run(0.2f);
        var meOnHost = host.Do(() => NetworkManager.Find(me.NetId)!.Need<PlayerWeaponController>());
        Assert.Equal(WeaponType.Sniper, meOnHost.WeaponContainer?.ActiveWeaponModel?.Settings?.Weapon);
        Assert.Equal(WeaponType.Sniper, me.WeaponController.CurrentSettings!.Weapon);

        host.Do(() => host.Player.Vitals.ServerSetMaxHpAndArmor(100, 50));
        var chest = host.Do(() => host.Player.At(BodyPart.BodyPartType.Chest));
        guest.Do(() => me.Respawn(host.Player.SceneObject.Position + Vector3.UnitZ * 9, default));
        network.Run(0.5f);
        // Starts one unit before the host's chest, so nothing can stand in between.
        guest.Do(() => me.SceneObject.Need<PlayerShootingController>().Shoot(chest - Vector3.UnitZ, chest, Vector2.One, true, true));
        network.Run(0.2f);
        // The host had 50 armour and 100 health. The sniper's 95 take the armour first and then 45
        // health, which leaves 55.
        Assert.Equal((0, 55), (host.Player.Vitals.CurrentArmor, host.Player.Vitals.CurrentHealth));
        Assert.Equal(55, Assert.Single(markers).VitalsChangeData.HealthAfter);

        guest.Do(() => me.SceneObject.Need<Thrower>().SpawnAndThrowGrenade(chest - Vector3.UnitZ, default, Vector3.Down, 0.5f, 0, 0));
        // The grenade has to appear at the guest before its blast and the kill are checked there.
        // It finishes off the 55 health that the shot left.
        network.RunUntil(() => guest.Do(() => Scenes.Find<Granade>() != null));
        network.Run(1);
        Assert.Single(blasts);
        Assert.Equal((DamageSource.Grenade, me.Identity.MappedNetId), (Assert.Single(kills).DamageSource, kills[0].KillerNetId));
        Assert.Empty(network.Errors);
    }

    [Fact]
    public void A_guest_feels_his_shot_before_the_server_knows_of_it_and_only_once()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }));
        var guest = network.Join(RemoteMatch.PortOf(host));
        network.RunUntil(() => guest.Do(() => LocalPlayerTeamController.LocalController is { CharacterSpawned: true, JoinedTeam: true }));
        network.Run(2);
        // Each log is made on its own side, which keeps the guest's hole apart from the host's.
        var (ownHoles, hostsHoles) = (guest.Do(Holes), host.Do(Holes));

        guest.Do(() =>
        {
            Post(new AimEvent(new Vector2(Screen.Width / 2f, 1), default, default, WeaponReady: true, RotateToCrosshair: false));
            Post(new WeaponReadyEvent(0));
            Post(new ShootRequestEvent());
            // Only the guest moves on by a frame, so hole, tracer and sound cannot be an answer
            // from the host.
            guest.Step();
            var gun = LocalPlayerTeamController.LocalController!.WeaponController.WeaponContainer!.ActiveWeaponModel!;
            Assert.Equal((1, 1, true), (ownHoles.Count, Scenes.Live<BulletEffect>().Length, gun._shootSoundEmitter!.Playing));
        });
        Assert.Empty(hostsHoles);

        network.Run(0.5f);
        // Still a single hole at the guest, so the host's word on the same shot has not drawn it
        // again, and both sides agree on the place.
        Assert.True(Vector3.Distance(Assert.Single(ownHoles).HitPosition, Assert.Single(hostsHoles).HitPosition) < 0.01f);
        Assert.Empty(network.Errors);

        static EventLog<BulletHitRegisteredEvent> Holes() => new();
    }

    [Fact]
    public void Smoke_blocks_sight_on_a_dedicated_server_too()
    {
        using var network = new RemoteMatch();
        var server = network.Serve();
        network.RunUntil(() => server.Do(() => Scenes.Find<GranadeManger>() is { IsServer: true }));
        server.Do(() =>
        {
            // The smoke is spawned and used on the spot, without a thrower, because a dedicated
            // server has no local player to throw it.
            var smoke = CombatTemplates.Grenade(server.Get<GrenadeListSO>().GetGrenadeSettings(GrenadeType.Smoke)!);
            NetworkManager.Spawn(smoke, new Pose(FiringRange.Origin, Quaternion.Identity)).Need<GranadeBase>().Use();
        });
        network.Run(1);

        var sight = Values.Mask("BotVisionSense._visibilityLayerMask");
        // Uses the mask of the bots' own sight, so the smoke must be there as something that
        // physics can hit, not just as a picture.
        Assert.True(server.Do(() => Physics.Touches(FiringRange.Origin, 0.1f, sight)));
    }
}
