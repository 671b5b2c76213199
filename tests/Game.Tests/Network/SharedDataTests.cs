namespace Zarvel.Game.Tests;

public sealed class SharedDataTests : IDisposable
{
    readonly string _folder = TestApp.NewFolder();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("arenas/Kitefall.json", "1", "2", false)]
    [InlineData("arenas/kinds.txt", "Wall", "Cover", false)]
    [InlineData("perks.json", "1", "2", false)]
    [InlineData("hero-parts.txt", "size 24", "size 25", false)]
    [InlineData("weapons.json", "\n", "\r\n", true)]
    [InlineData("keys.json", "\"R\"", "\"T\"", true)]
    public void Builds_play_together_only_if_walls_and_damage_are_the_same(string file, string old, string now, bool together)
    {
        foreach (var path in Directory.GetFiles(DataFiles.Folder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(_folder, Path.GetRelativePath(DataFiles.Folder, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }

        var text = DataFiles.Text(file);
        Assert.Contains(old, text);
        File.WriteAllText(Path.Combine(_folder, file), text.Replace(old, now));

        Assert.Equal(together, SharedData.HashOf(_folder) == SharedData.Hash);
    }
}
