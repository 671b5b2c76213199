namespace Zarvel.Game.Player;

/// <summary>A hand-placed spot in cover. At the first question all markers are turned into plain data and leave the scene.</summary>
public sealed class CoverPosition : Component
{
    const int Probes = 16;
    const float ProbeTurn = 22;
    const float ProbeRise = 0.1f;

    public enum CameraType
    {
        None,
        Left,
        Right,
    }

    static LayerMask Hittable => LayerMask.Of(GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);

    /// <summary>The side of the camera that the spot is meant for.</summary>
    public CameraType CoverCamera { get; init; }

    public static IReadOnlyList<Data> GetAllPositions()
    {
        var known = App.Current.One<KnownPositions>();
        if (known.Scene == Scenes.Active)
            return known.Positions;

        List<CoverPosition> markers = [];
        Scenes.FindAll(markers);
        known.Scene = Scenes.Active;
        known.Positions = markers.ConvertAll(marker => DataFromPosition(marker.SceneObject.Position, marker.CoverCamera));
        markers.ForEach(marker => marker.SceneObject.Destroy());
        return known.Positions;
    }

    /// <summary>Feels for the surfaces around a spot with a rising spiral of short rays.</summary>
    public static Data DataFromPosition(Vector3 position, CameraType coverCamera)
    {
        HashSet<Data.HitPointData> hits = [];
        for (var probe = 1; probe <= Probes; probe++)
        {
            var direction = Quaternion.Euler(0, ProbeTurn * probe, 0) * Vector3.Forward;
            if (Physics.Cast(position + Vector3.Up * (ProbeRise * probe), direction, 1, Hittable) is { Found: true } hit)
                hits.Add(new Data.HitPointData(hit.Normal, hit.Point));
        }

        return new Data(position, coverCamera, hits);
    }

    /// <summary>The nearest spot whose squared distance on the ground is below the limit.</summary>
    public static Data? FindClosestCover(Vector3 pos, float maxDistance) => Closest(GetAllPositions(), pos, maxDistance);

    /// <summary>The same among the spots with a surface that faces against the direction, within so many degrees.</summary>
    public static Data? FindClosestCover(Vector3 pos, float maxDistance, Vector3 direction, float acceptedAngle) => Closest(
        GetAllPositions().Where(spot => spot.HitPoints.Any(hit => 180 - Vector3.Angle(direction, hit.Normal) <= acceptedAngle)),
        pos, maxDistance);

    static Data? Closest(IEnumerable<Data> spots, Vector3 pos, float maxDistance)
    {
        return spots.Where(spot => SquaredDistance(spot) < maxDistance).MinBy(SquaredDistance);

        float SquaredDistance(Data spot) => (spot.Position - pos).Flat.LengthSquared();
    }

    public sealed record Data(Vector3 Position, CameraType CoverCamera, HashSet<Data.HitPointData> HitPoints)
    {
        public readonly record struct HitPointData(Vector3 Normal, Vector3 HitPoint);
    }

    sealed class KnownPositions
    {
        public Scene? Scene { get; set; }
        public List<Data> Positions { get; set; } = [];
    }
}
