namespace Zarvel.Game.Progression;

/// <summary>Where blueprint points come from: every item has as many as the highest fame that the player has had.</summary>
public sealed class FameBluePrintSource(
    UserRepresentation user, BluePrintDataProvider provider, BluePrintTracker tracker, ItemUnlockSettingsSO requirements)
    : IInitialize, IDisposable
{
    public void Initialize()
    {
        user.OnUserSet += CatchUp;
        user.OnFameUpdated += CatchUp;
        CatchUp();
    }

    public void Dispose()
    {
        user.OnUserSet -= CatchUp;
        user.OnFameUpdated -= CatchUp;
    }

    void CatchUp()
    {
        if (!user.IsSet)
            return;

        var lacking = requirements.ArmoryItems.Select(Lacking).Where(points => points.PointsPrimary + points.PointsSecondary > 0).ToList();
        if (lacking.Count > 0)
            tracker.AddNewBluePrintData(new() { BluePrints = lacking });
    }

    BluePrintData Lacking(WeaponDetailsWeaponIdentifier item)
    {
        var (_, primary, secondary) = provider.BluePrintData.Get(item);
        return new(item, Lack(primary, requirements.PrimaryPointsOf(item)), Lack(secondary, requirements.SecondaryPointsOf(item)));

        int Lack(int collected, int required) => Math.Max(Math.Min(user.User.Fame, required) - collected, 0);
    }
}
