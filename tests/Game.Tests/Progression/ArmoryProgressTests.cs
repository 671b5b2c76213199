using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class ArmoryProgressTests : TestGame
{
    public ArmoryProgressTests() => RunUntil(() => UserRepresentation.Instance.IsSet);

    ArmoryUserProgressManager Progress => Get<ArmoryUserProgressManager>();

    [Theory]
    [InlineData(599, 0, "", 0)]
    [InlineData(700, 700, "Uzi Scan", 0)]
    [InlineData(1400, 350, "Uzi MP5 Shorty Scan Flash", 1)]
    public void What_can_be_claimed_follows_the_highest_fame(int highest, int now, string primaries, int secondaries)
    {
        UserRepresentation.Instance.UpdateFame(highest);
        UserRepresentation.Instance.UpdateFame(now);

        var expected = primaries.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(expected.Order(), Progress.Progress.Keys.Where(Progress.IsWeaponReadyToClaim).Order());
        Assert.Equal(expected.Length + secondaries, Progress.GetClaimCountForAllWeapons(primary: true, secondary: true));
    }

    [Fact]
    public void Points_add_up_to_what_an_item_asks_for()
    {
        BluePrintData uzi = new(new(WeaponType.Uzi), 400, 600), withoutRow = new(new(WeaponType.Mine), 5, 5);
        Get<BluePrintDataProvider>().Modify(data => data.BluePrints.Clear());

        Get<BluePrintTracker>().AddNewBluePrintData(new() { BluePrints = [uzi, withoutRow, uzi] });

        Assert.Equal(
            """{"BluePrints":[{"Identifier":{"WeaponType":21,"GrenadeType":0},"PointsPrimary":0,"PointsSecondary":0},""" +
            """{"Identifier":{"WeaponType":15,"GrenadeType":0},"PointsPrimary":600,"PointsSecondary":1200}]}""",
            SavesManager.Load<string>("BluePrintData"));
        Assert.Equal(Get<BluePrintDataProvider>().Data.BluePrints, new BluePrintDataProvider().Data.BluePrints);
    }

    [Fact]
    public void The_first_weapons_are_given_once()
    {
        var unlocks = Get<WeaponUnlockManager>();
        Assert.True(unlocks.IsSecondaryUnlocked(WeaponType.Glock) && unlocks.IsGrenadeUnlocked(GrenadeType.Explosion));

        unlocks.ClearUnlocked();
        Step();

        using var again = new TestGame(folder: App.Setup.Folder);
        Assert.False(again.Get<ArmoryUserDataManager>().IsWeaponUnlocked(WeaponType.Glock));
    }
}
