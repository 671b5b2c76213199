namespace Zarvel.Desktop;

/// <summary>Records are read once and written whole, so two programs on one folder would wipe out what the other has earned.</summary>
static class DataFolder
{
    /// <summary>The folder is this program's until the result is disposed or the program dies; none if another has it.</summary>
    public static IDisposable? TryLock(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
