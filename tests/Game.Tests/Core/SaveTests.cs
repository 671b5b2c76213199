/*
 * Tests that saves, preferences and settings outlive the app that wrote them. Start opens a new
 * TestApp on the same temporary folder, so calling it twice in a test stands for closing the game
 * and starting it again. The first app has to be disposed before the second starts, and the folder
 * goes only when the test is over.
 */
using WeaponType = Zarvel.Game.Combat.WeaponSettingsSO.WeaponType;

namespace Zarvel.Game.Tests;

public sealed class SaveTests : IDisposable
{
    readonly string _folder = TestApp.NewFolder();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("1.00", true)]
    [InlineData("2.00", false)]
    public void Another_version_starts_without_saves_and_preferences(string version, bool kept)
    {
        using (Start())
        {
            SavesManager.Save("text", "Key");
            Preferences.Set("Id", 7);
        }

        using var again = Start(version);
        Assert.Equal((kept, kept), (SavesManager.FileExists("Key"), Preferences.Has("Id")));
        // The record of 1.00 stays on disk in its own folder even when 2.00 cannot see it.
        Assert.True(File.Exists(Path.Combine(_folder, "saves", "1.00", "default", "Key.sav")));
    }

    [Fact]
    public void A_failed_save_keeps_the_old_record()
    {
        using var test = Start();
        test.Expect("Save failed");
        SavesManager.Save(new List<object> { 1 }, "Key");
        // The Uri cannot be saved, so this write fails and the list holding 1 must survive it.
        SavesManager.Save(new List<object> { 2, new Uri("about:blank") }, "Key");

        Assert.Equal([1], SavesManager.Load<List<object>>("Key"));
        Assert.Contains("Save failed. Error: ", Assert.Single(test.Errors));
    }

    [Fact]
    public void Settings_fall_back_to_their_rows_and_tell_only_of_changes()
    {
        using (Start())
        {
            var changes = new EventLog<SettingChangedEvent>();
            // The row's default is halfway: 20 + (10 - 20) * 0.5 = 15.
            Assert.Equal(15, SettingsManager.LerpFloat(WeaponType.VK_47, WeaponSetting.AimSensitivityX, 20, 10));

            SettingsManager.SetValue("VK_47_AimSensitivityX", 1.5f, saveToFile: false);
            // The sensitivity is the same as before and raises no second event, but it is stored
            // now.
            SettingsManager.SetValues(new Dictionary<string, object> { ["VK_47_AimSensitivityX"] = 1.5f, ["MusicEnabled"] = false });
            Assert.Equal(["VK_47_AimSensitivityX", "MusicEnabled"], changes.Select(change => change.Setting));
        }

        using var again = Start();
        // The stored 1.5 is clamped to 1 and gives 10; unclamped it would give 5.
        Assert.Equal(10, SettingsManager.LerpFloat(WeaponType.VK_47, WeaponSetting.AimSensitivityX, 20, 10));
        Assert.False(SettingsManager.GetBool(Setting.MusicEnabled));
        Assert.Empty(again.Errors);
    }

    TestApp Start(string version = "1.00")
    {
        var test = new TestApp(folder: _folder);
        GameSetup.RegisterResources();
        // The settings must be in place before Open, so that the saves opened follow the given
        // version.
        Resources.Add("SaveSystemSettings", () => new SaveSystemSettings { SaveDataVersion = version });
        SavesManager.Open();
        return test;
    }
}
