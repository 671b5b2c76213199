namespace Zarvel.Game.Match;

/// <summary>Where on the line the ball is.</summary>
public sealed class BallModeUtilities : YardModeUtilities
{
    [Inject] BallModeManager _ballModeManager = null!;
    [Inject] BallManager _ballManager = null!;

    public Vector3 GetBallPosition() => _ballManager.Ball.Position;

    /// <summary>None while the ball is in no fight zone. An offset may lead into a base.</summary>
    public YardZone? GetZoneWithBall(Ownership team, int offset)
    {
        if (_ballModeManager.GetZoneAtPosition(GetBallPosition()) is not YardZone { ZoneType: YardZoneType.Zone } zone)
            return null;
        var zones = _ballModeManager.YardZones;
        return zones[Math.Clamp(zones.PositionOf(zone) + (team == Ownership.Team1 ? offset : -offset), 0, zones.Count - 1)];
    }
}
