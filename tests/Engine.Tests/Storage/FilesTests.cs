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
}
