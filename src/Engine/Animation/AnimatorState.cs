namespace Zarvel.Engine;

/// <summary>A named state that a layer can be in; its phase grows by 1 in <paramref name="Seconds"/>.</summary>
public sealed record AnimatorState(string Name, float Seconds = 1, int Layer = 0)
{
    public int Hash { get; } = Animator.Hash(Name);
}
