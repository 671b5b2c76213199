namespace Zarvel.Engine.Tests;

public class FilesTests
{
    [Theory]
    [InlineData("new/folder", true)]
    [InlineData("file", false)]
    [InlineData("file/below", false)]
    public void Trying_a_folder_tells_whether_it_takes_saves_and_leaves_no_file(string folder, bool writable)
    {
        using var game = new TestApp();
        Files.Replace("file", []);
        game.Step();

        Assert.Equal(writable, Files.CanWriteIn(Files.Whole(folder)));
        Assert.Single(Directory.GetFiles(Files.Folder, "*", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData("saves/coins")]
    [InlineData("unfinished-saves")]
    public void What_the_disk_refuses_is_told_once_read_from_memory_and_written_as_soon_as_it_can_be(string obstacle)
    {
        using var game = new TestApp();
        game.Expect("Nothing can be saved");
        Files.Replace("saves/fame", [7]);
        Directory.CreateDirectory(Files.Whole(obstacle));

        Files.Replace("saves/coins", [1]);
        game.Step();
        Files.Replace("saves/coins", [2]);
        game.Run(12);
        Assert.Equal([2], Files.Read("saves/coins"));
        Assert.Single(game.Errors);

        Directory.Delete(Files.Whole(obstacle));
        game.Run(6);
        Assert.Equal([2], File.ReadAllBytes(Files.Whole("saves/coins")));
        Assert.Equal([7], File.ReadAllBytes(Files.Whole("saves/fame")));
        Assert.False(File.Exists(Files.Whole("unfinished-saves")));
    }

    [Theory]
    [InlineData("saves/coins", true)]
    [InlineData("../coins", false)]
    [InlineData("saves/../../coins", false)]
    public void A_start_finishes_what_the_last_run_was_writing_within_its_own_folder(string file, bool finished)
    {
        using var keeper = new TestApp();
        var folder = Path.Combine(keeper.App.Setup.Folder, "data");
        var left = Path.Combine(Directory.CreateDirectory(folder).FullName, "unfinished-saves");
        File.WriteAllBytes(left, Records.Write(new Dictionary<string, byte[]> { [file] = [7] }));

        using var game = new TestApp(folder: folder);
        game.Expect("lies elsewhere");
        Assert.Equal(finished, Files.Exists(file));
        game.Step();

        Assert.Equal(finished, File.Exists(Files.Whole(file)));
        Assert.Equal((false, !finished), (File.Exists(left), File.Exists(left + ".damaged")));
    }
}
