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

        Assert.Equal(writable, Files.CanWriteIn(Files.Whole(folder)));
        Assert.Single(Directory.GetFiles(Files.Folder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void What_the_disk_refuses_is_told_once_read_from_memory_and_written_as_soon_as_it_can_be()
    {
        using var game = new TestApp();
        game.Expect("Nothing can be saved");
        Files.Replace("saves", []);

        Files.Replace("saves/coins", [1]);
        Files.Replace("saves/coins", [2]);
        game.Run(12);
        Assert.Equal([2], Files.Read("saves/coins"));
        Assert.Single(game.Errors);

        File.Delete(Files.Whole("saves"));
        game.Run(6);
        Assert.Equal([2], File.ReadAllBytes(Files.Whole("saves/coins")));
    }
}
