namespace Zarvel.Content;

/// <summary>A kind of solid that a shape line can describe, in centimetres about its own origin.</summary>
public abstract record Form
{
    /// <summary>Roughly the size of the box around it: small parts are left out of coarse meshes.</summary>
    public abstract Vector3 Size { get; }

    public abstract void AddTo(MeshBuilder mesh, Detail detail);

    protected static int SidesOfCircle(float radius, Detail detail) => detail switch
    {
        _ when radius > 50 => 72,
        Detail.Close => radius < 0.8f ? 12 : radius < 4 ? 20 : 32,
        Detail.Near => radius < 1.6f ? 6 : radius < 5 ? 8 : 16,
        _ => radius < 3 ? 4 : 6,
    };

    protected static bool IsBevelled(float thickness, Detail detail) =>
        detail == Detail.Close || (detail == Detail.Near && thickness >= 2.4f);

    protected static Vector2 Extent(IEnumerable<Corner> corners) =>
        corners.Select(corner => corner.Point).Aggregate(Vector2.Max) - corners.Select(corner => corner.Point).Aggregate(Vector2.Min);
}
