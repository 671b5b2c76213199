using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zarvel.Content;

/// <summary>Reads the files of arenas and rooms, by their paths below the data folder.</summary>
static class PlaceFiles
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Data");

    static readonly JsonSerializerOptions Options = new()
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter(), new From<float[], Vector2>(v => new(v)), new From<float[], Vector3>(v => new(v)), new From<string, Colour>(v => Colour.Parse(v)) },
    };

    /// <summary>The places in a folder.</summary>
    public static IEnumerable<string> In(string folder) =>
        Directory.GetFiles(Path.Combine(Folder, folder), "*.json").Select(Path.GetFileName).Except(["colours.json"]).Order().Select(name => $"{folder}/{name}");

    public static string Text(string file) => File.ReadAllText(Path.Combine(Folder, file));

    public static T Read<T>(string file) => JsonSerializer.Deserialize<T>(Text(file), Options)!;

    sealed class From<TWritten, T>(Func<TWritten, T> convert) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            convert(JsonSerializer.Deserialize<TWritten>(ref reader)!);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
