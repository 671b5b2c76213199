using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Turns Ctrl+C, a closed terminal and the system's request into an orderly end: saves are written, and peers are told.</summary>
sealed class QuitSignals : IDisposable
{
    readonly App _app;
    readonly Action _quit;
    readonly PosixSignalRegistration[] _registrations;
    volatile bool _answerIsAwaited;

    public QuitSignals(App app, Action quit)
    {
        (_app, _quit) = (app, quit);
        _registrations = [.. ((PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP])
            .Select(kind => PosixSignalRegistration.Create(kind, Answer))];
    }

    public void Dispose()
    {
        // Windows lets nobody unregister while an answer is awaited.
        if (!_answerIsAwaited)
            Array.ForEach(_registrations, registration => registration.Dispose());
    }

    void Answer(PosixSignalContext signal)
    {
        signal.Cancel = true;

        // Windows ends the program as soon as it has its answer to a closed console; a few seconds late it does so without.
        var lastAnswer = OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT;
        if (lastAnswer)
            _answerIsAwaited = true;
        _app.RunOnMainThread(_quit);
        if (lastAnswer)
            Thread.Sleep(Timeout.Infinite);
    }
}
