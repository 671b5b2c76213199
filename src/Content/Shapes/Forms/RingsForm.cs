/*
 * Builds a lofted skin from a list of rings and thins that list as the detail drops. AddTo picks a
 * number of sides from the form's width, presses a circle into the wanted outline and lays it,
 * sized by the ring's radii, at the rings that Kept lets through, for Loft to join. Kept splits
 * spans recursively and retains the first and last ring at every detail.
 */
namespace Zarvel.Content;

/// <summary>Rings stacked along y, between round (exponent 2) and boxy (4). A stack that bends follows the joints it crosses.</summary>
public sealed record RingsForm(RingsForm.Ring[] Rings, float Exponent, bool Bends) : Form
{
    /// <summary>
    /// The height runs from the first ring to the last, so the rings must stand in order along y.
    /// Sideways shifts of their centres are not counted.
    /// </summary>
    public override Vector3 Size =>
        new(2 * Rings.Max(ring => ring.Radii.X), MathF.Abs(Rings[^1].Centre.Y - Rings[0].Centre.Y), 2 * Rings.Max(ring => ring.Radii.Y));

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        var radius = MathF.Max(Size.X, Size.Z) / 2;
        var sides = detail switch
        {
            Detail.Close => radius > 8 ? 24 : radius > 5 ? 16 : 12,
            Detail.Near => radius > 12 ? 12 : radius > 5 ? 10 : 8,
            Detail.Far => radius > 12 ? 8 : 6,
            _ => radius > 9.5f ? 6 : 4,
        };
        // Exponent 2 leaves the circle as it is; with 4, a coordinate of 0.25 becomes 0.5, which
        // pushes the outline towards the corners. The sign is put back afterwards, since a
        // fractional power of a negative number is NaN.
        var outline = Array.ConvertAll(Loft.Circle(sides), point => new Vector2(Squared(point.X), Squared(point.Y)));
        var rings = Kept(detail).Select(ring => Array.ConvertAll(
            outline, point => ring.Centre + new Vector3(point.X * ring.Radii.X, 0, point.Y * ring.Radii.Y)));
        Loft.AddTo(mesh, [.. rings], detail);

        float Squared(float value) => MathF.CopySign(MathF.Pow(MathF.Abs(value), 2 / Exponent), value);
    }

    /// <summary>Coarse meshes skip the rings that change the shape little. A stack that bends keeps enough of them to do so.</summary>
    IEnumerable<Ring> Kept(Detail detail)
    {
        if (detail < Detail.Far)
            return Rings;

        var (tolerance, longest) = detail == Detail.Far ? (0.7f, 18) : (2.2f, 32);
        return [Rings[0], .. Between(0, Rings.Length - 1), Rings[^1]];

        IEnumerable<Ring> Between(int from, int to)
        {
            if (to - from < 2)
                return [];

            var inner = Enumerable.Range(from + 1, to - from - 1);
            var split = inner.MaxBy(Deviation);
            // The ring furthest from a straight taper decides. With x radii 5, 6, 5 at heights 0,
            // 10, 20 the middle one deviates by 1, so it stays at a tolerance of 0.7 and goes at
            // 2.2.
            if (Deviation(split) < tolerance)
            {
                if (!Bends || MathF.Abs(Rings[to].Centre.Y - Rings[from].Centre.Y) < longest)
                    return [];
                // A straight but long span of a bending stack is cut at the ring nearest its
                // middle height, or no vertices would lie between its ends to follow a joint.
                split = inner.MinBy(at => MathF.Abs(Share(at) - 0.5f));
            }

            return [.. Between(from, split), Rings[split], .. Between(split, to)];

            float Share(int at) => Maths.InverseLerp(Rings[from].Centre.Y, Rings[to].Centre.Y, Rings[at].Centre.Y);
            float Deviation(int at) => MathF.Abs(Rings[at].Radii.X - float.Lerp(Rings[from].Radii.X, Rings[to].Radii.X, Share(at)));
        }
    }

    /// <summary>One ring: its radii in x and z.</summary>
    public readonly record struct Ring(Vector3 Centre, Vector2 Radii);
}
