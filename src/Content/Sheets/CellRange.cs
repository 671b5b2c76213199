using System.Text.RegularExpressions;

namespace Zarvel.Content;

/// <summary>Some columns of a tab from one row down, counted from 0.</summary>
readonly partial record struct CellRange(string Tab, int FirstRow, int FirstColumn, int LastColumn)
{
    public int Columns => LastColumn - FirstColumn + 1;

    /// <summary>From a text like "Movement!B3:E".</summary>
    public static CellRange Parse(string range) =>
        Notation().Match(range).Groups is [_, var tab, { Value: [var first] }, var row, { Value: [var last] }] && first <= last
            ? new(tab.Value, int.Parse(row.Value) - 1, first - 'A', last - 'A')
            : throw new SheetException($"\"{range}\" is no range: it should read like Movement!A1:E.");

    [GeneratedRegex("^(.+)!([A-Z])([1-9][0-9]{0,4}):([A-Z])$")]
    private static partial Regex Notation();
}
