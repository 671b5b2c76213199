using System.Reflection;

namespace Zarvel.Game.Core;

/// <summary>Whether a sheet lists its values downwards or across. The sync always goes downwards.</summary>
public enum GoogleSheetDirection { Vertical, Horizontal }

/// <summary>A settings asset whose designers keep a copy in a spreadsheet tab. The game reads only the stored values.</summary>
public abstract record GoogleSheetSettingsObject
{
    /// <summary>The name under which the data lists it, or else that of its type.</summary>
    public virtual string Name { get => field ?? GetType().Name; init; }

    public string SheetId { get; set; } = "";

    public string TabName { get => field == "" ? Name : field; init; } = "";

    /// <summary>The top left cell of the tab's data.</summary>
    public string Row
    {
        get;
        init => field = value == "" ? "A1" : value.ToUpperInvariant();
    } = "A1";

    public GoogleSheetDirection Direction { get; init; }

    PropertyInfo[] Fields => GoogleSheet.FieldsOf(GetType());

    /// <summary>Writes a tab's values into the marked fields. An asset with lists brings a mapping of its own.</summary>
    /// <param name="newData">By the first cell of each row, the cells after it: at least one.</param>
    public virtual void RefreshData(IReadOnlyDictionary<string, string[]> newData)
    {
        if (HasNoFields())
            return;

        foreach (var field in Fields)
        {
            if (!newData.TryGetValue(field.Name, out var cells))
                Log.Error($"{Name}:Missing Data -> {field.Name}:Probably structure of SO doesn't match GoogleSheet file");
            else if (!GoogleSheet.IsList(field))
                field.SetValue(this, Cells.Value(TabName, field.Name, cells[0], field.PropertyType));
        }
        Log.Info($"Sheet:{TabName}.Refreshed data count {newData.Count}");
    }

    public virtual void UploadDataRequest()
    {
        if (!HasNoFields(", so nothing can be uploaded"))
            GoogleSheetManager.UploadDataRequest(SheetId, TabName, Row, PrepairData());
    }

    public virtual void RefreshDataRequest()
    {
        Log.Info($"RefreshDataRequest {SheetId} --> Tab:{TabName}");
        GoogleSheetManager.RefreshDataRequest(this);
    }

    public void CreateNewSheet() => GoogleSheetManager.CreateNewSheet(SheetId, TabName, Row, PrepairData(), Direction);

    public bool AnalyzeStructure() => AnalyzeStructure(SheetId);

    public bool AnalyzeStructure(string sheetID)
    {
        if (sheetID == SheetId)
            return GoogleSheetManager.Annalyze(this, sheetID);

        Log.Error($"The check of {Name} stopped: the service's sheet id \"{sheetID}\" differs from the asset's, \"{SheetId}\".");
        return false;
    }

    public void UpdateSheetId(string spreadsheetId) => SheetId = spreadsheetId;

    /// <summary>The value texts by the names that the tab's rows begin with; none without a marked field.</summary>
    public Dictionary<string, string>? GetData() =>
        HasNoFields() ? null : PrepairData().DistinctBy(row => row[0]).ToDictionary(row => row[0], row => row.ElementAtOrDefault(1) ?? "");

    /// <summary>The tab's rows: name and value of a field, or the marked values of a list's element.</summary>
    public List<string[]> PrepairData() =>
    [
        .. Fields.SelectMany(field =>
            GoogleSheet.IsList(field) ? PrepairListData(field) : [[field.Name, Cells.Text(field.GetValue(this))]]),
    ];

    public List<string[]> PrepairListData(PropertyInfo field) =>
    [
        .. ((IEnumerable<object>)field.GetValue(this)!).Select(element =>
            Array.ConvertAll(GoogleSheet.FieldsOf(element.GetType()), cell => Cells.Text(cell.GetValue(element)))),
    ];

    public List<Spreadsheet.RowData> ConstructRowData() => PrepairData().ConvertAll(row => new Spreadsheet.RowData(row));

    public List<Spreadsheet.GridData> ConstructGridData() => [new(Row, ConstructRowData())];

    bool HasNoFields(string consequence = "")
    {
        if (Fields.Length > 0)
            return false;

        Log.Warning($"{Name} has no fields marked with the {nameof(GoogleSheet)} attribute{consequence}.");
        return true;
    }
}
