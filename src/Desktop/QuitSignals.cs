using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Turns Ctrl+C, a closed terminal and the system's request into an orderly end: saves are written, and peers are told.</summary>
sealed class QuitSignals(App app, Action quit) : IDisposable
{
    readonly PosixSignalRegistration[] _registrations =
    [
        .. ((PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP]).Select(kind =>
            PosixSignalRegistration.Create(kind, signal =>
            {
                signal.Cancel = true;
                app.RunOnMainThread(quit);
            })),
    ];

    public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());
}
