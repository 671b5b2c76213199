/*
 * Samples a spline through the points and sets a circle square to the path at each sample, for
 * Loft to join. At yields position and radius together, so the thickness flows as smoothly as the
 * line. At least two points are needed, as At reads a point and its successor.
 */
namespace Zarvel.Content;

/// <summary>A smooth tube through points whose fourth number is its radius there.</summary>
public sealed record TubeForm(Vector4[] Points) : Form
{
    public override Vector3 Size => new(2 * Radius, 2 * Radius, Vector4.Distance(Points[0], Points[Points.Length / 2]) + (2 * Radius));

    float Radius => Points.Max(point => point.W);

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        // Samples per span: five points give 17 rings at Close and 5 at the coarsest.
        var cuts = detail switch { Detail.Close => 4, Detail.Near => 2, _ => 1 };
        var path = Enumerable.Range(0, ((Points.Length - 1) * cuts) + 1).Select(step => At((float)step / cuts)).ToArray();
        var circle = Loft.Circle(detail == Detail.Close ? 12 : detail == Detail.Near && Radius > 2 ? 8 : 5);
        var rings = new List<Vector3[]>();
        var across = new Vector3(0.3f, 0.5f, 0.8f);
        for (var step = 0; step < path.Length; step++)
        {
            // The direction comes from the neighbours on both sides; at the ends the missing one
            // is replaced by the end itself.
            var along = BoneAxes.Unit((path[Math.Min(step + 1, path.Length - 1)] - path[Math.Max(step - 1, 0)]).AsVector3());
            // Each ring starts from the previous ring's across, so the circles do not suddenly
            // twist against each other along a bend.
            across = BoneAxes.SquareTo(across, along);
            var (centre, third) = (path[step], Vector3.Cross(along, across));
            rings.Add(Array.ConvertAll(circle, point => centre.AsVector3() + (((across * point.X) + (third * point.Y)) * centre.W)));
        }

        Loft.AddTo(mesh, rings, detail);
    }

    /// <summary>A Catmull-Rom spline; whole numbers are the points themselves.</summary>
    Vector4 At(float place)
    {
        // The last place would otherwise start a span past the end; here it becomes the end of the
        // last span, with t at 1.
        var index = Math.Min((int)place, Points.Length - 2);
        var t = place - index;
        var (from, to) = (Points[index], Points[index + 1]);
        var leaving = (to - Points[Math.Max(index - 1, 0)]) / 2;
        var arriving = (Points[Math.Min(index + 2, Points.Length - 1)] - from) / 2;
        return Vector4.Lerp(from, to, Maths.SmoothStep(t)) + (leaving * t * (1 - t) * (1 - t)) + (arriving * t * t * (t - 1));
    }
}
