namespace Zarvel.Engine;

/// <summary>
/// Turns an animator's parameters into bones. A controller is a shared asset: what changes over time lives in its memory.
/// </summary>
public abstract class AnimatorController
{
    /// <summary>At most <see cref="Animator.MaxParameters"/>.</summary>
    public abstract IReadOnlyList<AnimatorParameter> Parameters { get; }

    /// <summary>Each layer starts in the first of its states.</summary>
    public abstract IReadOnlyList<AnimatorState> States { get; }

    /// <summary>Makes what one animator remembers between frames. It is kept when a controller of the same class takes over.</summary>
    public abstract object NewMemory(Animator animator);

    /// <summary>Advances by <paramref name="seconds"/> and writes every bone in the frame of the animator's object.</summary>
    public abstract void Pose(Animator animator, object memory, float seconds, Span<Matrix4x4> bones);
}
