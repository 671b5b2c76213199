namespace Zarvel.Game.Core;

/// <summary>
/// Where the spreadsheets are kept. A range reads like "Movement!A1:E". Every call blocks, and fails by a <see cref="SheetException"/>.
/// </summary>
public interface ISpreadsheetService
{
    /// <summary>The titles of a spreadsheet's tabs; none if there is no such spreadsheet.</summary>
    string[]? Tabs(string spreadsheetId);

    /// <summary>Returns the new spreadsheet's id.</summary>
    string Create(Spreadsheet spreadsheet);

    void AddTab(string spreadsheetId, string title);

    /// <summary>Without the empty cells that end a row, and the empty rows that end the range.</summary>
    ValueRange Get(string spreadsheetId, string range);

    ValueRange[] BatchGet(string spreadsheetId, IEnumerable<string> ranges);

    void Clear(string spreadsheetId, string range);

    /// <summary>Stores the texts as they are given, from the range's first cell on.</summary>
    void Update(string spreadsheetId, string range, IReadOnlyList<string[]> rows);
}

/// <summary>The cells of a range. The service may have put the tab's title in quotes.</summary>
public sealed record ValueRange(string Range, IReadOnlyList<string[]> Values);

/// <summary>A spreadsheet that is to be made.</summary>
public sealed record Spreadsheet(string Title, IReadOnlyList<Spreadsheet.Tab> Tabs)
{
    /// <summary>One of its tabs.</summary>
    public sealed record Tab(string Title, IReadOnlyList<GridData> Data);

    /// <summary>A block of rows, and its top left cell.</summary>
    public sealed record GridData(string Start, IReadOnlyList<RowData> Rows);

    /// <summary>The texts of one row.</summary>
    public sealed record RowData(string[] Values);
}

/// <summary>How a client of the service signs in. It is no record, whose text form would tell the secrets.</summary>
public sealed class SheetAccess
{
    public required string ApplicationName { get; init; }
    public required TimeSpan Timeout { get; init; }
    public string ApiKey { get; init; } = "";

    /// <summary>None for access by the key, which only reads.</summary>
    public string? User { get; init; }

    public string ClientId { get; init; } = "";
    public string Secret { get; init; } = "";
    public IReadOnlyList<string> Scopes { get; init; } = [];
    public string TokenStore { get; init; } = "";
}

/// <summary>What stops a sync, told so that a designer can mend it.</summary>
public sealed class SheetException(string problem) : Exception(problem);
