namespace Zarvel.Desktop;

/// <summary>Tells the player what is wrong with the command line.</summary>
sealed class UsageException(string message) : Exception(message);
