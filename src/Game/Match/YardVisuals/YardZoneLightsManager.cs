/*
 * Repaints all zones on each score update: every zone gets its plain look first, then the next
 * zone is painted over it. Each zone is shown twice over, through its YardZoneLights, if it has
 * one, and through the materials of its visuals. The player's team has to be known before the
 * score event for the right side to be lit.
 */
namespace Zarvel.Game.Match;

/// <summary>Lights the local team's front zone in its colour, and marks the zone beyond it, whenever yards are won or lost.</summary>
public sealed class YardZoneLightsManager : BusComponent
{
    YardModePointsManager? _yardZoneManager;
    Ownership _playerTeam;

    protected override void OnCreated()
    {
        _yardZoneManager = Scenes.Find<YardModePointsManager>();
        base.OnCreated();
    }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _playerTeam = (Ownership)e.TeamId;

    [Subscribe]
    public void OnTeamScoreUpdated(TeamScoreUpdatedEvent e)
    {
        if (_yardZoneManager is not { YardZones: var zones })
            return;

        // The step leads from the next zone back to the team's own side: with the next zone at
        // index 3, the front is index 2 for team 1 and index 4 for team 2.
        var (side, backwards) = _playerTeam == Ownership.Team1 ? (Ownership.Team1, -1) : (Ownership.Team2, 1);
        var next = _yardZoneManager.GetNextZone(side);
        for (var i = 0; i < zones.Count; i++)
        {
            // An index beyond either end yields null, so without the null check an end zone would
            // pass for the front when there is no next zone.
            var isFront = next is not null && zones.ElementAtOrDefault(i - backwards) == next;
            Show(zones[i], isFront ? _playerTeam : Ownership.Neutral);
        }

        // This must follow the loop, which has just shown this zone as neutral.
        if (next is not null)
            ShowAsNext(next);
    }

    public static void SetVisualMaterials(YardZone zone, Ownership ownership, bool isNext)
    {
        foreach (var visual in zone.Visuals)
        {
            if (isNext)
                visual.SetAsNextZone();
            else
                visual.UpdateMaterials(ownership);
        }
    }

    void ShowAsNext(YardZone zone)
    {
        // A next zone that the enemy holds keeps the enemy's colour; only one that he does not
        // hold gets the next-zone look.
        if (zone.Ownership != Ownership.Neutral && zone.Ownership == _playerTeam.Opposite())
        {
            Show(zone, zone.Ownership);
            return;
        }

        zone.Get<YardZoneLights>()?.SetAsNextZone();
        SetVisualMaterials(zone, zone.Ownership, isNext: true);
    }

    static void Show(YardZone zone, Ownership ownership)
    {
        zone.Get<YardZoneLights>()?.SetOwnershipLights(ownership);
        SetVisualMaterials(zone, ownership, isNext: false);
    }
}
