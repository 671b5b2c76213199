using static StbTrueTypeSharp.StbTrueType;

namespace Zarvel.Engine;

/// <summary>One font file: the widths and outlines of its letters, in ems. Immutable, so all apps of a process share it.</summary>
sealed class Typeface
{
    /// <summary>Text is centred by its capitals: ascent and descent are far too tall for that.</summary>
    public const float CapitalHeight = 0.714f;

    const int TabledLetters = 0x500;
    const int CurveSteps = 6;

    static readonly Typeface[] Faces = [new("SemiBold"), new("Bold"), new("ExtraBoldItalic")];

    readonly stbtt_fontinfo _font;
    readonly float _emsPerUnit;
    readonly float[] _advances = new float[TabledLetters];

    Typeface(string cut)
    {
        _font = CreateFont(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Fonts", $"OpenSans_Condensed-{cut}.ttf")), 0);
        _emsPerUnit = stbtt_ScaleForMappingEmToPixels(_font, 1);
        for (var letter = 0; letter < TabledLetters; letter++)
            _advances[letter] = ReadAdvance((char)letter);
    }

    public static Typeface Of(Face face) => Faces[(int)face];

    public bool Has(char letter) => stbtt_FindGlyphIndex(_font, letter) != 0;

    public float Advance(char letter) => letter < TabledLetters ? _advances[letter] : ReadAdvance(letter);

    /// <summary>The letter's contours as straight pieces, y up from the baseline.</summary>
    public unsafe List<(Vector2 From, Vector2 To)> Outline(char letter)
    {
        stbtt_vertex* vertices = null;
        var count = stbtt_GetCodepointShape(_font, letter, &vertices);
        var pieces = new List<(Vector2, Vector2)>();
        var pen = Vector2.Zero;
        for (var i = 0; i < count; i++)
        {
            var end = new Vector2(vertices[i].x, vertices[i].y) * _emsPerUnit;
            if (vertices[i].type == STBTT_vline)
                pieces.Add((pen, end));
            else if (vertices[i].type == STBTT_vcurve)
                AddCurve(pieces, pen, new Vector2(vertices[i].cx, vertices[i].cy) * _emsPerUnit, end);

            pen = end;
        }

        if (vertices != null)
            stbtt_FreeShape(_font, vertices);

        return pieces;
    }

    static void AddCurve(List<(Vector2, Vector2)> pieces, Vector2 start, Vector2 control, Vector2 end)
    {
        var from = start;
        for (var step = 1; step <= CurveSteps; step++)
        {
            var t = step / (float)CurveSteps;
            var to = step == CurveSteps ? end : Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t);
            pieces.Add((from, to));
            from = to;
        }
    }

    unsafe float ReadAdvance(char letter)
    {
        int advance, bearing;
        stbtt_GetCodepointHMetrics(_font, letter, &advance, &bearing);
        return advance * _emsPerUnit;
    }
}
