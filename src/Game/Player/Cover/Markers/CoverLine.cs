namespace Zarvel.Game.Player;

/// <summary>The ring of cover points round the cover that this object lies on or below.</summary>
public sealed class CoverLine : Component
{
    const string CoverPointsName = "CoverPoints";

    public ICover? Cover => Get<ICover>(In.Parents);

    public IEnumerable<CoverPoint> CoverPoints => SceneObject.GetAll<CoverPoint>(In.Children).Where(point => point.IsConnected);

    /// <summary>Replaces all children by two points a face, each linked along its face and to its twin on the next one.</summary>
    public void Recreate()
    {
        SceneObject.DestroyChildren();
        var parent = SceneObject.Add(new SceneObject(CoverPointsName));
        List<CoverPoint> points = [];
        foreach (var face in Cover?.Faces ?? [])
        {
            points.AddRange(PointAt(face.RightCorner, parent), PointAt(face.LeftCorner, parent));
            points[^1].ConnectRight(points[^2]);
        }

        foreach (var point in points)
        {
            point.Left.Point ??= GetClosestCoverPoint(points, point);
            point.Right.Point ??= GetClosestCoverPoint(points, point);
            point.Recalculate();
        }
    }

    public static CoverPoint? GetClosestCoverPoint(IEnumerable<CoverPoint> points, CoverPoint to) =>
        points.Where(point => point != to).MinBy(point => Vector3.Distance(point.Position, to.Position));

    public static CoverPoint NewPoint(Vector3 position, Quaternion rotation, SceneObject parent)
    {
        var holder = parent.Add(new SceneObject($"CP {parent.Children.Count + 1}"));
        holder.Pose = new Pose(position, rotation);
        return holder.Add(new CoverPoint());
    }

    static CoverPoint PointAt(CoverCorner corner, SceneObject parent)
    {
        var point = NewPoint(corner.Position, Quaternion.LookRotation(corner.Normal), parent);
        point.Side = corner.Side;
        return point;
    }
}
