namespace Zarvel.Engine;

/// <summary>The files in the running app's data folder. Paths count from there, unless they are whole.</summary>
public static class Files
{
    public static string Folder => App.Current.Setup.Folder;

    public static bool Exists(string path) => File.Exists(Whole(path));

    public static byte[] Read(string path) => File.ReadAllBytes(Whole(path));

    /// <summary>Writes beside the file and renames, so that a crash at any moment leaves the old or the new content, whole.</summary>
    public static void Replace(string path, ReadOnlySpan<byte> content)
    {
        var whole = Whole(path);
        var beside = whole + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(whole)!);
        using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(beside, whole, overwrite: true);
    }

    /// <summary>Whether an error says that a saved file is damaged or out of reach, rather than that the program is wrong.</summary>
    public static bool IsUnreadable(Exception error) =>
        error is IOException or InvalidDataException or InvalidCastException or UnauthorizedAccessException;

    /// <summary>Moves a file that cannot be read out of the way of the next save, and tells the player where it went.</summary>
    public static void KeepAside(string path, Exception reason)
    {
        var whole = Whole(path);
        var aside = whole + ".damaged";
        for (var number = 2; Path.Exists(aside); number++)
            aside = $"{whole}.damaged{number}";

        try
        {
            Directory.Move(whole, aside);
            Log.Error($"The file {whole} is unreadable ({reason.Message}) and starts anew. The damaged one is kept as {aside}.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The file {whole} is unreadable ({reason.Message}) and cannot be moved aside: {error.Message}");
        }
    }

    /// <summary>Makes the folder if need be and tries a file in it. Needs no running app.</summary>
    public static bool CanWriteIn(string folder)
    {
        try
        {
            var trial = Path.GetFullPath(Path.Combine(folder, Path.GetRandomFileName()));
            Directory.CreateDirectory(Path.GetDirectoryName(trial)!);
            File.Create(trial, bufferSize: 0, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public static string Whole(string path) => Path.Combine(Folder, path);
}
