namespace Zarvel.Game.Tests;

public sealed class VitalsTests : FiringRange
{
    PlayerVitals Vitals => Player.Vitals;

    void Hurt(float damage, bool headshot = false) =>
        Vitals.DealDamage(damage, DamageSource.Mine, default, default, headshot, Vector3.Zero, 0, 0, Vector3.Zero, default);

    [Theory]
    [InlineData(30, 100, 50, false, 0, 80, 50)]
    [InlineData(50, 10, 50, false, 0, 10, 50)]
    [InlineData(0, 20, 50, false, 0, -30, 20)]
    [InlineData(50, 100, 20, true, 20, 100, 30)]
    [InlineData(50, 100, -5, false, 50, 100, 0)]
    public void Armour_takes_a_hit_first(
        float armour, float health, float damage, bool head, float armourLeft, float healthLeft, float absorbed)
    {
        Vitals.ServerSetMaxHpAndArmor(health, armour);
        var hits = new EventLog<ServerPlayerDealDamageEvent>();
        Hurt(damage, head);

        Assert.Equal((armourLeft, healthLeft, healthLeft > 0), (Vitals.CurrentArmor, Vitals.CurrentHealth, Vitals.IsAlive));
        Assert.Equal(absorbed, hits.Sum(hit => hit.PossibleDamage));
    }

    [Fact]
    public void A_fighter_dies_once_and_the_kill_still_sees_his_old_health()
    {
        List<string> heard = [];
        _ = new EventLog<ServerPlayerKilledEvent>(_ => heard.Add($"server {Vitals.CurrentHealth} {Vitals.IsAlive}"));
        _ = new EventLog<LocalPlayerKilledEvent>(_ => heard.Add("owner"));
        _ = new EventLog<PlayerKilledEvent>(kill => heard.Add($"all {kill.VictimNetId == Player.Identity.MappedNetId}"));
        Hurt(500);
        Hurt(500);
        Step(2);

        Assert.Equal(["server 100 False", "owner", "all True"], heard);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_fall_kills_once()
    {
        var kills = new EventLog<PlayerKilledEvent>();
        Player.Respawn(Origin + new Vector3(0, -20, 0), Vector3.Zero);
        Run(1);
        Assert.Equal(DamageSource.Suicide, Assert.Single(kills).DamageSource);
    }

    [Fact]
    public void Health_comes_back_after_a_quiet_while_which_even_a_harmless_hit_starts_anew()
    {
        Hurt(100);
        Run(3.5f);
        Vitals.ServerSetInvicibility(true);
        Hurt(40);
        Run(3.9f);
        Assert.Equal(50, Vitals.CurrentHealth);

        Run(2.1f);
        Assert.Equal(70, Vitals.CurrentHealth, 0.5f);
        Assert.Equal(0, Vitals.CurrentArmor);
    }

    [Theory]
    [InlineData(Perk.Combo, 30, 0)]
    [InlineData(Perk.ArmorRegeneration, 50, 1)]
    public void Dented_armour_mends_only_with_its_perk(Perk perk, float armour, int notices)
    {
        Player.SceneObject.Need<PerkManager>().SyncPerk(default, perk);
        var mended = new EventLog<LocalPlayerArmorRegeneratedEvent>();
        Hurt(20);
        Run(8);
        Assert.Equal((armour, notices), (Vitals.CurrentArmor, mended.Count));
    }
}
