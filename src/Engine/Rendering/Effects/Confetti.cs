namespace Zarvel.Engine;

/// <summary>Lets scraps of coloured paper fall from a box around its object down to height 0.</summary>
public sealed class Confetti : Component
{
    public Vector3 Size { get; init; } = Vector3.One;
    public float PerSecond { get; init; } = 30;

    /// <summary>Units a second.</summary>
    public float Fall { get; init; } = 1;
}
