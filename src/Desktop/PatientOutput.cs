using System.Text;
using System.Threading.Channels;

namespace Zarvel.Desktop;

/// <summary>Prints on a thread of its own what the program says on standard error.</summary>
/// <remarks>
/// A terminal takes nothing while it is held, as by Ctrl+S, or on Windows by a click into it. A match must not stand still for so long.
/// </remarks>
sealed class PatientOutput : TextWriter
{
    static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(1);

    readonly TextWriter _output = Console.Error;
    readonly Channel<string> _texts = Channel.CreateUnbounded<string>();
    readonly Thread _printer;

    PatientOutput()
    {
        _printer = new(PrintAll) { IsBackground = true };
        _printer.Start();
    }

    public override Encoding Encoding => _output.Encoding;

    public static void Begin()
    {
        var output = new PatientOutput();
        Console.SetError(output);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => output.Finish();
    }

    public override void Write(char letter) => _texts.Writer.TryWrite($"{letter}");

    public override void WriteLine(string? line) => _texts.Writer.TryWrite(line + NewLine);

    void PrintAll()
    {
        foreach (var text in _texts.Reader.ReadAllAsync().ToBlockingEnumerable())
        {
            try
            {
                _output.Write(text);
            }
            catch (Exception)
            {
                // Some desktops keep what a program says in a file, and its disk may be full; some launchers close standard error.
                // The game outlives both, and there is nowhere left to say so.
            }
        }
    }

    void Finish()
    {
        _texts.Writer.TryComplete();
        _printer.Join(LongestGoodbye);
    }
}
