namespace Zarvel.Engine;

/// <summary>Numbers of seven strokes a digit, for signs, paint and scoreboards.</summary>
public static class StrokeDigits
{
    const float Width = 0.56f;
    const float Thickness = 0.13f;
    const float Gap = 0.2f;

    // One bit a stroke: top, upper right, lower right, bottom, lower left, upper left, middle.
    static ReadOnlySpan<byte> Lit => [0x3F, 0x06, 0x5B, 0x4F, 0x66, 0x6D, 0x7D, 0x07, 0x7F, 0x6F];

    /// <summary>The strokes of a number around the origin, with x to the reader's right and y up. Other letters leave a gap.</summary>
    public static IEnumerable<(Vector2 Middle, Vector2 Size)> Strokes(string text, float height)
    {
        var rightEdge = -(text.Sum(Advance) + Gap) / 2;
        foreach (var letter in text)
        {
            rightEdge += Advance(letter);
            for (var stroke = 0; stroke < 7 && char.IsAsciiDigit(letter); stroke++)
            {
                if ((Lit[letter - '0'] >> stroke & 1) == 0)
                    continue;

                var (middle, size) = Stroke(stroke);
                yield return ((middle + new Vector2(rightEdge - Width / 2, 0)) * height, size * height);
            }
        }
    }

    /// <summary>Adds a number that is read from +z.</summary>
    public static void Digits(this MeshBuilder mesh, string text, float height, float depth)
    {
        var place = mesh.Place;
        foreach (var (middle, size) in Strokes(text, height))
        {
            mesh.Place = Matrix4x4.CreateTranslation(-middle.X, middle.Y, 0) * place;
            mesh.Box(new Vector3(size, depth));
        }

        mesh.Place = place;
    }

    static float Advance(char letter) => Gap + (letter == '1' ? Thickness : Width);

    static (Vector2 Middle, Vector2 Size) Stroke(int stroke)
    {
        const float Side = (Width - Thickness) / 2;
        const float End = (1 - Thickness) / 2;
        var lying = new Vector2(Width, Thickness);
        var standing = new Vector2(Thickness, End + Thickness);
        return stroke switch
        {
            0 => (new(0, End), lying),
            1 => (new(Side, End / 2), standing),
            2 => (new(Side, -End / 2), standing),
            3 => (new(0, -End), lying),
            4 => (new(-Side, -End / 2), standing),
            5 => (new(-Side, End / 2), standing),
            _ => (Vector2.Zero, lying),
        };
    }
}
