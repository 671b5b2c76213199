namespace Zarvel.Engine;

/// <summary>The bones of a model and where each lies in the rest pose, in which all axes are the model's own.</summary>
public class Skeleton(string[] names, Vector3[] rest)
{
    public static Skeleton None { get; } = new([], []);

    public ReadOnlySpan<Vector3> Rest => rest;

    /// <summary>-1 when there is no such bone.</summary>
    public int IndexOf(string name) => Array.IndexOf(names, name);
}
