using System.Text.RegularExpressions;

namespace Zarvel.Engine;

/// <summary>How grave a line of the log is.</summary>
public enum LogLevel { Info, Warning, Error, Exception }

/// <summary>One line of the log. It keeps only the name of what it is about, so that the log keeps no scene alive.</summary>
public sealed partial record LogEntry(LogLevel Level, string Text, string? Context, Exception? Error)
{
    public bool IsError => Level >= LogLevel.Error;

    /// <summary>As a terminal or a file should show it: without colour tags.</summary>
    public override string ToString() =>
        $"[{Level}] {ColourTag().Replace(Text, "")}{(Context is null ? "" : $" ({Context})")}{(Error is null ? "" : $"\n{Error}")}";

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourTag();
}

/// <summary>The latest lines that one app has logged.</summary>
public sealed class LogBook(Action<LogEntry>? output, bool keepsInfo)
{
    const int Kept = 2000;

    readonly Queue<LogEntry> _entries = new();

    /// <summary>Whoever listens gets every line, also of the kind that is otherwise left out.</summary>
    public event Action<LogEntry>? Written;

    public IReadOnlyCollection<LogEntry> Entries => _entries;

    public bool KeepsInfo => keepsInfo || Written is not null;

    /// <summary>Errors and exceptions since the start, also those no longer kept.</summary>
    public int ErrorCount { get; private set; }

    public void Write(LogLevel level, string text, object? context, Exception? error = null)
    {
        if (level == LogLevel.Info && !KeepsInfo)
            return;

        var entry = new LogEntry(level, text, context?.ToString(), error);
        if (entry.IsError)
            ErrorCount++;
        if (_entries.Count == Kept)
            _entries.Dequeue();
        _entries.Enqueue(entry);
        output?.Invoke(entry);
        Written?.Invoke(entry);
    }
}
