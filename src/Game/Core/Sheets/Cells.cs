using System.Globalization;

namespace Zarvel.Game.Core;

/// <summary>Turns values into the texts of a spreadsheet's cells, and back.</summary>
public static class Cells
{
    public static string Text(object? value) => (Convert.ToString(value, CultureInfo.InvariantCulture) ?? "").Replace(',', '.');

    /// <summary>Decimals take a point; a comma in one only groups thousands. The names of an enumeration keep their case.</summary>
    public static object Value(string tab, string field, string cell, Type type)
    {
        try
        {
            var value = type.IsEnum ? Enum.Parse(type, cell) : Convert.ChangeType(cell, type, CultureInfo.InvariantCulture);
            return value is float number && !float.IsFinite(number) ? throw new OverflowException() : value;
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            throw new SheetException(Refusal(tab, field, cell, type));
        }
    }

    /// <summary>Tells a designer which cell does not convert, and what belongs there.</summary>
    public static string Refusal(string tab, string field, string cell, Type type)
    {
        var expected = type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type))}"
            : type == typeof(bool) ? "True or False"
            : type == typeof(int) ? "a whole number"
            : "a number";
        return $"Tab {tab}, {field}: expected {expected}, found \"{cell}\".";
    }
}
