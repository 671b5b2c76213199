using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Zarvel.Engine;

/// <summary>
/// Saved records as JSON: public fields and properties, those of base classes first, enums as integers, dates without a zone.
/// What the text lacks keeps the value that construction gave it. Malformed text raises <see cref="JsonException"/>.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions Stored = Options(derived: false, indented: false);
    static readonly JsonSerializerOptions Indented = Options(derived: false, indented: true);
    static readonly JsonSerializerOptions WithDerived = Options(derived: true, indented: false);

    /// <summary>Writes what can be read back: properties without a setter are left out.</summary>
    public static string Write(object value, bool indented = false) =>
        JsonSerializer.Serialize(value, value.GetType(), indented ? Indented : Stored);

    /// <summary>Also writes properties without a setter, which reading ignores.</summary>
    public static string WriteWithDerived(object value) => JsonSerializer.Serialize(value, value.GetType(), WithDerived);

    public static T Read<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, Stored) ?? throw new JsonException("The text holds no value.");

    /// <summary>For a text from a file: it must be about this very record, and leave no hole in it.</summary>
    /// <exception cref="InvalidDataException">It is JSON, but makes no such record.</exception>
    public static T ReadSaved<T>(string text)
    {
        var record = Read<T>(text);
        using var document = JsonDocument.Parse(text);
        var members = Stored.GetTypeInfo(typeof(T)).Properties;
        if (members.Count > 0 && !members.Any(member => document.RootElement.TryGetProperty(member.Name, out _)))
            throw new InvalidDataException($"it holds nothing of a {typeof(T).Name}");
        return Soundness.Checked(record);
    }

    /// <summary>Overwrites those members of an existing object that the text names.</summary>
    public static void ReadInto(string text, object target)
    {
        using var document = JsonDocument.Parse(text);
        foreach (var member in Stored.GetTypeInfo(target.GetType()).Properties)
        {
            if (document.RootElement.TryGetProperty(member.Name, out var value))
            {
                member.Set?.Invoke(target, value.Deserialize(member.PropertyType, Stored));
            }
        }
    }

    static JsonSerializerOptions Options(bool derived, bool indented) => new()
    {
        IncludeFields = true,
        WriteIndented = indented,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new DateWithoutZone() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { type => Arrange(type, derived) } },
    };

    static void Arrange(JsonTypeInfo type, bool derived)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;

        foreach (var member in type.Properties)
        {
            if (!derived && member.Set is null && member.AssociatedParameter is null)
                member.Get = null;
            for (var level = (member.AttributeProvider as MemberInfo)?.DeclaringType; level is not null; level = level.BaseType)
                member.Order++;
        }
    }

    sealed class DateWithoutZone : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDateTime();

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString("yyyy-MM-ddTHH:mm:ss.FFFFFFF", CultureInfo.InvariantCulture));
    }
}
