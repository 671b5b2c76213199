namespace Zarvel.Engine;

/// <summary>Some files on their way to the disk, which has a thread of its own for them. What came of it can be asked once it is done.</summary>
sealed class FileDelivery
{
    readonly List<KeyValuePair<string, byte[]>> _written = [];
    readonly List<Exception> _refusals = [];
    readonly Task _task;

    /// <param name="batch">All that waits for the disk, if the files must not lie there one without the other.</param>
    /// <param name="batchIsThere">Whether a batch lies there already.</param>
    public FileDelivery(KeyValuePair<string, byte[]>[] files, string batchPlace, byte[]? batch, bool batchIsThere)
    {
        BatchIsThere = batchIsThere;
        _task = Task.Run(() => Deliver(files, batchPlace, batch));
    }

    public bool IsDone => _task.IsCompleted;

    public IReadOnlyList<KeyValuePair<string, byte[]>> Written => _written;

    public IReadOnlyList<Exception> Refusals => _refusals;

    public bool BatchIsThere { get; private set; }

    public bool BatchWasRefused { get; private set; }

    public void Wait() => _task.GetAwaiter().GetResult();

    void Deliver(KeyValuePair<string, byte[]>[] files, string batchPlace, byte[]? batch)
    {
        if (batch is not null)
        {
            BatchWasRefused = !Try(() => WriteBesideAndRename(batchPlace, batch));
            if (BatchWasRefused)
                return;
            BatchIsThere = true;
        }

        foreach (var file in files)
        {
            if (Try(() => WriteBesideAndRename(file.Key, file.Value)))
                _written.Add(file);
        }

        // A batch that came alone is for the next start.
        if (BatchIsThere && _written.Count > 0 && _refusals.Count == 0)
            DeleteBatch(batchPlace);
    }

    /// <summary>If another program has it open, it stays until the next save.</summary>
    void DeleteBatch(string place)
    {
        try
        {
            File.Delete(place);
            BatchIsThere = false;
        }
        catch (Exception)
        {
        }
    }

    /// <summary>Not every error of a disk is an <see cref="IOException"/>, and none may hide from the writer what lies there now.</summary>
    bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            _refusals.Add(error);
            return false;
        }
    }

    static void WriteBesideAndRename(string path, byte[] content)
    {
        var beside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        // It may be a link, and what that leads to is not the game's.
        Files.ClearReadOnlyMark(beside);
        File.Delete(beside);
        try
        {
            using (var stream = new FileStream(beside, FileMode.CreateNew, FileAccess.Write))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }

            Files.ClearReadOnlyMark(path);
            File.Move(beside, path, overwrite: true);
        }
        catch
        {
            // Half a file would keep the last room of a full disk.
            File.Delete(beside);
            throw;
        }
    }
}
