namespace Zarvel.Game.Player;

/// <summary>The link from a cover point to its neighbour on one side.</summary>
public sealed class CoverPointConnection
{
    const float CornerAngle = 70;

    public CoverPoint? Point { get; set; }

    /// <summary>Between the two points' normals, in whole degrees.</summary>
    public float Angle { get; private set; }

    public bool IsCorner => Angle >= CornerAngle;
    public bool IsSet => Point is not null;

    public void RecalculateAngleFrom(CoverPoint from)
    {
        if (Point is not null)
            Angle = MathF.Round(Vector3.Angle(from.Normal, Point.Normal));
    }
}
