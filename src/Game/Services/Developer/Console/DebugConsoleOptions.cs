/*
 * Queues the pages that register before the console has been fetched, and afterwards passes each
 * call straight on to it. Pages call Add and Remove from their own Initialize and Dispose, so
 * either side may start first.
 */
namespace Zarvel.Game.Services;

/// <summary>Starts the console and hands it the pages, also those that came before it.</summary>
public sealed class DebugConsoleOptions(Context context) : IInitialize
{
    readonly List<DebugConsolePage> _addAfterInit = new(3);
    bool _initialized;
    DebugConsole? _console;

    public void Initialize()
    {
        if (_initialized)
            return;

        // If this throws, the console stays null and later calls quietly do nothing.
        Log.Guard(() => _console = context.Get<DebugConsole>(), this);
        // Must be set before the loop, or Add would append to the list being walked.
        _initialized = true;
        _addAfterInit.ForEach(Add);
        _addAfterInit.Clear();
    }

    public void Add(DebugConsolePage options)
    {
        if (_initialized)
            _console?.Add(options);
        else
            _addAfterInit.Add(options);
    }

    public void Remove(DebugConsolePage options)
    {
        if (_initialized)
            _console?.Remove(options);
        else
            _addAfterInit.Remove(options);
    }

    public void HideConsole() => _console?.Hide();
}
