/*
 * Holds the zones as one ordered line and answers who owns what, where a team's front is and where
 * its fighters come back. CollectZones fills arrays for both directions, with and without bases,
 * and everything else reads them, so it has to run first. The arrays share the same zone objects,
 * so a change of owner shows in each of them at once. An evaluation counts the living in
 * EvaluatePlayersPositions and then lets UpdateOwners settle the owners from those counts.
 */
namespace Zarvel.Game.Match;

// The line of zones and the questions that every peer can ask of it. Team 1 advances towards higher indexes.
public partial class YardModeManager
{
    /// <summary>A team that lacks no more zones than this starts a round one zone behind its front.</summary>
    const int ZonesLackingForSetBack = 3;

    YardZone[] _yardZones = [];
    YardZone[] _yardZonesOnly = [];
    YardZone[] _yardZonesReversed = [];
    YardZone[] _yardZonesOnlyReversed = [];
    /// <summary>
    /// Both bases are looked up once, by their owner at the time of CollectZones, and do not follow
    /// later changes of ownership.
    /// </summary>
    YardZone? _team1Base;
    YardZone? _team2Base;

    /// <summary>From team 1's base to team 2's.</summary>
    public IReadOnlyList<YardZone> YardZones => _yardZones;

    /// <summary>Without the bases.</summary>
    public IReadOnlyList<YardZone> YardZonesOnly => _yardZonesOnly;

    public IReadOnlyList<YardZone> ZonesFromTeam1Side(bool includeBase) => includeBase ? _yardZones : _yardZonesOnly;

    public IReadOnlyList<YardZone> ZonesFromTeam2Side(bool includeBase) => includeBase ? _yardZonesReversed : _yardZonesOnlyReversed;

    public int GetTeamZonesCount(Ownership team) => CountOf(team, _yardZonesOnly);

    /// <summary>With the base.</summary>
    public int GetHeldZonesCount(Ownership team) => CountOf(team, _yardZones);

    public YardZone? GetTeamBaseZone(Ownership team) => team switch
    {
        Ownership.Team1 => _team1Base,
        Ownership.Team2 => _team2Base,
        _ => null,
    };

    public virtual YardZone? FindTeamBaseZone(Ownership team, IEnumerable<YardZone> zones) =>
        zones.FirstOrDefault(zone => zone.ZoneType == YardZoneType.Base && zone.Ownership == team);

    public override YardZone? GetZoneAtPosition(Vector3 position)
    {
        foreach (var zone in _yardZones)
        {
            if (zone.CheckIfInZone(position))
                return zone;
        }
        return null;
    }

    /// <summary>0 outside every zone.</summary>
    public int GetZoneIndexAtPosition(Vector3 position) => Math.Max(Array.IndexOf(_yardZones, GetZoneAtPosition(position)), 0);

    /// <summary>The team's front zone.</summary>
    public virtual YardZone? GetLastTeamZone(Ownership team) => HeldZoneBehindFront(team, 0);

    /// <summary>The zone that the team is to take next.</summary>
    public virtual YardZone? GetNextZone(Ownership team) =>
        team == Ownership.Team1 ? GetLastTeamZone(team)?.NextTeam1Zone : GetLastTeamZone(team)?.NextTeam2Zone;

    /// <summary>
    /// The position plays no part: the line and the phase alone decide.
    /// </summary>
    public override ZoneBase? GetClosestRespawnZone(Vector3 position, Ownership team) => GetLastRespawnTeamZone(team);

    public virtual YardZone? GetLastRespawnTeamZone(Ownership team)
    {
        // On a line of 9 zones with the bases, a team that holds 6 starts one zone back, since 6
        // >= 9 - 3, and one that holds 5 starts at its front.
        var farAhead = GetHeldZonesCount(team) >= _yardZones.Length - ZonesLackingForSetBack;
        var zonesBack = Phase == GamePhase.Attack ? YardModeSettingsSO.ZoneSpawnLocation : farAhead ? 1 : 0;
        // The base is the fallback for a team that holds no zone at all. A neutral team gets null
        // from both.
        return HeldZoneBehindFront(team, zonesBack) ?? GetTeamBaseZone(team);
    }

    /// <summary>The farthest fight zone that a fighter in a zone can cover with a weapon that reaches so many zones.</summary>
    public YardZone GetVisibleZoneInDirection(YardZone fromZone, Ownership perspective, bool forward, int distance)
    {
        // Up the line means towards higher indexes, which is forward for team 1 and back for team
        // 2.
        var upTheLine = (perspective == Ownership.Team1) == forward;
        var walk = upTheLine ? _yardZonesOnly : _yardZonesOnlyReversed;
        // The zone's two limits follow the line, not the team: ZonesVisibleForward applies to a
        // team 2 fighter who looks back.
        var steps = Math.Min(upTheLine ? fromZone.ZonesVisibleForward : fromZone.ZonesVisibleBack, distance);
        var from = Array.IndexOf(walk, fromZone);
        // A base is not among the fight zones, so it yields itself. Otherwise the end of the line
        // caps the walk: from index 3 of 5 zones, 4 steps give index 4, not 7.
        return from < 0 || steps <= 0 ? fromZone : walk[Math.Min(from + steps, walk.Length - 1)];
    }

    static int CountOf(Ownership team, IReadOnlyList<YardZone> zones)
    {
        var count = 0;
        for (var i = 0; i < zones.Count; i++)
            count += zones[i].Ownership == team ? 1 : 0;
        return count;
    }

    protected static int YardsOf(Ownership team, IReadOnlyList<YardZone> zones)
    {
        var yards = 0;
        for (var i = 0; i < zones.Count; i++)
            yards += zones[i].Ownership == team ? zones[i].YardsValue : 0;
        return yards;
    }

    protected virtual void SetUpNextZoneInZones()
    {
        // The two ends keep one link unset: the last zone gets no NextTeam1Zone, and the first no
        // NextTeam2Zone.
        for (var i = 1; i < _yardZones.Length; i++)
        {
            _yardZones[i - 1].NextTeam1Zone = _yardZones[i];
            _yardZones[i].NextTeam2Zone = _yardZones[i - 1];
        }
    }

    protected virtual void UpdateSpawnPoints()
    {
        foreach (var zone in _yardZones)
            zone.UpdateSpawnPoints();
    }

    protected virtual void InitVisualOwnership()
    {
        // ZoneId is an index into the line with its bases. A visual whose index lies outside the
        // line is passed over.
        foreach (var visual in Scenes.FindAll<OwnershipVisuals>())
            _yardZones.ElementAtOrDefault(visual.ZoneId)?.AddVisual(visual);
    }

    protected virtual void EvaluatePlayersPositions()
    {
        if (MockUpPlayers)
            return;
        foreach (var zone in _yardZones)
            zone.UpdatePlayersPosition(LivingIn(zone, Ownership.Team1), LivingIn(zone, Ownership.Team2));
    }

    /// <summary>Applies the push rule to the member counts that the zones hold.</summary>
    protected void UpdateOwners()
    {
        // Needs at least one fight zone, as both indexers throw on an empty array. Team 1's points
        // are updated from its end of the line and team 2's from the other, before any zone
        // settles its owner.
        _yardZonesOnly[0].UpdateMemberPoints(Ownership.Team1);
        _yardZonesOnly[^1].UpdateMemberPoints(Ownership.Team2);
        foreach (var zone in _yardZones)
            zone.UpdateOwnership();
    }

    void CollectZones()
    {
        // The order in which the children are found becomes the order of the line, so team 1's end
        // must come first in the scene.
        _yardZones = [.. (SceneObject.Parent ?? SceneObject).GetAll<YardZone>(In.Children, inactive: true)];
        _yardZonesOnly = Array.FindAll(_yardZones, zone => zone.ZoneType == YardZoneType.Zone);
        _yardZonesReversed = [.. Enumerable.Reverse(_yardZones)];
        _yardZonesOnlyReversed = [.. Enumerable.Reverse(_yardZonesOnly)];
        _team1Base = FindTeamBaseZone(Ownership.Team1, _yardZones);
        _team2Base = FindTeamBaseZone(Ownership.Team2, _yardZones);
    }

    /// <summary>Never farther back than the last zone that the team holds.</summary>
    YardZone? HeldZoneBehindFront(Ownership team, int zonesBack)
    {
        if (team == Ownership.Neutral)
            return null;

        YardZone? found = null;
        // The walk starts at the enemy's end, so the first zone found to be the team's is its
        // front.
        foreach (var zone in team == Ownership.Team1 ? _yardZonesReversed : _yardZones)
        {
            if (zone.Ownership != team)
                continue;
            found = zone;
            // If team 1 holds indexes 0 to 4, a zonesBack of 1 passes 4 and stops at 3. If it
            // holds only 0, the loop runs out and 0 stays the answer.
            if (zonesBack-- <= 0)
                break;
        }
        return found;
    }

    int LivingIn(YardZone zone, Ownership team)
    {
        var living = 0;
        for (var i = 0; i < TeamPlayers.Count; i++)
        {
            var player = TeamPlayers[i];
            if (player.Team == team && player.HoldsGround && zone.IsPointInZone(player.SceneObject.Position))
                living++;
        }
        return living;
    }
}
