namespace Zarvel.Desktop;

/// <summary>Prints the log. A mistake in the Data folder ends the program with its one line, wherever it comes to light.</summary>
sealed class Terminal(bool everything)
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
}
