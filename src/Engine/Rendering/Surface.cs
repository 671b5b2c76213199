namespace Zarvel.Engine;

/// <summary>How a material's mesh is shaded.</summary>
public enum Surface
{
    /// <summary>Lit by sun, sky and lamps.</summary>
    Solid,

    /// <summary>Unlit, and as see-through as the alpha of the material's colour.</summary>
    Veil,

    /// <summary>An upright veil of rising stripes that thins out towards its top.</summary>
    Curtain,

    /// <summary>An upright, flat veil with a solid rim, whose light fades towards its middle.</summary>
    Frame,

    /// <summary>A flat sheet, read from -z, with the picture of the canvas that the material shows.</summary>
    Display,

    /// <summary>
    /// A lying veil of running chevrons, seen only near "_Player" (position and radius); "_flippRotation" 1 turns them round.
    /// </summary>
    Chevrons,

    /// <summary>
    /// A renderer's last material, as a skin of light over the others: "_VisibilityRange" strong, and up to "_LineHeight", which
    /// runs from -1 at the mesh's foot to 1 at its top.
    /// </summary>
    Shell,
}
