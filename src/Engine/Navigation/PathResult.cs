namespace Zarvel.Engine;

/// <summary>How far a path search got.</summary>
public enum PathResult
{
    /// <summary>One of the ends is nowhere near walkable ground.</summary>
    None,

    /// <summary>No way leads to the goal; the path ends as near to it as one can get.</summary>
    Partial,

    Complete,
}
