namespace Zarvel.Engine;

/// <summary>What kind of value an <see cref="AnimatorParameter"/> holds.</summary>
public enum ParameterKind
{
    Float,
    Int,
    Bool,

    /// <summary>Stays set until the controller takes it.</summary>
    Trigger,
}

/// <summary>One named value through which the game steers an <see cref="AnimatorController"/>.</summary>
public sealed record AnimatorParameter(string Name, ParameterKind Kind, float Initial = 0, bool DrivenByCurve = false)
{
    public int Hash { get; } = Animator.Hash(Name);
}
