using System.Globalization;
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>
/// Builds a label's <c>$"…"</c> without allocating. The fixed text is markup and the values are data, so a name cannot bring tags.
/// </summary>
[InterpolatedStringHandler]
public ref struct LabelText
{
    /// <summary>Stands for a '&lt;' that opens no tag.</summary>
    internal const char PlainBracket = '\uE000';

    DefaultInterpolatedStringHandler _text;

    public LabelText(int literalLength, int formattedCount) => _text = new(literalLength, formattedCount, CultureInfo.InvariantCulture);

    internal readonly ReadOnlySpan<char> Text => _text.Text;

    public void AppendLiteral(string markup) => _text.AppendLiteral(markup);

    public void AppendFormatted(string? value) => AppendFormatted(value.AsSpan());

    public void AppendFormatted(scoped ReadOnlySpan<char> value)
    {
        for (int bracket; (bracket = value.IndexOf('<')) >= 0; value = value[(bracket + 1)..])
        {
            _text.AppendFormatted(value[..bracket]);
            _text.AppendFormatted(PlainBracket);
        }

        _text.AppendFormatted(value);
    }

    /// <summary>A whole number has its thousands apart.</summary>
    public void AppendFormatted<T>(T value, string? format = null) where T : ISpanFormattable
    {
        if (value is int or long)
            format ??= "n0";

        Span<char> letters = stackalloc char[64];
        if (value.TryFormat(letters, out var length, format, CultureInfo.InvariantCulture))
            AppendFormatted(letters[..length]);
        else
            AppendFormatted(value.ToString(format, CultureInfo.InvariantCulture));
    }

    internal void Release() => _text.Clear();
}
