namespace Zarvel.Engine;

/// <summary>Where content goes in the room it has: the start is left or top.</summary>
public enum Side
{
    Start,
    Centre,
    End,

    /// <summary>Across a flow, children without a size of their own take all the room; along it, the gaps do.</summary>
    Stretch,
}

/// <summary>What a <see cref="Side"/> means for layout.</summary>
static class SideExtensions
{
    /// <summary>The part of the free room that comes before the content.</summary>
    public static float Share(this Side side) => side switch
    {
        Side.Centre => 0.5f,
        Side.End => 1,
        _ => 0,
    };
}
