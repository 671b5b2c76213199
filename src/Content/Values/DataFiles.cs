using System.Text.Json;

namespace Zarvel.Content;

/// <summary>The files of the Data folder beside the program, by their paths within it.</summary>
public static class DataFiles
{
    static readonly JsonDocumentOptions Lenient = new()
    {
        CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, AllowDuplicateProperties = false,
    };

    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "Data");

    public static string Text(string file) => File.ReadAllText(Path.Combine(Folder, file));

    public static string[] Lines(string file) => File.ReadAllLines(Path.Combine(Folder, file));

    public static JsonElement Json(string file) => Parse(Text(file), file);

    internal static JsonElement Parse(string text, string file)
    {
        try
        {
            return JsonDocument.Parse(text, Lenient).RootElement;
        }
        catch (JsonException error)
        {
            throw error.LineNumber is { } line
                ? new DataException(file, $"line {line + 1}", $"this is no JSON. {error.Message}")
                : new DataException(file, "a key that is given twice", error.Message);
        }
    }
}
