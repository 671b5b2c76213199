namespace Zarvel.Content;

/// <summary>A bevelled box whose upper and lower face may be scaled in x and z.</summary>
public sealed record BoxForm(Vector3 Sides, Vector2 Top, Vector2 Bottom) : Form
{
    public override Vector3 Size => Sides;

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        var thickness = MathF.Min(Sides.X, MathF.Min(Sides.Y, Sides.Z));

        // The corners of a thick box would stick out of the figure's outline even from afar.
        var bevelled = IsBevelled(thickness, detail) || thickness >= (detail == Detail.Far ? 12 : 17);
        mesh.Box(Sides, bevelled ? MathF.Min(0.24f * thickness, 5) : 0, Top, Bottom);
    }
}
