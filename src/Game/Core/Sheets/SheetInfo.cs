/*
 * Joins one spreadsheet's id to the assets of its tabs. Each asset keeps its own copy of the id,
 * so UpdateSheetId sets both; AnalyzeStructure turns down an asset whose copy differs.
 */
namespace Zarvel.Game.Core;

/// <summary>One spreadsheet, and the assets that follow its tabs.</summary>
public sealed class SheetInfo
{
    public required string SheetName { get; init; }

    public string SheetID { get; set; } = "";

    public required IReadOnlyList<GoogleSheetSettingsObject> TabsPreadSheets { get; init; }

    public Spreadsheet CreateSpreadSheet() =>
        new(SheetName, [.. TabsPreadSheets.Select(asset => new Spreadsheet.Tab(asset.TabName, asset.ConstructGridData()))]);

    public void UpdateSheetId(string spreadsheetId)
    {
        SheetID = spreadsheetId;
        foreach (var asset in TabsPreadSheets)
            asset.UpdateSheetId(spreadsheetId);
    }

    /// <summary>With one request for each tab.</summary>
    public void RefreshData()
    {
        // A SheetException from one asset leaves those after it without a refresh.
        foreach (var asset in TabsPreadSheets)
            asset.RefreshDataRequest();
    }
}
