namespace Zarvel.Desktop;

/// <summary>Records are read once and written whole, so two programs on one folder would wipe out what the other has earned.</summary>
static class DataFolder
{
    /// <summary>The folder is this program's until the result is disposed or the program dies; none if another has it.</summary>
    public static IDisposable? TryLock(string folder)
    {
        var file = Path.Combine(folder, "in-use");
        try
        {
            Files.ClearReadOnlyMark(file);
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
        catch (UnauthorizedAccessException)
        {
            throw new UsageException(
                $"{file} may only be read, as after a copy from a read-only disk or by another user. "
                + "Allow writing to everything in that folder, or pick another with --data.");
        }
    }
}
