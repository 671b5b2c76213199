using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class WeaponTests : TestGame
{
    static readonly WeaponSettingsSO Gun = Values.Get<WeaponsListSO>().Weapons[0] with
    {
        AutoFireShots = 10,
        MaxAmmo = 25,
        AutoFireShotsDelaySeconds = 0,
        TimeToAutoFireSeconds = 0.5f,
        ReloadTime = 1,
    };

    Weapon Made(WeaponSettingsSO settings)
    {
        var weapon = new Weapon(settings, weaponIndex: 0, sceneObjectId: 1);
        App.Context.Child(context => context.Bind<DebugOptionsManager>()).Inject(weapon);
        weapon.SetPrimaryFireMode();
        return weapon;
    }

    Weapon Raised(WeaponSettingsSO settings)
    {
        var weapon = Made(settings);
        weapon.InstantReload();
        weapon.ReadyWeapon();
        return weapon;
    }

    [Fact]
    public void Only_a_filled_and_raised_weapon_fires_and_automatic_fire_waits_a_little()
    {
        var weapon = Made(Gun);
        Assert.Equal(0, weapon.Shoot(autoFire: false, infiniteAmmo: false));
        weapon.InstantReload();
        Assert.Equal(0, weapon.Shoot(autoFire: false, infiniteAmmo: false));
        weapon.ReadyWeapon();
        Assert.Equal((0, 1), (weapon.Shoot(autoFire: true, false), weapon.Shoot(autoFire: false, false)));
        weapon.Update(Gun.TimeToAutoFireSeconds);
        Assert.Equal(1, weapon.Shoot(autoFire: true, false));
    }

    [Theory]
    [InlineData(25, 0, false, false, 10, 15)]
    [InlineData(25, 10, false, true, 10, 5)]
    [InlineData(12, 10, false, true, 2, 0)]
    [InlineData(6, 3, false, false, 3, 0)]
    [InlineData(25, 10, true, true, 10, 15)]
    public void A_reload_moves_rounds_from_the_reserve_at_its_end(
        int maxAmmo, int shots, bool infinite, bool starts, int magazine, int reserve)
    {
        var weapon = Raised(Gun with { MaxAmmo = maxAmmo });
        for (var shot = 0; shot < shots; shot++)
            weapon.Shoot(autoFire: false, infinite);
        var left = weapon.Bullets;

        Assert.Equal(starts, weapon.RequestReload());
        weapon.Update(0.9f);
        Assert.Equal((left, false), (weapon.Bullets, weapon.RequestReload()));
        weapon.Update(0.2f);
        Assert.Equal((magazine, reserve), (weapon.Bullets, weapon.AvailableAmmo));
    }

    [Theory]
    [InlineData(0, 10, "3 0 0 0 3 0 0 0")]
    [InlineData(0, 2, "2 0 0 0 0 0 0 0")]
    [InlineData(0.1f, 10, "1 1 1 0 0 0 1 1")]
    public void A_burst_pauses_after_its_series(float burstFireRate, int rounds, string shotsEveryEighthSecond)
    {
        var weapon = Raised(Gun with
        {
            PrimaryFireMode = FireMode.Burst,
            BurstRate = 3,
            BurstFireRate = burstFireRate,
            BurstDelayBetweenSeries = 0.5f,
        });
        weapon.SetBullets(rounds);

        var shots = Enumerable.Range(0, 8).Select(_ =>
        {
            weapon.Update(0.125f);
            return weapon.Shoot(autoFire: false, infiniteAmmo: false);
        });
        Assert.Equal(shotsEveryEighthSecond, string.Join(' ', shots));
    }

    [Theory]
    [InlineData(5, 30, 30)]
    [InlineData(10, 30, 30)]
    [InlineData(20, 10, 20)]
    [InlineData(40, 0, 0)]
    public void Damage_falls_with_distance(float distance, float stepped, float linear)
    {
        var table = new DamagePerRange { Data = [new(Damage: 30, Distance: 10), new(Damage: 10, Distance: 30)] };
        Assert.Equal(stepped, Ballistics.CalculateDamageBasedOnDistance(distance, table, linear: false));
        Assert.Equal(linear, Ballistics.CalculateDamageBasedOnDistance(distance, table, linear: true));
    }

    [Theory]
    [InlineData(0, false, 0, 0, 0)]
    [InlineData(9, false, 0, 1, 2)]
    [InlineData(1, true, 0, 1, 0)]
    [InlineData(1, false, -3, -2, 2)]
    public void Recoil_and_pellets_move_the_aim_point_at_the_target_distance(int shot, bool blind, float pelletX, float right, float up)
    {
        var recoil = new RecoilDataSO { Recoil = [new(0, 0), new(1, 2)] };
        var way = Ballistics.OffsetDirectionWithRecoilAndPattern(Vector3.UnitZ, shot, 5, recoil, blind, new Vector2(pelletX, 0));
        Assert.True(way.Same(new Vector3(right, up, 5).Normalized), $"{way}");
    }
}
