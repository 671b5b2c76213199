using System.Globalization;

namespace Zarvel.Game.Core;

/// <summary>Large numbers with their digits in groups of three.</summary>
public static class StringFormat
{
    static readonly NumberFormatInfo Spaced = new() { NumberGroupSeparator = "  " };

    public static string FormatWithCommas(long val) => string.Format(CultureInfo.InvariantCulture, "{0:n0}", val);

    public static string FormatWithSpace(long val) => val.ToString("#,0", Spaced);

    /// <summary>The same into a buffer, for counters that change in every frame.</summary>
    public static ReadOnlySpan<char> FormatWithSpace(long val, Span<char> buffer) =>
        val.TryFormat(buffer, out var length, "#,0", Spaced) ? buffer[..length] : FormatWithSpace(val);
}
