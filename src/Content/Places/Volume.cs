namespace Zarvel.Content;

/// <summary>A box by the middle of its underside and its size.</summary>
public sealed record Volume(Vector3 At, Vector3 Size)
{
    public Vector3 Centre => At + Vector3.UnitY * Size.Y / 2;

    public Vector3 Half => Size / 2;
}
