namespace Zarvel.Content;

/// <summary>A hoop lying flat. Its measures are the radius, and half the width and height of its rim.</summary>
public sealed record HoopForm(Vector3 Measures) : Form
{
    public override Vector3 Size => 2 * new Vector3(Measures.X, Measures.Z, Measures.X);

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        var (around, across) = detail switch { Detail.Close => (36, 10), Detail.Near => (18, 6), _ => (10, 4) };
        var rim = Loft.Circle(across);
        var rings = Loft.Circle(around).Select(way => Array.ConvertAll(rim, point =>
        {
            var radius = Measures.X + (point.X * Measures.Y);
            return new Vector3(way.X * radius, point.Y * Measures.Z, way.Y * radius);
        })).ToList();
        Loft.AddTo(mesh, [.. rings, rings[0]], detail, closed: true);
    }
}
