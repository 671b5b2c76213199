/*
 * Picks the suffix by the last digit, but 10 to 20 take th: 12th, 22nd.
 */
namespace Zarvel.Game.Core;

/// <summary>Places as people say them.</summary>
public static class Numericals
{
    public static string EnglishOrdinalNumber(int number) =>
        number + (number is >= 10 and <= 20 ? "th" : (number % 10) switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });
}
