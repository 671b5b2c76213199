using System.Diagnostics.CodeAnalysis;

namespace Zarvel.Engine;

/// <summary>What a picture shows, by name: an icon of the <see cref="IconSet"/>, or else one of the <see cref="IPictures"/>.</summary>
public sealed record Sprite(string Name)
{
    [return: NotNullIfNotNull(nameof(name))]
    public static implicit operator Sprite?(string? name) => name == null ? null : new Sprite(name);

    public override string ToString() => Name;
}
