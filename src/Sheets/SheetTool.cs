namespace Zarvel.Sheets;

/// <summary>The designers' command that copies tuning values between the game's data and a folder of spreadsheets.</summary>
public sealed class SheetTool(string dataFolder, string sheetFolder, TextWriter output)
{
    const string Usage = $"""
        ./sheets create    writes the tuning values to {SyncedAssets.UsualFolder}/, a CSV file for each tab
        ./sheets refresh   writes changed cells back into src/Content/Data
        ./sheets upload    overwrites the tabs with the values of src/Content/Data, and adds tabs that are new
        ./sheets check     tells whether tabs and settings list the same fields
        """;

    /// <summary>Git ignores these files.</summary>
    const string Unfinished = ".new";

    readonly ValueFolder _data = new(dataFolder);

    static int Main(string[] arguments) =>
        new SheetTool(Path.Combine("src", "Content", "Data"), SyncedAssets.UsualFolder, Console.Out).Run(arguments) ? 0 : 1;

    /// <summary>Whether all went well. What did not has been told.</summary>
    public bool Run(params string[] arguments)
    {
        using var app = new App(new() { Folder = sheetFolder, FullLog = false, LogOutput = entry => output.WriteLine(entry.Text) });
        try
        {
            var assets = SyncedAssets.In(_data);
            var settings = SyncedAssets.Settings(assets, sheetFolder);
            Resources.Add(GoogleSheetSettingsSO.ResourcePath, () => settings);
            return arguments switch
            {
                ["create"] => Create(settings),
                ["upload"] => Upload(settings),
                ["refresh"] => Refresh(settings, assets),
                ["check"] => settings.AnnalyzeStructure() && Tell("Every tab lists the fields of its settings."),
                _ => Tell(Usage, success: false),
            };
        }
        catch (Exception error) when (error is SheetException or DataException or IOException or UnauthorizedAccessException)
        {
            return Tell(error.Message, success: false);
        }
    }

    bool Create(GoogleSheetSettingsSO settings)
    {
        settings.CreateSpreadSheets();
        return Tell($"Created {settings.SpreadSheets.Sum(sheet => sheet.TabsPreadSheets.Count)} tabs in {sheetFolder}.");
    }

    bool Upload(GoogleSheetSettingsSO settings)
    {
        var service = settings.ConnectWithUserCredentials();
        foreach (var sheet in settings.SpreadSheets)
        {
            if (service.Tabs(sheet.SheetID) is not { } tabs)
            {
                service.Create(sheet.CreateSpreadSheet());
                continue;
            }

            foreach (var asset in sheet.TabsPreadSheets)
            {
                if (tabs.Contains(asset.TabName))
                    asset.UploadDataRequest();
                else
                    asset.CreateNewSheet();
            }
        }
        return Tell($"The tabs in {sheetFolder} hold the values of {dataFolder}.");
    }

    bool Refresh(GoogleSheetSettingsSO settings, SyncedAsset[] assets)
    {
        StoredValue[] before = [.. assets.SelectMany(StoredValue.AllOf)];
        try
        {
            settings.RefreshData();
        }
        catch (SheetException error)
        {
            Log.Error(error.Message);
        }
        if (App.Current.Log.ErrorCount > 0)
            return Tell("No data file was written.", success: false);

        var changes = before.Zip(assets.SelectMany(StoredValue.AllOf), (old, now) => (Old: old, Now: now))
            .Where(change => !change.Old.Value.Equals(change.Now.Value)).ToList();
        Store(changes.Select(change => change.Now));
        foreach (var (old, now) in changes)
            output.WriteLine($"{now.Tab}, {now.Field}: {Cells.Text(old.Value)} -> {Cells.Text(now.Value)}");
        return Tell($"Values changed in {dataFolder}: {changes.Count}.");
    }

    /// <summary>Nothing is written until every file's new text is known, and each file changes at one stroke.</summary>
    void Store(IEnumerable<StoredValue> values)
    {
        Dictionary<string, byte[]> files = [];
        foreach (var value in values)
        {
            var path = _data.PathOf((string)value.Place[0]);
            files[path] = JsonEditor.With(files.GetValueOrDefault(path) ?? File.ReadAllBytes(path), value.Place, value.AsJson());
        }

        // What a refresh that was killed has left; this one completes its work.
        foreach (var leftOver in Directory.GetFiles(dataFolder, "*" + Unfinished))
            File.Delete(leftOver);
        foreach (var (path, content) in files)
            File.WriteAllBytes(path + Unfinished, content);
        foreach (var path in files.Keys)
            File.Move(path + Unfinished, path, overwrite: true);
    }

    bool Tell(string text, bool success = true)
    {
        output.WriteLine(text);
        return success;
    }
}
