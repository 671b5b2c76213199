namespace Zarvel.Game.Match;

/// <summary>Numbers the yard signs from the local team's end, and shows the one over the zone that it is to take next.</summary>
public sealed class YardModeGuidesController : YardFrameController<YardModeGuide>
{
    const int YardsPerZone = 10;

    string[] Numbers => field ??= [.. Enumerable.Range(1, Elements.Count).Select(zone => $"{zone * YardsPerZone}")];

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var guide in Elements)
            guide.SceneObject.Active = false;
    }

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e) => Refresh();

    protected override void Refresh()
    {
        if (LocalPlayerOwnership == Ownership.Neutral)
            return;

        var next = NextZoneIndex;
        for (var i = 0; i < Math.Min(Elements.Count, YardZones.Count); i++)
        {
            Elements[i].YardText.Text = Numbers[i];
            Elements[i].SetOwnership(YardZones[i].Ownership);
            Elements[i].SceneObject.Active = i == next;
        }
    }
}
