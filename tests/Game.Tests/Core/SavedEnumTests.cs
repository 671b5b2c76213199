/*
 * Guards the order of the enums whose numbers are kept in players' saves. Each row pairs an enum
 * type with its names in one string, and the single test joins Enum.GetNames with spaces and
 * compares the two. A mismatch fails with a message that tells how to add a value without moving
 * the others.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Game.Network.ApplicationStartMode;

namespace Zarvel.Game.Tests;

/// <summary>
/// Enum.GetNames sorts by value and not by place in the source, so giving an existing name another
/// number can break its row even if no line moved. For example, a new weapon numbered between
/// NoWeapon and Glock would push Glock from third to fourth place.
/// </summary>
public sealed class SavedEnumTests
{
    /// <summary>Lists every enum that a save or preference keeps, in the order of its numbers.</summary>
    [Theory]
    [InlineData(
        typeof(WeaponType),
        "All NoWeapon Glock M4 M16 Rifle Shotgun Sniper Destroyer Magnum MP5 MP6 RailGun RK500 TheReaper Uzi Shorty Anihilator VK_47 " +
        "Grenades TwoBarrel Mine")]
    [InlineData(typeof(GrenadeType), "Explosion Flash Scan Smoke Ball ElectromagneticPulse SpeedBump")]
    [InlineData(typeof(WeaponUpgradeWeaponType), "None Gun Grenade")]
    [InlineData(
        typeof(Perk), "Combo Shield AdditionalGranadeSpace Primary ArmorRegeneration Eco Dodges Teleport ActiveArmor Sprint Mine")]
    [InlineData(typeof(HeroRarity), "Common Rare Legendary")]
    [InlineData(typeof(LootBoxRarity), "Bronze Silver Gold")]
    [InlineData(
        typeof(MissionTrigger),
        "Kill Headshot WinMatch GrenadeKill SecondaryFireModeKill KillFromBehindCover SlideFromMovement ArmorRegeneration")]
    [InlineData(typeof(MissionRarity), "Bronze Silver Gold")]
    [InlineData(typeof(MissionDuration), "OneWeek OneDay OneMatch")]
    [InlineData(typeof(LeagueType), "StreetBraggers CityOpen MasterLeague")]
    [InlineData(typeof(TournamentType), "LeagueEliminations")]
    [InlineData(typeof(TicketType), "None LeagueEliminations")]
    [InlineData(typeof(NavigationType), "Buttonless Classic Physical")]
    [InlineData(typeof(StartMode), "Offline Online")]
    public void What_players_have_saved_keeps_its_number(Type type, string saved) => Assert.True(
        saved == string.Join(' ', Enum.GetNames(type)),
        $"Profiles keep each {type.Name} as its number, so one that moves gives players what they have not earned. " +
        $"Put a new one at the end of {type.Name}, and then at the end of its row here. Those that are there stay where they are.");
}
