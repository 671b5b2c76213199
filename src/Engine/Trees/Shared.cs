namespace Zarvel.Engine;

/// <summary>A task's field that holds a constant, or is a variable of the tree that several tasks read and write.</summary>
public abstract class Shared
{
    internal abstract Type ValueType { get; }

    internal abstract void SetBoxed(object? value);
}

/// <inheritdoc/>
public class Shared<T> : Shared
{
    /// <summary>A destroyed scene object reads as none.</summary>
    public T Value
    {
        get => field is SceneObject gone && !gone.Exists() ? default! : field;
        set;
    } = default!;

    internal override Type ValueType => typeof(T);

    public static implicit operator Shared<T>(T value) => new() { Value = value };

    internal override void SetBoxed(object? value) => Value = (T)value!;
}
