namespace Zarvel.Content;

/// <summary>One line of a kind: the pieces that it makes for a thing of any size.</summary>
sealed record PieceRule(Piece Pattern, Measure[] Middle, Measure[] Size)
{
    public bool MirroredInX { get; init; }
    public bool MirroredInZ { get; init; }

    /// <summary>The piece is repeated at this step as often as it fits; zero for once.</summary>
    public Vector3 Step { get; init; }

    public IEnumerable<Piece> Lay(Vector3 whole)
    {
        var size = Of(Size, whole);
        var count = Step == Vector3.Zero ? 1 : Math.Max(1, (int)(Vector3.Dot(whole - size, Step) / Step.LengthSquared() + 1.001f));
        for (var copy = 0; copy < count; copy++)
        {
            var place = Pattern.Place * Matrix4x4.CreateTranslation(Of(Middle, whole) + Step * (copy - (count - 1) / 2f));
            foreach (var mirror in Mirrors())
                yield return Pattern with { Place = place * mirror, Size = size };
        }
    }

    IEnumerable<Matrix4x4> Mirrors()
    {
        yield return Matrix4x4.Identity;
        if (MirroredInX)
            yield return Matrix4x4.CreateScale(-1, 1, 1);

        // Digits go round to the back, where a mirror image could not be read.
        if (MirroredInZ)
            yield return Matrix4x4.CreateScale(Pattern.Shape == PieceShape.Digits ? -1 : 1, 1, -1);
        if (MirroredInX && MirroredInZ)
            yield return Matrix4x4.CreateScale(-1, 1, -1);
    }

    static Vector3 Of(Measure[] measures, Vector3 whole) => new(measures[0].Of(whole.X), measures[1].Of(whole.Y), measures[2].Of(whole.Z));
}
