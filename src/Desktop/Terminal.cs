using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Prints the log. A mistake in the Data folder ends the program with its one line, wherever it comes to light.</summary>
sealed partial class Terminal(bool everything)
{
    public bool ToldOfWrongData { get; private set; }

    public void Print(LogEntry entry)
    {
        // All that follows is only its consequence.
        if (ToldOfWrongData)
            return;

        if (entry.Error?.GetBaseException() is DataException mistake)
        {
            ToldOfWrongData = true;
            Console.Error.WriteLine(mistake.Message);
            App.Current.Quit();
        }
        else if (everything || entry.IsError)
        {
            Console.Error.WriteLine(entry);
        }
    }

    /// <summary>A double click on Windows opens a console for this program alone, and closes it with the program: too soon to read why.</summary>
    public static unsafe void WaitForReader()
    {
        uint process;
        if (!OperatingSystem.IsWindows() || GetConsoleProcessList(&process, 1) != 1)
            return;

        // Nobody sits before a service.
        if (Console.IsInputRedirected || !Environment.UserInteractive)
            return;

        Console.Error.WriteLine("Press Enter to close this window.");
        Console.ReadLine();
    }

    /// <summary>How many programs use this one's console.</summary>
    [LibraryImport("kernel32")]
    private static unsafe partial uint GetConsoleProcessList(uint* processes, uint capacity);
}
