namespace Zarvel.Game.Progression;

/// <summary>Adds new blueprint points to the saved ones. No item keeps more than it asks for.</summary>
public sealed class BluePrintTracker(BluePrintDataProvider provider, ItemUnlockSettingsSO requirements)
{
    public event Action? OnChanged;

    public void AddNewBluePrintData(BluePrintsData? incoming)
    {
        if (incoming is null)
            return;

        provider.Modify(stored => incoming.BluePrints.ForEach(points => Merge(stored, points)));
        OnChanged?.Invoke();
    }

    public override string ToString()
    {
        var entries = provider.BluePrintData.BluePrints;
        var grenades = entries.Count(entry => entry.Identifier.IsGrenade);
        var lines = string.Concat(entries.Select(entry => $"{entry.Identifier.Key} : {entry.PointsPrimary} \n"));
        return $"BluePrints :Weapons: {entries.Count - grenades}\r\n{"",44}Grenades:{grenades}{lines}";
    }

    void Merge(BluePrintsData stored, BluePrintData points)
    {
        var (item, primary, secondary) = stored.Get(points.Identifier);
        stored.BluePrints.RemoveAll(entry => entry.Identifier == item);
        stored.BluePrints.Add(new(
            item,
            Math.Min(primary + points.PointsPrimary, requirements.PrimaryPointsOf(item)),
            Math.Min(secondary + points.PointsSecondary, requirements.SecondaryPointsOf(item))));
    }
}
