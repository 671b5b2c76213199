using nietras.SeparatedValues;

namespace Zarvel.Content;

/// <summary>Spreadsheets as folders of CSV files, one for each tab, which any spreadsheet program opens.</summary>
public sealed class CsvSpreadsheets(string folder, bool mayWrite) : ISpreadsheetService
{
    const string Extension = ".csv";

    public string[]? Tabs(string spreadsheetId) => Directory.Exists(FolderOf(spreadsheetId))
        ? [.. Directory.GetFiles(FolderOf(spreadsheetId), "*" + Extension).Select(path => Path.GetFileNameWithoutExtension(path))]
        : null;

    public string Create(Spreadsheet spreadsheet)
    {
        var id = spreadsheet.Title;
        if (Tabs(id) is not null)
            throw new SheetException($"{FolderOf(id)} is there already. To overwrite its values, upload.");

        NeedWriting();
        Directory.CreateDirectory(FolderOf(id));
        foreach (var tab in spreadsheet.Tabs)
        {
            AddTab(id, tab.Title);
            foreach (var grid in tab.Data)
                Update(id, $"{tab.Title}!{grid.Start}:Z", [.. grid.Rows.Select(row => row.Values)]);
        }
        return id;
    }

    public void AddTab(string spreadsheetId, string title)
    {
        if (Tabs(spreadsheetId) is not { } tabs)
            throw new SheetException($"There is no spreadsheet {FolderOf(spreadsheetId)}: create it first.");
        if (tabs.Contains(title))
            throw new SheetException($"{FileOf(spreadsheetId, title)} is there already.");

        Write(FileOf(spreadsheetId, title), []);
    }

    public ValueRange Get(string spreadsheetId, string range)
    {
        var cells = CellRange.Parse(range);
        var rows = Read(FileOf(spreadsheetId, cells.Tab))
            .Skip(cells.FirstRow)
            .Select(row => WithoutEmptyEnd(row.Skip(cells.FirstColumn).Take(cells.Columns), cell => cell == ""));
        return new(range, WithoutEmptyEnd(rows, row => row is []));
    }

    public ValueRange[] BatchGet(string spreadsheetId, IEnumerable<string> ranges) =>
        [.. ranges.Select(range => Get(spreadsheetId, range))];

    public void Clear(string spreadsheetId, string range) =>
        Update(spreadsheetId, range, [.. Get(spreadsheetId, range).Values.Select(row => Array.ConvertAll(row, _ => ""))]);

    public void Update(string spreadsheetId, string range, IReadOnlyList<string[]> rows)
    {
        var cells = CellRange.Parse(range);
        var file = FileOf(spreadsheetId, cells.Tab);
        var table = Read(file);
        while (table.Count < cells.FirstRow + rows.Count)
            table.Add([]);

        foreach (var (index, row) in rows.Index())
        {
            if (row.Length > cells.Columns)
                throw new SheetException($"The row {row[0]} does not fit into {range}: let the tab's data begin further left.");

            var before = table[cells.FirstRow + index];
            var left = before.Concat(Enumerable.Repeat("", cells.FirstColumn)).Take(cells.FirstColumn);
            table[cells.FirstRow + index] = [.. left, .. row, .. before.Skip(cells.FirstColumn + row.Length)];
        }
        Write(file, WithoutEmptyEnd(table, row => row.All(cell => cell == "")));
    }

    string FolderOf(string spreadsheetId) => Path.Combine(folder, Plain(spreadsheetId));

    string FileOf(string spreadsheetId, string tab) => Path.Combine(FolderOf(spreadsheetId), Plain(tab) + Extension);

    static string Plain(string name) => name is "" or "." or ".." || name.ContainsAny('/', '\\', ':')
        ? throw new SheetException($"\"{name}\" cannot be the name of a spreadsheet or a tab.")
        : name;

    static List<string[]> Read(string file)
    {
        if (!File.Exists(file))
            throw new SheetException($"There is no tab {file}: create the spreadsheets, or upload to add what is new.");

        try
        {
            using var reader = Sep.New(',')
                .Reader(options => options with { HasHeader = false, DisableColCountCheck = true, Unescape = true })
                .FromText(File.ReadAllText(file));
            List<string[]> rows = [];
            foreach (var row in reader)
                rows.Add(row[..].ToStringsArray());
            return rows;
        }
        catch (NotSupportedException)
        {
            throw new SheetException($"{file} has a row that is too long to be read: look for a quote that is never closed.");
        }
    }

    void Write(string file, string[][] rows)
    {
        NeedWriting();
        var columns = rows.Select(cells => cells.Length).Append(1).Max();
        using var writer = Sep.New(',').Writer(options => options with { WriteHeader = false, Escape = true }).ToText();
        foreach (var cells in rows)
        {
            using var row = writer.NewRow();
            for (var column = 0; column < columns; column++)
                row[column].Set(cells.ElementAtOrDefault(column) ?? "");
        }
        File.WriteAllText(file, writer.ToString());
    }

    void NeedWriting()
    {
        if (!mayWrite)
            throw new SheetException("This client may only read the spreadsheets.");
    }

    static T[] WithoutEmptyEnd<T>(IEnumerable<T> items, Func<T, bool> isEmpty) => [.. items.Reverse().SkipWhile(isEmpty).Reverse()];
}
