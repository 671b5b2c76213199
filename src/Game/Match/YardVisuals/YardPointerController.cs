namespace Zarvel.Game.Match;

/// <summary>Tells the HUD which zone the local team is to take next.</summary>
public sealed class YardPointerController : YardFrameController<YardPointer>
{
    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e) => Refresh();

    protected override void Refresh()
    {
        var next = NextZoneIndex;
        if (LocalPlayerOwnership == Ownership.Neutral || Elements.ElementAtOrDefault(next) is not { } pointer)
            return;

        (pointer.TeamOwnership, pointer.YardPoints) = (YardZones[next].Ownership, next + 1);
        Post(new YardGuidPointerSetEvent(pointer));
    }
}
