namespace Zarvel.Content;

/// <summary>A mistake in a file of the Data folder, told so that a designer finds and mends it.</summary>
public sealed class DataException(string file, string place, string problem) : Exception($"Data/{file}, {place}: {problem}");
