namespace Zarvel.Game.Core;

/// <summary>The spreadsheets, and how to reach them. It is no record, whose text form would tell the secrets.</summary>
public sealed class GoogleSheetSettingsSO
{
    public const string ResourcePath = "GoogleSheetService";

    public static IReadOnlyList<string> Scopes { get; } = ["spreadsheets"];

    /// <summary>For an editor; the sync does not go by it.</summary>
    public bool EditorRefreshDataOnAwake { get; init; }

    public string ApplicationName { get; init; } = "";

    // Whoever runs the tool against a service that asks for them supplies these. They are never committed.
    public string ApiKey { private get; init; } = "";
    public string ClientId { private get; init; } = "";
    public string Secret { private get; init; } = "";

    public required IReadOnlyList<SheetInfo> SpreadSheets { get; init; }

    /// <summary>Makes a client of the service, for one operation.</summary>
    public required Func<SheetAccess, ISpreadsheetService> Connect { private get; init; }

    public ISpreadsheetService ConnectWithApiKey() =>
        Connect(new() { ApplicationName = ApplicationName, Timeout = TimeSpan.FromSeconds(10), ApiKey = ApiKey });

    public ISpreadsheetService ConnectWithUserCredentials() => Connect(new()
    {
        ApplicationName = ApplicationName, Timeout = TimeSpan.FromSeconds(60),
        User = "user", ClientId = ClientId, Secret = Secret, Scopes = Scopes, TokenStore = "Library/Google/token.json",
    });

    public void RefreshData() => GoogleSheetManager.BatchRefreshSpreadsheets();

    public void CreateSpreadSheets()
    {
        var service = ConnectWithUserCredentials();
        foreach (var sheet in SpreadSheets)
        {
            if (service.Create(sheet.CreateSpreadSheet()) is { Length: > 0 } id)
                sheet.UpdateSheetId(id);
        }
    }

    public void UpdateSheetIds()
    {
        foreach (var sheet in SpreadSheets)
            sheet.UpdateSheetId(sheet.SheetID);
    }

    public bool CheckIfSpreadsheetExists(string sheetId) => sheetId != "" && ConnectWithUserCredentials().Tabs(sheetId) is not null;

    public (bool AllExist, List<string> Missing) CheckIfSpreadSheetsExist()
    {
        List<string> missing = [.. SpreadSheets.Where(sheet => !CheckIfSpreadsheetExists(sheet.SheetID)).Select(sheet => sheet.SheetName)];
        return (missing.Count == 0, missing);
    }

    /// <summary>Whether every tab lists the same fields as its asset. What differs is logged.</summary>
    public bool AnnalyzeStructure()
    {
        if (CheckIfSpreadSheetsExist() is (false, var missing))
        {
            var names = string.Concat(missing.Select(name => name + ","));
            Log.Error($"It seams that google sheet is missing spreadsheets->{names}.Maybe SpreadSheet id are incorrect?");
            return false;
        }

        var wrong = string.Join('\n',
            from sheet in SpreadSheets
            from asset in sheet.TabsPreadSheets
            where !asset.AnalyzeStructure(sheet.SheetID)
            select $"Wrong Structure in {asset.Name}");
        if (wrong != "")
            Log.Error(wrong);
        return wrong == "";
    }
}
