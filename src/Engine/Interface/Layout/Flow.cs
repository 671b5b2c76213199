namespace Zarvel.Engine;

/// <summary>How a widget places its children.</summary>
public enum Flow
{
    /// <summary>Each child by its own anchors.</summary>
    None,

    /// <summary>Left to right.</summary>
    Row,

    /// <summary>Top to bottom.</summary>
    Column,

    /// <summary>Rows of equally wide cells.</summary>
    Grid,
}
