/*
 * Builds a plate from four rings of vertices: left face, left rim, right rim, right face.
 * `Contour` rounds the outline, `DrawnIn` shrinks it to the face, and `Polygon` fills the faces
 * with triangles. The rings must have equally many points and be added in this order, because
 * `Stitch` joins them from the index of the first.
 */
namespace Zarvel.Content;

/// <summary>An outline of (z, y) points, as seen from the side, made <paramref name="Width"/> thick along x.</summary>
public sealed record PlateForm(Corner[] Outline, float Width, float? Bevel) : Form
{
    const int BevelTries = 8;

    public override Vector3 Size => new(Width, Extent(Outline).Y, Extent(Outline).X);

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        var thickness = MathF.Min(Width, MathF.Min(Size.Y, Size.Z));
        var bevel = IsBevelled(thickness, detail) ? Bevel ?? (0.24f * thickness) : 0;
        var rim = Contour.Round(Outline, closed: true, bevel, detail);
        // Too wide a bevel makes a narrow face fold over itself. Each try keeps three quarters, so
        // after eight a bevel of 2 is down to about 0.2. The rim is rounded anew because its
        // corners are cut by the same bevel.
        for (var attempt = 0; attempt < BevelTries && bevel > 0 && Polygon.CrossesItself(DrawnIn(rim, bevel)); attempt++)
        {
            bevel *= 0.75f;
            rim = Contour.Round(Outline, closed: true, bevel, detail);
        }

        var face = DrawnIn(rim, bevel);
        var left = AddFace(mesh, face, -1);
        // With a width of 10 and a bevel of 2 the rims lie at -3 and 3, the faces at -5 and 5.
        AddRim(mesh, rim, bevel - (Width / 2));
        AddRim(mesh, rim, (Width / 2) - bevel);
        AddFace(mesh, face, 1);
        mesh.Stitch(left, rings: 4, rim.Count, closed: false);
    }

    static List<Vector2> DrawnIn(List<ContourPoint> rim, float bevel) =>
        rim.ConvertAll(point => point.Point - (point.Normal * MathF.Min(bevel, point.Room)));

    static void AddRim(MeshBuilder mesh, List<ContourPoint> rim, float x)
    {
        foreach (var point in rim)
            mesh.Add(new Vector3(x, point.Point.Y, point.Point.X), new Vector3(0, point.Normal.Y, point.Normal.X));
    }

    int AddFace(MeshBuilder mesh, List<Vector2> face, float side)
    {
        var first = mesh.Vertices.Length;
        foreach (var point in face)
            mesh.Add(new Vector3(side * Width / 2, point.Y, point.X), new Vector3(side, 0, 0));
        foreach (var (a, b, c) in Polygon.Triangles(face))
            mesh.Triangle(first + a, first + b, first + c);
        return first;
    }
}
