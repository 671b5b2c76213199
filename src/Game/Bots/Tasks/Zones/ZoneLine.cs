namespace Zarvel.Game.Bots;

/// <summary>The line of zones as one bot sees it: the fight zones are counted from its own end.</summary>
public sealed class ZoneLine(SceneObject bot)
{
    readonly PlayerTeamController _player = bot.Need<PlayerTeamController>();
    readonly YardModeBotWaypoints? _waypoints = Scenes.Find<YardModeBotWaypoints>();

    /// <summary>None outside the yard modes; the line is then empty.</summary>
    public YardModeManager? Yard { get; } = Scenes.Find<YardModeManager>();

    public Ownership Own => _player.Team;

    public Ownership Enemy => Own == Ownership.Team1 ? Ownership.Team2 : Ownership.Team1;

    /// <summary>The number of fight zones; the bases are none.</summary>
    public int Count => Yard?.YardZonesOnly.Count ?? 0;

    /// <summary>The zone or base in which the bot stands.</summary>
    public YardZone? Current => Yard?.GetZoneAtPosition(bot.Position) as YardZone;

    /// <summary>The fight zone so many steps from the bot's own end, or none beyond the line.</summary>
    public YardZone? this[int step] =>
        step < 0 || step >= Count ? null : Yard!.YardZonesOnly[Own == Ownership.Team1 ? step : Count - 1 - step];

    /// <summary>The step of the first zone that the team does not own, or of the last one when it owns them all.</summary>
    public int FirstForeign
    {
        get
        {
            var step = 0;
            while (step < Count - 1 && this[step]!.Ownership == Own)
                step++;
            return step;
        }
    }

    /// <summary>The team's foremost zone; if asked, the foremost without a living enemy in it.</summary>
    public YardZone? Foremost(bool withoutEnemies = false)
    {
        for (var step = Count - 1; step >= 0; step--)
        {
            if (this[step] is { } zone && zone.Ownership == Own && !(withoutEnemies && zone.MembersCount(Enemy) > 0))
                return zone;
        }
        return null;
    }

    /// <summary>The next zone or base in the direction in which the team pushes.</summary>
    public YardZone? After(YardZone zone) => Own switch
    {
        Ownership.Team1 => zone.NextTeam1Zone,
        Ownership.Team2 => zone.NextTeam2Zone,
        _ => null,
    };

    public Vector3? WaypointIn(YardZone zone, bool notOccupiedOnly) =>
        _waypoints is not null && _waypoints.FindRandomWaypoint(zone, notOccupiedOnly, out var waypoint) ? waypoint.Position : null;
}
