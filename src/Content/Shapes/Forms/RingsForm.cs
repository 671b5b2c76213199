namespace Zarvel.Content;

/// <summary>Rings stacked along y, between round (exponent 2) and boxy (4). A stack that bends follows the joints it crosses.</summary>
public sealed record RingsForm(RingsForm.Ring[] Rings, float Exponent, bool Bends) : Form
{
    public override Vector3 Size =>
        new(2 * Rings.Max(ring => ring.Radii.X), MathF.Abs(Rings[^1].Centre.Y - Rings[0].Centre.Y), 2 * Rings.Max(ring => ring.Radii.Y));

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        float radius = MathF.Max(Size.X, Size.Z) / 2;
        int sides = detail switch
        {
            Detail.Close => radius > 8 ? 24 : radius > 5 ? 16 : 12,
            Detail.Near => radius > 12 ? 12 : radius > 5 ? 10 : 8,
            _ => radius > 12 ? 8 : 6,
        };
        var outline = Array.ConvertAll(Loft.Circle(sides), point => new Vector2(Squared(point.X), Squared(point.Y)));
        var rings = Kept(detail).Select(ring => Array.ConvertAll(
            outline, point => ring.Centre + new Vector3(point.X * ring.Radii.X, 0, point.Y * ring.Radii.Y)));
        Loft.AddTo(mesh, [.. rings], detail);

        float Squared(float value) => MathF.CopySign(MathF.Pow(MathF.Abs(value), 2 / Exponent), value);
    }

    /// <summary>Coarse meshes skip a ring that lies close behind the one before it.</summary>
    IEnumerable<Ring> Kept(Detail detail)
    {
        float least = detail switch { Detail.Far => 3.5f, Detail.Plain => 9, _ => 0 };
        Ring? last = null;
        foreach (var ring in Rings)
        {
            bool near = last is { } before && MathF.Abs(ring.Centre.Y - before.Centre.Y) + (3 * Vector2.Distance(ring.Radii, before.Radii)) < least;
            if (near && ring != Rings[^1])
                continue;

            last = ring;
            yield return ring;
        }
    }

    /// <summary>One ring: its radii in x and z.</summary>
    public readonly record struct Ring(Vector3 Centre, Vector2 Radii);
}
