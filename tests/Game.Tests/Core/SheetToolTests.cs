/*
 * Runs the sheet tool's create, check, refresh and upload commands on a temporary root with two
 * sides: Data holds the JSON files, and Sheets holds one CSV file per tab. The constructor copies
 * the data and creates the tabs, so each test begins with both sides in agreement. Most tests
 * change a tab with Edit, call Run, and then look at the tool's output in _told and at which data
 * files differ from the originals. The later tests refresh assets within a running app or game
 * instead.
 */
using Zarvel.Sheets;

namespace Zarvel.Game.Tests;

/// <summary>The designers' tool, on a copy of the game's real data.</summary>
public sealed class SheetToolTests : IDisposable
{
    readonly string _root = TestApp.NewFolder();
    /// <summary>
    /// Holds the output of the latest Run only. In Assert.True(Run(...), _told) the command runs
    /// before the message is read, so a failure shows its own output.
    /// </summary>
    string _told = "";

    public SheetToolTests()
    {
        Directory.CreateDirectory(Data);
        foreach (var file in Directory.GetFiles(DataFiles.Folder, "*.json"))
            File.Copy(file, Path.Combine(Data, Path.GetFileName(file)));
        Assert.True(Run("create"), _told);
    }

    string Data => Path.Combine(_root, "Data");

    string Sheets => Path.Combine(_root, "Sheets");

    /// <summary>
    /// Compares bytes, so even changed spacing counts. It is worked out anew at each use, and a
    /// file in Data that has no original makes it throw.
    /// </summary>
    IEnumerable<string> ChangedFiles => Directory.GetFiles(Data).Select(path => Path.GetFileName(path)).Where(file =>
        !File.ReadAllBytes(Path.Combine(Data, file)).SequenceEqual(File.ReadAllBytes(Path.Combine(DataFiles.Folder, file))));

    [Fact]
    public void Fresh_tabs_pass_the_check_and_refresh_nothing()
    {
        Assert.True(Run("check"), _told);
        Assert.True(Run("refresh"), _told);
        Assert.Empty(ChangedFiles);
    }

    [Fact]
    public void Every_kind_of_asset_with_marked_fields_has_a_tab()
    {
        // Looks for asset classes that have sheet fields but of which no loaded asset is an
        // instance. Abstract bases are passed over, as they can have none.
        var marked = typeof(GoogleSheet).Assembly.GetTypes().Where(type =>
            type.IsSubclassOf(typeof(GoogleSheetSettingsObject)) && !type.IsAbstract && GoogleSheet.FieldsOf(type).Length > 0);
        Assert.Empty(marked.Except(SyncedAssets.In(new(Data)).Select(synced => synced.Asset.GetType())));
    }

    [Theory]
    [InlineData("Economy/PlayerInventorySO", "StartMoney,777", "economy.json", "\"StartMoney\": 777,")]
    [InlineData("Economy/PlayerInventorySO", "AlwaysEquipp,False", "economy.json", "\"AlwaysEquipp\": false")]
    [InlineData("Economy/ItemCost", "Uzi,333", "shop-prices.json", "\"Uzi\", \"Price\": 333}")]
    [InlineData("Economy/ItemUnlockSettingsSO", "Uzi,{0},4321", "unlocks.json", "\"Secondary\": 4321}")]
    [InlineData("Zones/Middle", "MoneyEarnTime,7.25", "economy.json", "\"MoneyEarnTime\": 7.25}")]
    [InlineData("Weapons/VK 47", "XMultiplierOverDistanceCurvePrimary,High", "weapons.json", "CurvePrimary\": \"High\"")]
    [InlineData("Movement/DodgeSettingsSO", "DodgeDelay,0.35", "movement.json", ", \"DodgeDelay\": 0.35")]
    public void One_changed_cell_changes_one_value_on_one_line(string tab, string row, string file, string stored)
    {
        var name = row.Split(',')[0];
        // Puts the present second cell in place of {0}, so that the Uzi row of the unlocks differs
        // only in its third cell.
        row = string.Format(row, Rows(tab).First(old => old.StartsWith(name + ',')).Split(',')[1]);
        Edit(tab, name, row);

        // As a refresh leaves it that is killed.
        File.WriteAllText(Path.Combine(Data, "economy.json.new"), "");
        Assert.True(Run("refresh"), _told);

        // Also shows that the refresh cleared the leftover economy.json.new, because ChangedFiles
        // would throw for want of an original.
        Assert.Equal([file], ChangedFiles);
        var lines = File.ReadAllLines(Path.Combine(Data, file)).Zip(DataFiles.Lines(file));
        // Lines are paired by position, and Single proves that just one of them changed, which
        // keeps the hand-made layout of the file.
        Assert.Contains(stored, Assert.Single(lines, line => line.First != line.Second).First);
        // Loads both folders as assets and turns them back into rows. The one row that differs
        // must be the edited one, so the new value also reads back as it was typed.
        Assert.Equal([row], AllRows(new(Data)).Zip(AllRows(Values.Folder), (now, old) => now == old ? null : now).OfType<string>());

        static IEnumerable<string> AllRows(ValueFolder data) =>
            SyncedAssets.In(data).SelectMany(synced => synced.Asset.PrepairData()).Select(cells => string.Join(',', cells));
    }

    /// <summary>
    /// NaN would parse as a number and 9 as an enum value, yet both are refused, and names of enum
    /// values must match in case. The quotes make "1,5" one cell. Putting MoneyEarnTime in place of
    /// RewardPerKill gives that row twice.
    /// </summary>
    [Theory]
    [InlineData("Zones/Away", "MoneyEarnTime", "MoneyEarnTime,soon", "Tab Away, MoneyEarnTime: expected a number, found \"soon\".")]
    [InlineData("Zones/Away", "MoneyEarnTime", "MoneyEarnTime,NaN", "Tab Away, MoneyEarnTime: expected a number")]
    [InlineData("Zones/Away", "RewardPerKill", "RewardPerKill,\"1,5\"", "Tab Away, RewardPerKill: expected a whole number, found \"1,5\".")]
    [InlineData("Zones/Away", "RewardPerKill", "RewardPerKill,", "Tab Away, RewardPerKill: the value is missing.")]
    [InlineData("Zones/Away", "RewardPerKill", "MoneyEarnTime,3", "Tab Away, MoneyEarnTime: the row is there twice.")]
    [InlineData("Zones/Away", "RewardPerKill", "RewardPerKil,3", "Away:Missing Data -> RewardPerKill:")]
    [InlineData("Economy/ItemCost", "Glock", "Glock,abc", "Tab ItemCost, Glock: expected a whole number")]
    [InlineData("Weapons/M4", "XMultiplierOverDistanceCurvePrimary", "XMultiplierOverDistanceCurvePrimary,high", "one of Low, Medium")]
    [InlineData("Weapons/M4", "XMultiplierOverDistanceCurvePrimary", "XMultiplierOverDistanceCurvePrimary,9", "one of Low, Medium")]
    public void A_bad_cell_is_told_and_no_file_is_written(string tab, string name, string row, string told)
    {
        // A valid change in another tab. It must not reach its file either, so the refresh has to
        // read all tabs before it writes any.
        Edit("Movement/DodgeSettingsSO", "DodgeDistance", "DodgeDistance,9");
        Edit(tab, name, row);
        Assert.False(Run("refresh"));
        Assert.Contains(told, _told);
        Assert.Empty(ChangedFiles);
    }

    [Fact]
    public void A_quote_that_is_never_closed_is_told_however_much_follows_it()
    {
        // Adds an open quote and 16,777,216 characters, so the reader has to give up at a limit
        // instead of taking the rest as one cell.
        File.AppendAllText(PathOf("Zones/Away"), '"' + new string('x', 1 << 24));

        Assert.False(Run("refresh"));
        Assert.Contains("Away.csv has a row that is too long", _told);
        Assert.Empty(ChangedFiles);
    }

    [Fact]
    public void The_check_finds_what_an_upload_mends_and_create_overwrites_nothing()
    {
        // One edit makes two differences: the tab now lacks RewardPerKill and has a Bounty that
        // the asset does not know. The note stands in a later column, outside the tool's own
        // cells.
        Edit("Zones/Home", "RewardPerKill", "Bounty,5,,,,\"a note, kept\"");
        Assert.False(Run("create"));
        Assert.False(Run("check"));
        Assert.Contains("Missing Field In Google Sheet --> [RewardPerKill, ", _told);
        Assert.Contains("SO Home:Missing Field In SO; --> Bounty", _told);

        // A row too many and a missing tab, both of which the upload must put right.
        File.AppendAllLines(PathOf("Zones/Away"), ["Stale,1"]);
        File.Delete(PathOf("Weapons/M4"));
        Assert.True(Run("upload"), _told);
        Assert.True(Run("check"), _told);
        // The upload rewrites the row's name and value but has to keep the designer's note beside
        // them.
        Assert.EndsWith(",,,,\"a note, kept\"", Rows("Zones/Home")[0]);
    }

    [Fact]
    public void A_running_game_refreshes_its_loaded_assets_from_where_their_tabs_begin()
    {
        using var test = new TestApp();
        // The tab begins at column B, row 3, hence the two empty rows and the empty first cell
        // below. On refresh, "Title" and "note" lie outside that range and are ignored.
        var rewards = new RewardsSO { TabName = "Head shots", Row = "b3", HeadshotBonus = 5 };
        var prices = new ItemCost { Items = [new("Glock", 1), new("Uzi", 2), new("M4", 3)] };
        var settings = SyncedAssets.Settings([new("Live", rewards), new("Live", prices)], Sheets);
        Resources.Add(GoogleSheetSettingsSO.ResourcePath, () => settings);
        settings.CreateSpreadSheets();
        Assert.Equal(["", "", ",HeadshotBonus,5"], Rows("Live/Head shots"));

        File.WriteAllText(PathOf("Live/Head shots"), "Title\r\n\r\nnote,HeadshotBonus,8\r\n");
        File.WriteAllText(PathOf("Live/ItemCost"), "Glock,abc\nUzi,20\nSling,7\n");
        test.Expect("Tab ItemCost, Glock");
        settings.SpreadSheets[0].RefreshData();
        Assert.Equal(8, rewards.HeadshotBonus);
        // The bad Glock cell is logged and leaves 0, Uzi takes its new 20, and M4, which has no
        // row, keeps 3. Sling belongs to no item and adds none.
        Assert.Equal([0, 20, 3], prices.Items.Select(item => item.Price));
    }

    [Fact]
    public void A_match_reads_the_very_assets_that_a_refresh_changes()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false });
        var assets = SyncedAssets.In(Values.Folder).Select(synced => synced.Asset).ToList();
        // Assets that the match does not bind come back as null, and OfType drops them.
        var bound = assets.Select(asset => Scenes.Active.Context.Find(asset.GetType())).OfType<object>().ToList();

        Assert.NotEmpty(bound);
        // Compares by reference: the assets are records, so a copy with equal values would pass as
        // the same, although a refresh would never reach it.
        Assert.Empty(bound.Except(assets, ReferenceEqualityComparer.Instance).Select(copy => copy!.GetType().Name));
    }

    [Fact]
    public void The_console_brings_up_a_button_that_refreshes_or_tells_why_not()
    {
        using var game = new TestGame();
        var rewards = new RewardsSO { HeadshotBonus = 5 };
        Resources.Add(GoogleSheetSettingsSO.ResourcePath, () => SyncedAssets.Settings([new("Economy", rewards)], Sheets));
        new ConsoleHand(game).Change(nameof(DebugConsoleSheetOptions.ShowRefreshButton));
        // The first refresh below is meant to fail, so its logged error is announced beforehand.
        game.Expect("found \"many\"");

        Assert.Contains("Tab RewardsSO, HeadshotBonus", ToastAfter("HeadshotBonus,many"));
        Assert.DoesNotContain("HeadshotBonus", ToastAfter("HeadshotBonus,44"));
        Assert.Equal(44, rewards.HeadshotBonus);

        string ToastAfter(string row)
        {
            Edit("Economy/RewardsSO", "HeadshotBonus", row);
            var button = game.Get<GoogleSheetManager>().SceneObject.Need<Button>(In.Children);
            // A click takes two frames: the pointer goes down in one and up in the next.
            foreach (var down in (bool[])[true, false])
            {
                Controls.Point(0, button.ScreenPosition + new Vector2(20, 0), down);
                game.Step();
            }
            return game.Get<UIToastMessage>()._messageLabel.Text;
        }
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);

    bool Run(string command)
    {
        var output = new StringWriter();
        // Each command gets a new tool, so only the files carry anything over from one run to the
        // next.
        var success = new SheetTool(Data, Sheets, output).Run(command);
        _told = output.ToString();
        return success;
    }

    string PathOf(string tab) => Path.Combine(Sheets, tab + ".csv");

    /// <summary>
    /// Cuts off trailing commas, that is, the empty cells at the end of a row, so rows can be
    /// compared without padding.
    /// </summary>
    string[] Rows(string tab) => [.. File.ReadAllLines(PathOf(tab)).Select(row => row.TrimEnd(','))];

    /// <summary>
    /// The comma after the name keeps a row from being taken for another whose name merely begins
    /// the same. The new row is written as given, so a trailing comma in it, meaning an empty cell,
    /// survives.
    /// </summary>
    void Edit(string tab, string name, string row) =>
        File.WriteAllLines(PathOf(tab), Rows(tab).Select(old => old.StartsWith(name + ',') ? row : old));
}
