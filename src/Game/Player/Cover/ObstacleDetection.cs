/*
 * Finds the collider nearest to a position and writes what is known of it into an ObstacleData.
 * UpdateClosestObstacleData does this for the fighter's own position and record, which the
 * properties read, so they are as old as its last call. GetClosestObstacle serves other positions
 * with the caller's record; if the collider belongs to a cover, that cover supplies the face and
 * its corners.
 */
namespace Zarvel.Game.Player;

/// <summary>Finds the nearest wall or cover around the fighter, or around any other position.</summary>
public sealed class ObstacleDetection : SteeredComponent
{
    [Inject] ObstacleDetectionSO _settings = null!;
    [Inject] MovementSettingsSO _movementSettings = null!;

    readonly ObstacleData _obstacleData = new();
    readonly Collider[] _resultCollider = new Collider[3];

    public bool ObstacleFound => _obstacleData.ObstacleFound;
    public Collider? ObstacleCollider => _obstacleData.ObstacleCollider;
    public float Height => _obstacleData.Height;
    public float Distance => _obstacleData.Distance;
    public Vector3 ClosestPoint => _obstacleData.ClosestPoint;
    public Vector3 Normal => _obstacleData.Normal;
    public bool HasCover => _obstacleData.HasCover;
    public CoverFace CoverFace => _obstacleData.CoverFace;
    public bool LeftCornerAvailable => _obstacleData.LeftCornerAvailable;
    public bool RightCornerAvailable => _obstacleData.RightCornerAvailable;

    [Subscribe]
    public void OnSlide(SlideStartedEvent e)
    {
        // Only the flag is cleared; the other values stay those of the last update, so check
        // ObstacleFound before using them.
        if (IsOwn(e.SceneObjectId))
            _obstacleData.ObstacleFound = false;
    }

    public void UpdateClosestObstacleData() => GetClosestObstacle(SceneObject.Position, _obstacleData);

    public void GetClosestObstacle(Vector3 position, ObstacleData populate)
    {
        var obstacle = FindClosest(position, out var point, out var distance);
        var normal = obstacle is null ? Vector3.UnitZ : (position - point).Normalized;
        var coverPoint = default(CoverPointPosition);
        var hasCover = obstacle?.Get<ICover>(In.Parents)?.FindCoverByHit(point, normal, out coverPoint) == true;

        populate.ObstacleFound = obstacle is not null;
        populate.Height = obstacle is null ? 0 : 2 * obstacle.Bounds.Half.Y;
        // This is also 0 when nothing was found, so it means contact only together with
        // ObstacleFound.
        populate.Distance = distance;
        populate.ObstacleCollider = obstacle;
        populate.ClosestPoint = point;
        // Beside a box's corner the direction to the position can be diagonal, such as (0.7, 0,
        // 0.7); the face's normal keeps to one side, such as (0, 0, 1).
        populate.Normal = hasCover ? coverPoint.Face.Normal : normal;
        populate.HasCover = hasCover;
        populate.CoverFace = hasCover ? coverPoint.Face : default;
        populate.LeftCornerAvailable = hasCover && CornerAvailable(coverPoint.Face.LeftCorner, position);
        populate.RightCornerAvailable = hasCover && CornerAvailable(coverPoint.Face.RightCorner, position);
    }

    /// <summary>
    /// The sphere sits at the position itself, without the StartYOffest that FindClosest adds.
    /// </summary>
    public bool IsCloseToObstacle(Vector3 position) => Physics.Touches(position, _settings.SphereCastRadius, _settings.WallRaycastMask);

    public bool CornerAvailable(CoverCorner corner, Vector3 position) =>
        corner.Active && MaldrekUtilities.ZeroYDistance(corner.Position, position) <= _movementSettings.CornerSnappingDistance;

    Collider? FindClosest(Vector3 position, out Vector3 closestPoint, out float distance)
    {
        var centre = position + Vector3.Up * _settings.StartYOffest;
        var count = Physics.Overlap(centre, _settings.SphereCastRadius, _settings.WallRaycastMask, _resultCollider);
        Collider? closest = null;
        (closestPoint, distance) = (Vector3.Zero, 0);
        // The buffer is reused, so entries from count onwards may be left from an earlier call. It
        // has room for three colliders, so no more are compared.
        foreach (var collider in _resultCollider.AsSpan(0, count))
        {
            var point = collider.ClosestPoint(position);
            // Distances count from the position, not from the raised centre of the sphere; of two
            // equally near colliders the later one wins.
            if (closest is null || Vector3.Distance(point, position) <= distance)
                (closest, closestPoint, distance) = (collider, point, Vector3.Distance(point, position));
        }

        return closest;
    }
}
