using System.Globalization;

namespace Zarvel.Content;

/// <summary>A length written as a share of the whole plus metres, such as "50%-.09".</summary>
readonly record struct Measure(float Share, float Metres)
{
    public float Of(float whole) => Share * whole + Metres;

    public static Measure Parse(string text)
    {
        var percent = text.IndexOf('%');
        if (percent < 0)
            return new(0, Number(text));

        return new(Number(text[..percent]) / 100, percent + 1 < text.Length ? Number(text[(percent + 1)..]) : 0);
    }

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"expected a number, found \"{text}\"");
}
