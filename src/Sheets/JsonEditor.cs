using System.Text;
using System.Text.Json;

namespace Zarvel.Sheets;

/// <summary>Changes one value in a JSON text and leaves every other byte, since the data files are laid out by hand.</summary>
static class JsonEditor
{
    static readonly JsonReaderOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>A last key that is not there is added: its value was a default, which others may share.</summary>
    /// <param name="place">The keys and indices that lead to the value.</param>
    public static byte[] With(byte[] json, object[] place, string value)
    {
        var start = json.StartsWith(Encoding.UTF8.Preamble) ? Encoding.UTF8.Preamble.Length : 0;
        var reader = new Utf8JsonReader(json.AsSpan(start), Lenient);
        reader.Read();
        foreach (var step in place[..^1])
        {
            if (!(step is int index ? EnterItem(ref reader, index) : EnterMember(ref reader, (string)step, out _)))
                throw Lost();
        }

        if (reader.TokenType != JsonTokenType.StartObject)
            throw Lost();
        if (EnterMember(ref reader, (string)place[^1], out var end))
            return Replaced(reader.TokenStartIndex, reader.BytesConsumed, value);
        return Replaced(end, end, $"{(json[start + end - 1] == '{' ? "" : ", ")}\"{place[^1]}\": {value}");

        byte[] Replaced(long from, long to, string text) =>
            [.. json[..(start + (int)from)], .. Encoding.UTF8.GetBytes(text), .. json[(start + (int)to)..]];

        SheetException Lost() => new($"{string.Join('.', place)} cannot be stored: write what holds it as names with values in {{ }}.");
    }

    /// <summary>Moves from the start of an object to a member's value. Keys match whatever their case or leading underscore.</summary>
    /// <param name="end">Where the last member that was passed ends.</param>
    static bool EnterMember(ref Utf8JsonReader reader, string key, out long end)
    {
        for (end = reader.BytesConsumed; reader.Read() && reader.TokenType == JsonTokenType.PropertyName; end = reader.BytesConsumed)
        {
            var wanted = reader.GetString()!.TrimStart('_').Equals(key, StringComparison.OrdinalIgnoreCase);
            reader.Read();
            if (wanted)
                return true;
            reader.Skip();
        }
        return false;
    }

    static bool EnterItem(ref Utf8JsonReader reader, int index)
    {
        for (; reader.Read() && reader.TokenType != JsonTokenType.EndArray; reader.Skip())
        {
            if (index-- == 0)
                return true;
        }
        return false;
    }
}
