namespace Zarvel.Content;

/// <summary>An entry of an arena's or room's file that puts a thing of some kind somewhere.</summary>
public sealed record PlacedBox
{
    public required string Kind { get; init; }

    /// <summary>The middle of its underside.</summary>
    public Vector3 At { get; init; }

    /// <summary>None: the kind's usual size.</summary>
    public Vector3? Size { get; init; }

    /// <summary>Yaw in degrees.</summary>
    public float Turn { get; init; }

    /// <summary>Pitch and roll in degrees.</summary>
    public Vector2 Tilt { get; init; }

    public string? Colour { get; init; }

    /// <summary>The colour in which it, or the strips of a composite kind, shine.</summary>
    public string? Light { get; init; }

    /// <summary>The colour of its upper face.</summary>
    public string? Top { get; init; }

    public string Text { get; init; } = "";
    public float? Bevel { get; init; }
    public Vector2 Taper { get; init; } = Vector2.One;

    /// <summary>Radius, height, radius, height … of a round thing, from below.</summary>
    public float[] Rings { get; init; } = [];

    public int? Sides { get; init; }

    /// <summary>So many of it, each a <see cref="Step"/> further.</summary>
    public int Copies { get; init; } = 1;

    public Vector3 Step { get; init; }

    /// <summary>So many of it, one above the other.</summary>
    public int Stack { get; init; } = 1;

    /// <summary>In a room: it also stands at -x.</summary>
    public bool Mirror { get; init; }

    /// <summary>In an arena: it has no twin in the other half.</summary>
    public bool Alone { get; init; }

    /// <summary>Front, right, back, left: whether fighters can hide there. None: where the face is wide enough.</summary>
    public bool[]? ActiveFaces { get; init; }

    /// <summary>For each face the letters of the corners from which fighters can lean out. None: all "LR".</summary>
    public string[]? ActiveFaceCorners { get; init; }
}
