namespace Zarvel.Game.Bots;

/// <summary>Succeeds when the bot stands within a stretch of zones, counted from its own end or the enemy's.</summary>
public sealed class IsInOneOfYardZones : TreeCondition
{
    readonly Shared<int> _inclusiveStartZone = new();
    readonly Shared<int> _count = new();
    readonly Shared<bool> _fromEnemySide = new();

    ZoneLine Line => field ??= new ZoneLine(SceneObject);

    protected override bool Holds()
    {
        if (Line.Yard is not { } yard)
            return false;

        // Mind that the two ends count differently: the first team's base is 0, the second team's is -2.
        var index = yard.GetZoneIndexAtPosition(SceneObject.Position);
        if ((_fromEnemySide.Value ? Line.Enemy : Line.Own) == Ownership.Team2)
            index = Line.Count - 1 - index;

        var first = _inclusiveStartZone.Value;
        var last = first + _count.Value;
        return index >= Math.Min(first, last) && index <= Math.Max(first, last);
    }
}
