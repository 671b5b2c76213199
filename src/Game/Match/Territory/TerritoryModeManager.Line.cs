namespace Zarvel.Game.Match;

// The line of zones: what every peer can ask of it, and how the server sets its barriers.
public partial class TerritoryModeManager
{
    /// <summary>From team 1's end to team 2's.</summary>
    public required TerritoryZone[] Zones { get; init; }

    /// <summary>Which barriers stop the local player depends on his team, which he may learn after them.</summary>
    [Subscribe]
    public virtual void OnSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        foreach (var zone in Zones)
            zone.UpdateBarriersOwnership(updateColiders: true);
    }

    public TerritoryZone? GetNextZoneToTakeOver(Ownership team) =>
        team == Ownership.Neutral ? null : ZoneFromEnd(team, HomeRunLength(team));

    public override TerritoryZone? GetZoneAtPosition(Vector3 position)
    {
        for (var i = Zones.Length - 1; i >= 0; i--)
        {
            if (Zones[i].CheckIfInZone(position))
                return Zones[i];
        }

        return null;
    }

    /// <summary>Those in which its fighters heal and come back.</summary>
    public virtual List<TerritoryZone> GetAvailableZonesForATeam(Ownership team) => [.. Zones.Where(zone => zone.Heals(team))];

    public override TerritoryZone? GetClosestRespawnZone(Vector3 position, Ownership team) =>
        Checked(AvailableZonesByDistance(position, team).FirstOrDefault(), "Couldn't find closest Zone") ?? EndZoneOf(team);

    public virtual TerritoryZone? GetFartherstAvaialbleZone(Vector3 position, Ownership team) =>
        Checked(AvailableZonesByDistance(position, team).LastOrDefault(), "Couldn't find furthest Zone") ?? EndZoneOf(team);

    /// <summary>The team's zone that is farthest from its end, even beyond a gap.</summary>
    public TerritoryZone? GetLastZone(Ownership team) =>
        (team == Ownership.Team1 ? Enumerable.Reverse(Zones) : Zones).FirstOrDefault(zone => zone.Ownership == team);

    /// <summary>The front of the zones that the team owns from its end without a gap.</summary>
    public TerritoryZone? GetLastZoneInSequence(Ownership team) => ZoneFromEnd(team, HomeRunLength(team) - 1);

    /// <summary>An enemy can enter only the foremost of a team's zones at home, and not even that when it has a zone farther out.</summary>
    protected virtual void UpdateBarriers()
    {
        UpdateAllBarriersOwnerships();
        ServerOpenAllBarriers();
        ServerCloseBarriers(Ownership.Team1);
        ServerCloseBarriers(Ownership.Team2);
        ServerCloseFrontZone(Ownership.Team1);
        ServerCloseFrontZone(Ownership.Team2);
    }

    protected virtual void UpdateAllBarriersOwnerships()
    {
        foreach (var zone in Zones)
            zone.RequestUpdateOwnershipOnClient(updateColiders: true);
    }

    protected virtual void ServerOpenAllBarriers()
    {
        foreach (var zone in Zones)
            zone.ServerSetBarriersClosed(backClosed: false, frontClosed: false);
    }

    protected virtual void ServerCloseBarriers(Ownership team)
    {
        foreach (var zone in HomeRun(team))
            zone.ServerSetBarriersClosed(backClosed: true, frontClosed: false);
    }

    protected virtual void ServerCloseFrontZone(Ownership team)
    {
        if (NotServer() || GetLastZoneInSequence(team) is not { } front || front == GetLastZone(team))
            return;
        front.RequestUpdateOwnershipOnClient(updateColiders: true);
        front.ServerSetBarriersClosed(front.BackClosed, frontClosed: true);
    }

    /// <summary>The zones that a team owns from its end without a gap, in that order.</summary>
    protected IEnumerable<TerritoryZone> HomeRun(Ownership team) =>
        Enumerable.Range(0, HomeRunLength(team)).Select(step => ZoneFromEnd(team, step)!);

    static TerritoryZone? Checked(TerritoryZone? zone, string errorIfDestroyed)
    {
        if (zone is null || zone.Exists())
            return zone;
        Log.Error(errorIfDestroyed);
        return null;
    }

    int HomeRunLength(Ownership team)
    {
        var length = 0;
        while (ZoneFromEnd(team, length)?.Ownership == team)
            length++;
        return length;
    }

    TerritoryZone? EndZoneOf(Ownership team) => team == Ownership.Neutral ? null : ZoneFromEnd(team, 0);

    TerritoryZone? ZoneFromEnd(Ownership team, int step) =>
        step < 0 || step >= Zones.Length ? null : Zones[team == Ownership.Team1 ? step : Zones.Length - 1 - step];

    IEnumerable<TerritoryZone> AvailableZonesByDistance(Vector3 position, Ownership team) =>
        GetAvailableZonesForATeam(team)
            .OrderBy(zone => Vector3.Distance(position, (zone.SpawnPointOf(team) ?? (Component)zone).SceneObject.Position));
}
