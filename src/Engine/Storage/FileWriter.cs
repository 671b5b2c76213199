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
    FileDelivery? _delivery;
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

    /// <summary>Everything is on the disk, or refused by it, when this returns.</summary>
    public void Write()
    {
        Finish();
        Begin();
        Finish();
    }

    public void Dispose()
    {
        Write();
        if (_unwritten.Count == 0)
            return;

        // A single file has no batch. If another program holds it just now, the next start can still replace it.
        if (!_batchIsLatest)
            Deliver([], FileBatch.Pack(_unwritten));
        Finish();
        if (_batchIsLatest)
            Log.Warning($"The latest progress waits in {FileBatch.Place}, and the next start puts it in its place.");
        else
            Log.Error($"The latest progress could not be saved in {Files.Folder}; what was saved before is unharmed.");
    }

    void WriteWhenDue()
    {
        if (_delivery is { IsDone: false })
            return;

        Finish();
        if (_hasNew || Time.RealNow >= _nextTry)
            Begin();

        // A disk can take a tenth of a second, which a player would see. Where nobody looks, the files are there when the frame is over.
        if (!App.Current.Setup.HasWindow)
            Finish();
    }

    void Begin()
    {
        if (_unwritten.Count == 0)
            return;

        Log.Guard(Writing);
        _hasNew = false;
        _nextTry = Time.RealNow + SecondsBetweenTries;

        // An older batch that is still there would undo a file that is written without it.
        var needsBatch = !_batchIsLatest && (_unwritten.Count > 1 || _batchIsThere);
        Deliver([.. _unwritten], needsBatch ? FileBatch.Pack(_unwritten) : null);
    }

    void Deliver(KeyValuePair<string, byte[]>[] files, byte[]? batch)
    {
        _batchIsLatest |= batch is not null;
        _delivery = new(files, FileBatch.Place, batch, _batchIsThere);
    }

    void Finish()
    {
        if (_delivery is not { } delivery)
            return;

        _delivery = null;
        delivery.Wait();
        foreach (var (path, content) in delivery.Written)
        {
            Log.Info($"Saved {path}");

            // Something newer may have come meanwhile.
            if (_unwritten[path] == content)
                _unwritten.Remove(path);
        }

        _batchIsThere = delivery.BatchIsThere;
        _batchIsLatest &= !delivery.BatchWasRefused;
        foreach (var error in delivery.Refusals)
            Hear(error);
        if (delivery.Refusals.Count == 0)
            (_refusedSince, _failing) = (null, false);
    }

    void Hear(Exception refusal)
    {
        _refusedSince ??= Time.RealNow;
        if (!_failing && (!Files.MayBeHeld(refusal) || Time.RealNow - _refusedSince >= SecondsOfPatience))
            Tell(refusal);
    }

    void Tell(Exception error)
    {
        _failing = true;
        Log.Error($"Nothing can be saved in {Files.Folder} just now ({error.Message}). The game goes on, and saves as soon as it can.");
        Log.Guard(Failing);
    }
}
