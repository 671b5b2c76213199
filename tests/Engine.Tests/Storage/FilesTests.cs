namespace Zarvel.Engine.Tests;

public class FilesTests
{
    const string Fifty = "fifty letters, fifty letters, fifty letters, fifty";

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
        Assert.Empty(Directory.GetFiles(Files.Folder, "*.new", SearchOption.AllDirectories));

        Directory.Delete(Files.Whole(obstacle));
        game.Run(6);
        Assert.Equal([2], File.ReadAllBytes(Files.Whole("saves/coins")));
        Assert.Equal([7], File.ReadAllBytes(Files.Whole("saves/fame")));
        Assert.False(File.Exists(Files.Whole("unfinished-saves")));
    }

    [Fact]
    public void A_save_that_came_back_read_only_from_a_backup_takes_new_progress()
    {
        using var game = new TestApp();
        Directory.CreateDirectory(Files.Folder);
        foreach (var file in new[] { "coins", "coins.new" })
        {
            File.WriteAllBytes(Files.Whole(file), [1]);
            new FileInfo(Files.Whole(file)).IsReadOnly = true;
        }

        Files.Replace("coins", [2]);
        game.Step();
        Assert.Equal([2], File.ReadAllBytes(Files.Whole("coins")));
    }

    [Theory]
    [InlineData("coins/below-a-file", true)]
    [InlineData("denied", false)]
    public void What_another_program_may_cause_for_a_moment_is_not_told_at_once(string path, bool told)
    {
        using var game = new TestApp();
        game.Expect("Nothing can be saved");
        Files.Replace("coins", [1]);
        Directory.CreateDirectory(Files.Whole("denied.new"));
        game.Step();

        Files.Replace(path, [2]);
        game.Step();
        Assert.Equal(told, game.Errors.Any());
    }

    [Fact]
    public void What_another_program_holds_is_read_once_it_is_free_and_named_if_that_takes_long()
    {
        using var game = new TestApp();
        var save = Files.Whole("saves/1.00/default/coins.sav");
        Files.Replace(save, [2]);
        game.Step();

        using (var held = Hold())
        {
            using var release = new Timer(_ => held.Dispose(), null, dueTime: 100, period: Timeout.Infinite);
            Assert.Equal([2], Files.Read(save));
        }

        using (Hold())
            Assert.Equal(save, Files.HeldSaveIn(Files.Folder));
        Assert.Null(Files.HeldSaveIn(Files.Folder));
        Assert.Null(Files.HeldSaveIn(Files.Whole("cannot-be-listed")));

        FileStream Hold() => new(save, FileMode.Open, FileAccess.Read, FileShare.None);
    }

    /// <summary>Before a window the game goes on while the disk works. From frame 60 on that refuses a file, or the batch as well.</summary>
    [Theory]
    [InlineData("coins.new")]
    [InlineData("coins.new", "unfinished-saves.new")]
    public void With_a_window_the_newest_is_read_at_once_and_a_next_start_finds_one_frame_whole(params string[] obstacles)
    {
        using var keeper = new TestApp();
        var folder = Path.Combine(keeper.App.Setup.Folder, "data");
        using (var game = new TestApp(folder: folder, change: setup => setup with { HasWindow = true }))
        {
            for (byte i = 1; i < 100; i++)
            {
                Files.Replace("coins", [i]);
                if (i % 3 == 0)
                    Files.Replace("fame", [i]);
                game.Step();
                Assert.Equal([i], Files.Read("coins"));

                // Once while it still works, once while it rests.
                if (i < 59 || i % 5 is 1 or 2 or 3)
                    continue;

                Files.Flush();
                var found = obstacles.Length == 1 ? i : 59;
                Assert.Equal((found, found - found % 3), FoundByANextStart(game, folder));
                Array.ForEach(obstacles, obstacle => Directory.CreateDirectory(Files.Whole(obstacle)));
            }

            Array.ForEach(obstacles, obstacle => Directory.Delete(Files.Whole(obstacle)));
        }

        Assert.Equal([99], File.ReadAllBytes(Path.Combine(folder, "coins")));
        Assert.Equal([99], File.ReadAllBytes(Path.Combine(folder, "fame")));
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_what_the_next_start_will_not_find_either_is_told_as_lost(bool withAnother)
    {
        using var keeper = new TestApp();
        var folder = Path.Combine(keeper.App.Setup.Folder, "data");
        using (var game = new TestApp(folder: folder))
        {
            game.Expect("Nothing can be saved");
            Directory.CreateDirectory(Files.Whole("coins"));
            Files.Replace("coins", [2]);
            if (withAnother)
                Files.Replace("fame", [7]);
            game.Run(6);
            Assert.Single(game.Errors);
        }

        Directory.Delete(Path.Combine(folder, "coins"));
        using var next = new TestApp(folder: folder);
        Assert.Equal([2], Files.Read("coins"));
    }

    [Fact]
    public void What_a_link_in_the_way_leads_to_stays_as_it_is()
    {
        using var game = new TestApp();
        var others = Files.Whole("others");
        Directory.CreateDirectory(Files.Folder);
        File.WriteAllBytes(others, [1]);
        Link(Files.Whole("coins.new"), others);

        Files.Replace("coins", [2]);
        game.Step();

        Assert.Equal([1], File.ReadAllBytes(others));
        Assert.Equal([2], File.ReadAllBytes(Files.Whole("coins")));
    }

    [Theory]
    [InlineData("saves/fame", new[] { "saves/coins", "saves/fame" })]
    [InlineData("../fame")]
    [InlineData("saves/../../fame")]
    [InlineData(".")]
    [InlineData("fa\0me")]
    [InlineData("saves/./coins")]
    [InlineData("unfinished-saves/fame")]
    [InlineData("link/fame")]
    [InlineData(Fifty + Fifty + Fifty + Fifty + Fifty + Fifty)]
    public void A_start_finishes_what_the_last_run_was_writing_if_all_of_it_are_files_of_its_folder(string second, string[]? finished = null)
    {
        using var keeper = new TestApp();
        var folder = Path.Combine(keeper.App.Setup.Folder, "data");
        var left = Path.Combine(Directory.CreateDirectory(folder).FullName, "unfinished-saves");
        if (second.StartsWith("link"))
            Link(Path.Combine(folder, "link"), Directory.CreateDirectory(folder + "-of-others").FullName);
        File.WriteAllBytes(left, Records.Write(new Dictionary<string, byte[]> { ["saves/coins"] = [7], [second] = [7] }));

        using var game = new TestApp(folder: folder);
        game.Expect("unfinished-saves is unreadable");
        Assert.Equal(finished is not null, Files.Exists("saves/coins"));
        game.Step();

        var found = Directory.GetFiles(keeper.App.Setup.Folder, "*", SearchOption.AllDirectories);
        Assert.Equal(
            finished ?? ["unfinished-saves.damaged"],
            found.Select(file => Path.GetRelativePath(folder, file).Replace(Path.DirectorySeparatorChar, '/')).Order());
    }

    static (int Coins, int Fame) FoundByANextStart(TestApp game, string folder)
    {
        using var usage = game.App.Use();
        var copy = folder + Guid.NewGuid();
        TestApp.CopyFolder(folder, copy);
        using var next = new TestApp(folder: copy);
        return (Files.Read("coins")[0], Files.Read("fame")[0]);
    }

    /// <summary>On Windows only an administrator or a developer may make one.</summary>
    static void Link(string path, string to)
    {
        try
        {
            _ = Directory.Exists(to) ? Directory.CreateSymbolicLink(path, to) : File.CreateSymbolicLink(path, to);
        }
        catch (IOException) when (OperatingSystem.IsWindows())
        {
            Assert.Skip("This user may make no links.");
        }
    }
}
