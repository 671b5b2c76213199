namespace Zarvel.Game.Bots;

/// <summary>A task that picks a zone and writes a random waypoint in it, or its middle when it has none.</summary>
public abstract class ZonePositionQuery : ZoneQuery
{
    readonly Shared<Vector3> _yardZonePosition = new();
    readonly Shared<bool> _notOccupiedOnly = new();

    protected sealed override bool ClearsOnFailure => true;

    protected sealed override void OnPicked(YardZone? zone) =>
        _yardZonePosition.Value = zone is null ? Vector3.Zero : Line.WaypointIn(zone, _notOccupiedOnly.Value) ?? zone.SceneObject.Position;
}

/// <summary>The next zone to take.</summary>
public sealed class LookForNextYardZone : ZonePositionQuery
{
    protected override YardZone? Pick() => Line[Line.FirstForeign];
}

/// <summary>The next zone to take, or the one after it when nobody holds either.</summary>
public sealed class LookForSecondOrNextYardZone : ZonePositionQuery
{
    protected override YardZone? Pick()
    {
        var next = Line.FirstForeign;
        return Line[IsNeutral(next) && IsNeutral(next + 1) ? next + 1 : next];
    }

    bool IsNeutral(int step) => Line[step]?.Ownership == Ownership.Neutral;
}

/// <summary>The team's foremost zone without an enemy in it, or else the one at its own end.</summary>
public sealed class LookForSafeTeamYardZone : ZonePositionQuery
{
    protected override YardZone? Pick() => Line.Foremost(withoutEnemies: true) ?? Line[0];
}

/// <summary>The fight zone in which the ball is.</summary>
public sealed class LookForYardZoneWithBall : ZonePositionQuery
{
    BallManager? _ball;

    protected override void OnLoad() => _ball = Scenes.Find<BallManager>();

    protected override YardZone? Pick() =>
        _ball?.Ball?.SceneObject is { } ball && Line.Yard?.GetZoneAtPosition(ball.Position) is YardZone { ZoneType: YardZoneType.Zone } zone
            ? zone
            : null;
}
