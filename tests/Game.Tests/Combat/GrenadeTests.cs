/*
 * Checks what grenades do to the fighters around them, from the fuse to frag, scan, puddle, pulse
 * and smoke. Apart from the cooking test, which goes through the mouse and keyboard, the tests
 * place dummies, call SetOff and then read the fighters' state or the logged events. SetOff
 * returns only after the grenade has gone off, so the times that follow count from the blast.
 * Event logs have to be made before it, or they miss the hits.
 */
namespace Zarvel.Game.Tests;

public sealed class GrenadeTests : FiringRange
{
    /// <summary>Lets one of the player's grenades fall on a place and go off there.</summary>
    void SetOff(GrenadeType kind, Vector3 place)
    {
        var index = Get<GranadeManger>().IndexOfSettings(Get<GrenadeListSO>().GetGrenadeSettings(kind)!);
        var start = Origin + place + Vector3.Up * 0.3f;
        Player.SceneObject.Need<Thrower>().SpawnAndThrowGrenade(start, default, Vector3.Down * 12, 0.3f, index, 0);
        // Waits until no grenade is left in the scene, so a test must not have a second one in
        // flight.
        RunUntil(() => Scenes.Find<GranadeBase>() is null);
        Step();
    }

    /// <summary>
    /// One second of cooking leaves 1.2 of the 2.4 seconds. After 2.1 seconds the grenade is put
    /// away, and null stands for no blast at all.
    /// </summary>
    [Theory]
    [InlineData(0, 2.4f)]
    [InlineData(1, 1.2f)]
    [InlineData(2.1f, null)]
    public void Cooking_shortens_the_fuse_until_it_puts_the_grenade_away(float cookedSeconds, float? fuseSeconds)
    {
        var used = new EventLog<LocalGrenadeUsedEvent>();
        var blasts = new EventLog<ServerGrenadeExplosionEvent>();
        var shots = new EventLog<ShootEvent>();
        Hold(GrenadeType.Explosion);
        Controls.Set("MouseLeft", true);
        Step();
        if (cookedSeconds > 0)
            Tap("G");
        Run(cookedSeconds);
        Controls.Set("MouseLeft", false);

        // Counts game time frame by frame up to the blast. Without one the loop runs out at 3
        // seconds, which is what a null fuse is compared with.
        float waited = 0;
        for (; waited < 3 && blasts.Count == 0; waited += 1 / App.Rate)
            Step();
        Assert.Equal(fuseSeconds ?? 3, waited, 0.07f);
        Assert.Equal((fuseSeconds is null ? 0 : 1, 0), (used.Count, shots.Count));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_frag_hits_everyone_in_the_open_once_and_nobody_behind_a_wall()
    {
        // Around the blast at z = 10, the first stands 0.8 away and the second, of team 1, 3 away.
        // The third is 2 away but behind the wall at x = -1, and the fourth is 7 away, out of
        // reach.
        PlayerTeamController[] fighters =
            [Dummy(new(0.8f, 0, 10)), Dummy(new(0, 0, 13), team: 1), Dummy(new(-2, 0, 10)), Dummy(new(7, 0, 10))];
        Block(new Vector3(-1, 0, 10), new Vector3(0.3f, 3, 4), GameLayers.Wall);
        var hits = new EventLog<ServerPlayerDealDamageEvent>();
        SetOff(GrenadeType.Explosion, new Vector3(0, 0, 10));

        // Only the ids from the log are sorted, so the dummies' ids must rise in the order they
        // were made. A fighter hit twice would appear twice and fail the comparison.
        Assert.Equal(fighters[..2].Select(fighter => fighter.Identity.MappedNetId), hits.Select(hit => hit.VictimNetId).Order());
        Assert.Equal(132, hits.Max(hit => hit.DamageDealt));
        Assert.InRange(hits.Min(hit => hit.DamageDealt), 55, 80);
    }

    [Fact]
    public void A_scan_marks_only_enemies_and_a_second_one_starts_the_time_anew()
    {
        var enemy = Dummy(new Vector3(2, 0, 10)).SceneObject.Need<PlayerVisibilityComponent>();
        var friend = Dummy(new Vector3(-2, 0, 10), team: 1).SceneObject.Need<PlayerVisibilityComponent>();
        SetOff(GrenadeType.Scan, new Vector3(0, 0, 10));
        Assert.Equal((true, false, false), (enemy.Scanned, enemy.WasVisible, friend.Scanned));

        Run(2);
        SetOff(GrenadeType.Scan, new Vector3(0, 0, 10));
        // A scan lasts about 5 seconds. The first is by now more than 6.8 seconds old, so only a
        // restarted timer can keep the enemy scanned, with little of it left.
        Run(4.8f);
        Assert.True(enemy.Scanned);
        Assert.InRange(enemy.VisibilityProgress, 0.01f, 0.06f);
        Run(0.3f);
        Assert.False(enemy.Scanned);

        SetOff(GrenadeType.Scan, new Vector3(0, 0, 10));
        // Death must end the scan at once, long before its time is up.
        enemy.SceneObject.Need<PlayerTeamController>().Kill();
        Run(0.1f);
        Assert.False(enemy.Scanned);
    }

    [Fact]
    public void A_puddle_slows_until_a_pulse_which_also_takes_armour()
    {
        var states = Player.SceneObject.Need<PlayerStateController>();
        SetOff(GrenadeType.SpeedBump, new Vector3(1, 0, 0));
        Run(1);
        Assert.True(states.IsAffectedBy(PlayerStateType.Slowdown));

        SetOff(GrenadeType.ElectromagneticPulse, new Vector3(1, 0, 0));
        Run(0.6f);
        Assert.Equal((false, true), (states.IsAffectedBy(PlayerStateType.Slowdown), states.IsAffectedBy(PlayerStateType.Paralyzed)));
        Assert.Equal(0, Player.Vitals.CurrentArmor);

        // The puddle outlives the pulse that freed the player, and its own end must raise no error
        // either.
        RunUntil(() => Scenes.Find<SpeedBumpGrenadeSlowdown>() is null, seconds: 7);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Smoke_hides_an_enemy_while_it_lasts()
    {
        var enemy = Dummy(new Vector3(0, 0, 20)).SceneObject.Need<PlayerVisibilityComponent>();
        Assert.Equal((true, true), (enemy.LocalVisibility, enemy.Visible));

        // The cloud lies halfway to the enemy at z = 20. Two seconds let it spread, and 19 seconds
        // after the blast it must be gone.
        SetOff(GrenadeType.Smoke, new Vector3(0, 0, 10));
        Run(2);
        Assert.Equal((false, false), (enemy.LocalVisibility, enemy.Visible));
        Run(17);
        Assert.Equal((true, true), (enemy.LocalVisibility, enemy.Visible));
    }

    [Fact]
    public void Who_stands_in_smoke_sees_only_who_is_within_arms_reach()
    {
        // From the player these are about 20.4, 4.7 and 1.3 away. All are seen before the smoke,
        // so the cloud alone makes the difference afterwards.
        PlayerVisibilityComponent[] enemies = [Seen(new(-4, 0, 20)), Seen(new(2.5f, 0, 4)), Seen(new(0.8f, 0, 1))];
        Assert.All(enemies, enemy => Assert.True(enemy.LocalVisibility));

        SetOff(GrenadeType.Smoke, default);
        Run(2);
        Assert.Equal([false, false, true], enemies.Select(enemy => enemy.LocalVisibility));
        Assert.Equal([false, false, true], enemies.Select(enemy => enemy.Visible));

        PlayerVisibilityComponent Seen(Vector3 place) => Dummy(place).SceneObject.Need<PlayerVisibilityComponent>();
    }
}
