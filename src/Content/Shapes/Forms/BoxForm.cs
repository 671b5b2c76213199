namespace Zarvel.Content;

/// <summary>A bevelled box whose upper and lower face may be scaled in x and z.</summary>
public sealed record BoxForm(Vector3 Sides, Vector2 Top, Vector2 Bottom) : Form
{
    public override Vector3 Size => Sides;

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        float thickness = MathF.Min(Sides.X, MathF.Min(Sides.Y, Sides.Z));
        mesh.Box(Sides, IsBevelled(thickness, detail) ? MathF.Min(0.24f * thickness, 5) : 0, Top, Bottom);
    }
}
