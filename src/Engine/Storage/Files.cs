using System.Diagnostics;

namespace Zarvel.Engine;

/// <summary>The files in the running app's data folder. Paths count from there, unless they are whole.</summary>
public static class Files
{
    const int TrialBytes = 64 * 1024;
    const int MillisecondsBetweenTries = 20;

    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    /// <summary>Saves lie in a folder for their version and slot, and whoever picks a large one for them does not wait for all of it.</summary>
    static readonly EnumerationOptions SaveFolders = new() { RecurseSubdirectories = true, MaxRecursionDepth = 3, AttributesToSkip = 0 };

    /// <summary>How Windows (wholly or in part), Linux and macOS call a file that another program has opened for itself alone.</summary>
    static readonly int[] HeldByAnother = [unchecked((int)0x80070020), unchecked((int)0x80070021), 11, 35];

    public static string Folder => App.Current.Setup.Folder;

    /// <summary>The folder has stopped taking files, as a full disk does. Told once, until all has been written again.</summary>
    public static event Action Failing
    {
        add => Writer.Failing += value;
        remove => Writer.Failing -= value;
    }

    /// <summary>Raised before files are written, for what belongs with them.</summary>
    internal static event Action Writing
    {
        add => Writer.Writing += value;
        remove => Writer.Writing -= value;
    }

    static FileWriter Writer => App.Current.One<FileWriter>();

    /// <summary>Also when something else than a file has taken the name. A dedicated server finds none.</summary>
    public static bool Exists(string path) =>
        !Device.IsDedicatedServer && (Writer.Unwritten(Whole(path)) is not null || Path.Exists(Whole(path)));

    public static byte[] Read(string path) => Writer.Unwritten(Whole(path)) ?? ReadFromDisk(Whole(path));

    /// <summary>
    /// The new content is read from now on, and written as the frame ends: a crash at any moment leaves all that the frame replaced, or
    /// none of it. What the disk refuses is written when it can be.
    /// </summary>
    public static void Replace(string path, byte[] content)
    {
        if (Device.IsDedicatedServer)
            throw new InvalidOperationException($"A dedicated server keeps no files: bind what saves {path} on clients only.");
        Writer.Replace(Whole(path), content);
    }

    /// <summary>Writes at once what waits for the frame's end or for the disk, for those who look into the folder itself.</summary>
    public static void Flush() => Writer.Write();

    /// <summary>Whether an error says that a saved file is damaged or out of reach, rather than that the program is wrong.</summary>
    public static bool IsUnreadable(Exception error) =>
        error is IOException or InvalidDataException or InvalidCastException or UnauthorizedAccessException;

    /// <summary>Moves a file that cannot be read out of the way of the next save, and tells the player where it went.</summary>
    public static void KeepAside(string path, Exception reason)
    {
        // What was read from memory must lie on the disk first, to be moved. Anything else may be half of a payment, and waits.
        if (Writer.Unwritten(Whole(path)) is not null)
            Flush();
        MoveAside(path, reason);
    }

    /// <summary>Waits for other programs, such as a virus scanner or a backup: what they hold for a moment is not damaged.</summary>
    internal static byte[] ReadFromDisk(string whole)
    {
        for (var start = Stopwatch.StartNew(); ;)
        {
            try
            {
                return File.ReadAllBytes(whole);
            }
            catch (IOException error) when (IsHeld(error) && start.Elapsed < LongestWait)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <summary>Whether a write may have failed since another program has the file open. To replace it is then a denied access on Windows.</summary>
    internal static bool MayBeHeld(Exception error) => error is UnauthorizedAccessException || IsHeld(error);

    internal static void MoveAside(string path, Exception reason)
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

            // A full disk still takes an empty file.
            using var stream = File.Create(trial, bufferSize: 0, FileOptions.DeleteOnClose);
            stream.Write(new byte[TrialBytes]);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// Windows opens no file for writing, nor replaces or deletes it, that is marked read-only, as one copied back from a backup can be.
    /// Needs no running app.
    /// </summary>
    public static void ClearReadOnlyMark(string whole)
    {
        if (OperatingSystem.IsWindows() && new FileInfo(whole) is { Exists: true, IsReadOnly: true } marked)
            marked.IsReadOnly = false;
    }

    /// <summary>A save that another program keeps for itself for longer than a moment: unread, it would begin anew. Needs no running app.</summary>
    public static string? HeldSaveIn(string folder)
    {
        try
        {
            return Directory.EnumerateFiles(folder, "*.sav", SaveFolders)
                .Concat([Path.Combine(folder, FileBatch.Name), Path.Combine(folder, Device.IdFile)])
                .FirstOrDefault(StaysHeld);
        }
        catch (IOException)
        {
            // Whoever picks a folder that holds more than saves may have a lost network drive in it, which nobody can list.
            return null;
        }
    }

    public static string Whole(string path) => Path.GetFullPath(Path.Combine(Folder, path));

    static bool StaysHeld(string whole)
    {
        try
        {
            ReadFromDisk(whole);
            return false;
        }
        catch (Exception error) when (IsUnreadable(error))
        {
            return IsHeld(error);
        }
    }

    static bool IsHeld(Exception error) => HeldByAnother.Contains(error.HResult);
}
