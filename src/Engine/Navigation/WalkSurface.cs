namespace Zarvel.Engine;

/// <summary>A level piece of ground: its outline in x and z, and its height.</summary>
public sealed record WalkSurface(IReadOnlyList<Vector2> Outline, float Height = 0)
{
    /// <summary>A rectangle around <paramref name="centre"/> that measures <paramref name="size"/> along x and z.</summary>
    public static WalkSurface Rectangle(Vector3 centre, Vector2 size)
    {
        var low = centre.XZ - size / 2;
        var high = centre.XZ + size / 2;
        return new WalkSurface([low, new(high.X, low.Y), high, new(low.X, high.Y)], centre.Y);
    }
}
