using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class WeaponLevelTests
{
    static readonly WeaponIdentifier Glock = new(WeaponType.Glock);

    [Theory]
    [InlineData(0, 2, 400, 0, 200, 400)]
    [InlineData(0, 9, 399, 0, 600, 399)]
    [InlineData(0, 9, 400, 1, 0, 0)]
    [InlineData(4, 99, 9000, 4, 5000, 9000)]
    [InlineData(17, 99, 9000, 4, 5000, 9000)]
    public void Kills_fill_a_level_and_coins_leave_it(int savedLevel, int kills, int coins, int level, int exp, int coinsLeft)
    {
        var saved = new WeaponLevelDataService.WeaponLevelData { WeaponLevels = { [Glock] = new(savedLevel, 0) } };
        using var game = new TestGame(before: () => SavesManager.Save(saved, WeaponLevelDataService.Key));
        var upgrades = game.Get<WeaponUpgradeSystem>();
        game.Get<UserDataService>().EarnCoins(coins);

        upgrades.TryToAddKillsExperience(Glock, kills);
        if (upgrades.GetWeaponsReadyToUpgradeCount() > 0)
            upgrades.TryToUpgradeWeapon(Glock);

        Assert.Equal(new WeaponLevel(level, exp), game.Get<WeaponLevelDataService>().Load().WeaponLevels[Glock]);
        Assert.Equal(coinsLeft, game.Get<UserDataService>().Coins);
    }

    [Fact]
    public void A_round_end_credits_the_own_new_kills_with_what_the_player_owns()
    {
        using var match = new TestMatch(new() { Bots = false });
        var (self, mate, other) = (match.Player.Identity.MappedNetId, match.SpawnIdleBot(1).Identity.MappedNetId, uint.MaxValue);
        var tracker = match.Get<WeaponGamePlayExperienceTracker>();
        WeaponIdentifier frag = new(GrenadeType.Explosion), unowned = new(WeaponType.Mine);
        (uint Killer, uint Victim, WeaponIdentifier Weapon)[] deaths =
        [
            (self, other, Glock), (self, other, Glock), (self, other, frag), (self, self, frag), (self, mate, frag), (other, self, Glock),
            (self, other, unowned), (self, other, WeaponIdentifier.GetNone()),
        ];

        foreach (var (killer, victim, weapon) in deaths)
            tracker.OnPlayerKilled(new(false, killer, victim, default, DamageSource.Weapon, weapon));
        tracker.ReportKills();
        tracker.ReportKills();

        var levels = match.Get<WeaponLevelDataService>();
        Assert.Equal((200, 100), (levels.Get(Glock).CurrentExp, levels.Get(frag).CurrentExp));
        Assert.Empty(match.Errors);
    }
}
