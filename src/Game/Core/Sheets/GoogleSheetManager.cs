/*
 * Moves values both ways between settings assets and spreadsheet tabs. Every refresh, of one asset
 * or of all, reads rows with the API key and ends in UpdateGoogleSheetSOValues, which keys them by
 * their first cell and hands them to the asset's RefreshData. Uploads and new tabs go the other
 * way, with user credentials and rows the caller has prepared. Annalyze only compares names and
 * changes neither side.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Zarvel.Game.Core;

/// <summary>Copies values between the settings assets and their tabs; as a component it holds the developers' refresh button.</summary>
public sealed partial class GoogleSheetManager : Component
{
    public required SceneObject RefreshCanvasButton { get; init; }

    static GoogleSheetSettingsSO Settings => Resources.Need<GoogleSheetSettingsSO>(GoogleSheetSettingsSO.ResourcePath);

    public void ToggleView() => RefreshCanvasButton.Active = !RefreshCanvasButton.Active;

    public static void RefreshDataRequest(GoogleSheetSettingsObject asset) => UpdateGoogleSheetSOValues(asset, GetGoogleSheetData(asset));

    public static IReadOnlyList<string[]> GetGoogleSheetData(GoogleSheetSettingsObject asset) =>
        SheetRecords(asset.SheetId, RangeOf(asset), Settings.ConnectWithApiKey());

    public static IReadOnlyList<string[]> SheetRecords(string spreadsheetId, string range, ISpreadsheetService service) =>
        service.Get(spreadsheetId, range).Values;

    /// <summary>A name that is there twice, or a row without a value, stops it before anything of the tab is applied.</summary>
    public static void UpdateGoogleSheetSOValues(GoogleSheetSettingsObject asset, IReadOnlyList<string[]>? records)
    {
        // Null counts as no data too; either way the asset keeps the values it has.
        if (records is not { Count: > 0 })
        {
            Log.Info("No data found.");
            return;
        }

        Dictionary<string, string[]> values = [];
        foreach (var (index, row) in records.Index())
        {
            // RefreshData reads the first cell after the name, so a row needs two. A row with no
            // cells at all is named by its place in the range, counted from 1.
            if (row.Length < 2)
                throw new SheetException($"Tab {asset.TabName}, {row.FirstOrDefault() ?? $"row {index + 1}"}: the value is missing.");
            // The name becomes the key and the rest the value: Speed, 5, x is stored as Speed with
            // 5 and x.
            if (!values.TryAdd(row[0], row[1..]))
                throw new SheetException($"Tab {asset.TabName}, {row[0]}: the row is there twice.");
        }
        asset.RefreshData(values);
    }

    public static void BatchRefreshSpreadsheets()
    {
        var start = Stopwatch.GetTimestamp();
        // One client serves the whole batch.
        var service = Settings.ConnectWithApiKey();
        foreach (var sheet in Settings.SpreadSheets)
            BatchRefreshSpreadsheet(sheet, service);
        if (Device.DevelopmentBuild)
            Log.Info($"Time taken for spreadsheets refresh: {Stopwatch.GetElapsedTime(start).TotalSeconds}");
    }

    public static void BatchRefreshSpreadsheet(SheetInfo sheetInfo, ISpreadsheetService service)
    {
        // Each answer finds its asset by the tab title in its range, not by its position. An
        // unknown title is logged and the loop goes on, but a SheetException ends the batch, and
        // tabs applied before it stay applied.
        foreach (var (range, rows) in service.BatchGet(sheetInfo.SheetID, sheetInfo.TabsPreadSheets.Select(RangeOf)))
        {
            if (TabInRange().Match(range) is not { Success: true, Groups: [_, { Value: var tab }] })
                Log.Error($"Unable to retrieve tab name from range: {range}");
            else if (sheetInfo.TabsPreadSheets.FirstWith(tab, asset => asset.TabName) is { } asset)
                UpdateGoogleSheetSOValues(asset, rows);
            else
                Log.Error($"Unable to tab {tab}, range: {range}");
        }
    }

    /// <summary>Clears the range first, so that rows which the asset no longer has go.</summary>
    public static void UploadDataRequest(string sheetId, string tabName, string rowname, IReadOnlyList<string[]> dataToUpload)
    {
        var service = Settings.ConnectWithUserCredentials();
        service.Clear(sheetId, RangeOf(tabName, rowname));
        service.Update(sheetId, RangeOf(tabName, rowname), dataToUpload);
    }

    public static void CreateNewSheet(
        string sheetId, string tabName, string row, IReadOnlyList<string[]>? dataToUpload, GoogleSheetDirection direction)
    {
        // The tab has to exist before the upload, whose range names it. Without data it stays
        // empty.
        Settings.ConnectWithUserCredentials().AddTab(sheetId, tabName);
        if (dataToUpload is not null)
            UploadDataRequest(sheetId, tabName, row, dataToUpload);
    }

    /// <summary>Whether an asset and its tab list the same names. What differs is logged.</summary>
    public static bool Annalyze(GoogleSheetSettingsObject asset, string sheetId)
    {
        var rows = GetGoogleSheetData(asset);
        // The comparison below reads the first cell of every row, so a nameless row ends the check
        // here, as does an empty tab.
        if (rows.Count == 0 || rows.Any(row => row is [] or ["", ..]))
            return false;

        // An asset without marked fields gives null, and then each name in the tab counts as
        // missing from the asset.
        var fields = asset.GetData() ?? [];
        var names = rows.Select(row => row[0]).ToList();
        // Names are compared both ways, whatever their order. With Speed and Jump in the asset and
        // Speed and Dash in the tab, Jump and Dash are reported. An empty text means that they
        // agree.
        var faults = string.Concat(
        [
            .. fields.Where(field => !names.Contains(field.Key))
                .Select(field => $"Google Sheet:Missing Field In Google Sheet --> {field} INCORRECT STRUCTURE\n"),
            .. names.Where(name => !fields.ContainsKey(name))
                .Select(name => $"SO {asset.Name}:Missing Field In SO; --> {name}: INCORRECT STRUCTURE \n"),
        ]);
        if (faults == "")
            Log.Info($"{asset.TabName}-Structure Correct...");
        else
            Log.Error($"{faults}{asset.Name} in {sheetId}");
        return faults == "";
    }

    static string RangeOf(GoogleSheetSettingsObject asset) => RangeOf(asset.TabName, asset.Row);

    /// <summary>
    /// Movement and A1 give Movement!A1:E. With no row number after the E, the range runs to the
    /// bottom of the tab, and columns past E stay outside it.
    /// </summary>
    static string RangeOf(string tab, string row) => $"{tab}!{row}:E";

    /// <summary>
    /// The optional signs around the group leave out quotes, so 'Movement'!A1:E and Movement!A1:E
    /// both give Movement.
    /// </summary>
    [GeneratedRegex(@"\W?([A-Za-z0-9\s]*)\W?\!")]
    private static partial Regex TabInRange();
}
