namespace Zarvel.Engine;

/// <summary>Where a surface gets its colour when it is drawn. The colour in the vertex is multiplied by it.</summary>
public enum PaintSlot : byte
{
    Own,

    /// <summary>The material's <see cref="Material.Accent"/>.</summary>
    Accent,

    /// <summary>The material's <see cref="Material.AccentGlow"/>.</summary>
    AccentGlow,

    /// <summary>The material's <see cref="Material.Colour"/>.</summary>
    Value,

    /// <summary>From here on, in scenery: the surface keeps its colour and glows in that of the scenery's light with this number.</summary>
    FirstLight,
}
