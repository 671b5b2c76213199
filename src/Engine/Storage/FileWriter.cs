namespace Zarvel.Engine;

/// <summary>
/// Writes an app's files as each frame ends: if the program dies meanwhile, the next start finds all of a frame's files new, or all old.
/// What the disk refuses waits in memory and is tried again, a last time when the app ends.
/// </summary>
sealed class FileWriter : IDisposable
{
    const double SecondsBetweenTries = 5;

    /// <summary>For so long nobody is told: a virus scanner or a backup that reads a file keeps it from being replaced on Windows.</summary>
    const double SecondsOfPatience = 4;

    readonly Dictionary<string, byte[]> _unwritten = FileBatch.Load();
    bool _hasNew;
    bool _batchIsThere;

    /// <summary>Nothing newer waits than what the batch holds, so the next start would lose nothing.</summary>
    bool _batchIsLatest;

    double _nextTry;
    double? _refusedSince;
    bool _failing;

    public FileWriter()
    {
        _hasNew = _batchIsThere = _batchIsLatest = _unwritten.Count > 0;
        App.Current.On(Stage.Destruction, WriteWhenDue);
    }

    public event Action? Writing;
    public event Action? Failing;

    public byte[]? Unwritten(string path) => _unwritten.GetValueOrDefault(path);

    public void Replace(string path, byte[] content)
    {
        _unwritten[path] = content;
        (_hasNew, _batchIsLatest) = (true, false);
    }

    public void Write()
    {
        if (_unwritten.Count == 0)
            return;

        Log.Guard(Writing);
        _hasNew = false;
        _nextTry = Time.RealNow + SecondsBetweenTries;

        // An older batch that is still there would undo a file that is written without it.
        if (!_batchIsLatest && (_unwritten.Count > 1 || _batchIsThere))
        {
            if (!Try(() => WriteBesideAndRename(FileBatch.Place, FileBatch.Pack(_unwritten))))
                return;
            _batchIsThere = _batchIsLatest = true;
        }

        foreach (var (path, content) in _unwritten.ToArray())
        {
            if (Try(() => WriteBesideAndRename(path, content)))
                _unwritten.Remove(path);
        }

        if (_unwritten.Count > 0)
            return;
        (_refusedSince, _failing) = (null, false);
        if (_batchIsThere)
            DeleteBatch();
    }

    public void Dispose()
    {
        Write();
        if (_unwritten.Count == 0)
            return;

        // A single file has no batch. If another program holds it just now, the next start can still replace it.
        if (_batchIsLatest || Try(() => WriteBesideAndRename(FileBatch.Place, FileBatch.Pack(_unwritten))))
            Log.Warning($"The latest progress waits in {FileBatch.Place}, and the next start puts it in its place.");
        else
            Log.Error($"The latest progress could not be saved in {Files.Folder}; what was saved before is unharmed.");
    }

    void WriteWhenDue()
    {
        if (_hasNew || Time.RealNow >= _nextTry)
            Write();
    }

    bool Try(Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _refusedSince ??= Time.RealNow;
            if (!_failing && (!Files.MayBeHeld(error) || Time.RealNow - _refusedSince >= SecondsOfPatience))
                Tell(error);
            return false;
        }
    }

    void DeleteBatch()
    {
        try
        {
            File.Delete(FileBatch.Place);
            _batchIsThere = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{FileBatch.Place} stays until the next save: {error.Message}");
        }
    }

    static void WriteBesideAndRename(string path, byte[] content)
    {
        var beside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        // It may be a link, and what that leads to is not the game's.
        File.Delete(beside);
        try
        {
            using (var stream = new FileStream(beside, FileMode.CreateNew, FileAccess.Write))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            File.Move(beside, path, overwrite: true);
        }
        catch
        {
            // Half a file would keep the last room of a full disk.
            File.Delete(beside);
            throw;
        }

        Log.Info($"Saved {path}");
    }

    void Tell(Exception error)
    {
        _failing = true;
        Log.Error($"Nothing can be saved in {Files.Folder} just now ({error.Message}). The game goes on, and saves as soon as it can.");
        Log.Guard(Failing);
    }
}
