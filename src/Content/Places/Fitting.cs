namespace Zarvel.Content;

/// <summary>One thing that stands in a place, with its kind looked up and its position in the world.</summary>
public sealed record Fitting(Kind Kind, PlacedBox Box)
{
    /// <summary>The zone of an arena whose owner's colour its lights show; none in a room.</summary>
    public int? Zone { get; init; }

    public Vector3 Size => Box.Size ?? Kind.UsualSize;

    /// <summary>From the middle of its underside into the world.</summary>
    public Matrix4x4 Place => Piece.Turn(new(Box.Tilt.X, Box.Turn, Box.Tilt.Y)) * Matrix4x4.CreateTranslation(Box.At);

    internal IEnumerable<Piece> Pieces => Kind.Lay(Box);
}
