namespace Zarvel.Content;

/// <summary>A shirt number made of bars, read from +z.</summary>
public sealed record NumberForm(string Digits, float Height) : Form
{
    const float Depth = 1.6f;

    public override Vector3 Size => new(Height / 2, Height, Depth);

    public override void AddTo(MeshBuilder mesh, Detail detail) => mesh.Digits(Digits, Height, Depth);
}
