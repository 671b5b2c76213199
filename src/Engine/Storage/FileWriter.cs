namespace Zarvel.Engine;

/// <summary>Writes an app's files. What the disk refuses waits in memory and is tried again, a last time when the app ends.</summary>
sealed class FileWriter : IDisposable
{
    const double SecondsBetweenTries = 5;

    readonly Dictionary<string, byte[]> _unwritten = [];
    double _nextTry;
    bool _failing;

    public FileWriter() => App.Current.On(Stage.Destruction, TryAgainWhenDue);

    public event Action? Failing;

    public byte[]? Unwritten(string path) => _unwritten.GetValueOrDefault(path);

    public void Replace(string path, byte[] content)
    {
        try
        {
            WriteBesideAndRename(path, content);
            _unwritten.Remove(path);
            _failing &= _unwritten.Count > 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _unwritten[path] = content;
            if (!_failing)
                Tell(error);
        }
    }

    public void Dispose()
    {
        TryAgain();
        if (_unwritten.Count > 0)
            Log.Error($"The latest progress could not be saved in {Files.Folder}; what was saved before is unharmed.");
    }

    static void WriteBesideAndRename(string path, byte[] content)
    {
        var beside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(beside, path, overwrite: true);
    }

    void Tell(Exception error)
    {
        _failing = true;
        Log.Error($"Nothing can be saved in {Files.Folder} just now ({error.Message}). The game goes on, and saves as soon as it can.");
        Log.Guard(Failing);
    }

    void TryAgainWhenDue()
    {
        if (_unwritten.Count == 0 || Time.RealNow < _nextTry)
            return;

        _nextTry = Time.RealNow + SecondsBetweenTries;
        TryAgain();
    }

    void TryAgain()
    {
        foreach (var (path, content) in _unwritten.ToArray())
            Replace(path, content);
    }
}
