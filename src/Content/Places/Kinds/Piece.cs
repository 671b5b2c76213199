namespace Zarvel.Content;

/// <summary>The solid that a piece is drawn as.</summary>
enum PieceShape { Box, Ball, Lathe, Digits, Spectators, Slabs }

/// <summary>One plain shape of a thing, with its final size.</summary>
/// <param name="Role">The role or hex digits of its colour.</param>
/// <param name="Place">From the shape's middle to the middle of the thing's underside.</param>
sealed record Piece(PieceShape Shape, string Role, Matrix4x4 Place, Vector3 Size)
{
    public float? Bevel { get; init; }
    public float? Glow { get; init; }
    public Vector2 Taper { get; init; } = Vector2.One;

    /// <summary>The colour of a box's upper face, or the second tone of slabs.</summary>
    public string? TopRole { get; init; }

    /// <summary>Radius and height of a lathe's rings.</summary>
    public Vector2[] Rings { get; init; } = [];

    public int? Sides { get; init; }

    public static Piece Box(string role, Vector3 middle, Vector3 size) =>
        new(PieceShape.Box, role, Matrix4x4.CreateTranslation(middle), size);

    /// <summary>A turn by pitch, yaw and roll in degrees.</summary>
    public static Matrix4x4 Turn(Vector3 degrees)
    {
        var radians = Vector3.DegreesToRadians(degrees);
        return Matrix4x4.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }
}
