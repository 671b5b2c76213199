namespace Zarvel.Playtest;

/// <summary>A mistake on the command line, which needs one sentence and no stack trace.</summary>
sealed class WrongUsageException(string message) : Exception(message);
