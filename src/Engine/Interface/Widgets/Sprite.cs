using System.Diagnostics.CodeAnalysis;

namespace Zarvel.Engine;

/// <summary>The name of something to show in a <see cref="Picture"/>: an icon of the <see cref="IconSet"/>, or else one of the <see cref="IPictures"/>.</summary>
public sealed record Sprite(string Name)
{
    [return: NotNullIfNotNull(nameof(name))]
    public static implicit operator Sprite?(string? name) => name == null ? null : new Sprite(name);

    public override string ToString() => Name;
}
