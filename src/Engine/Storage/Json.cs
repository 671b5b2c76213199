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
    static readonly JsonSerializerOptions s_stored = Options(derived: false, indented: false);
    static readonly JsonSerializerOptions s_indented = Options(derived: false, indented: true);
    static readonly JsonSerializerOptions s_withDerived = Options(derived: true, indented: false);

    /// <summary>Writes what can be read back: properties without a setter are left out.</summary>
    public static string Write(object value, bool indented = false) =>
        JsonSerializer.Serialize(value, value.GetType(), indented ? s_indented : s_stored);

    /// <summary>Also writes properties without a setter, which reading ignores.</summary>
    public static string WriteWithDerived(object value) => JsonSerializer.Serialize(value, value.GetType(), s_withDerived);

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, s_stored) ?? throw new JsonException("The text holds no value.");

    /// <summary>Overwrites those members of an existing object that the text names.</summary>
    public static void ReadInto(string text, object target)
    {
        using var document = JsonDocument.Parse(text);
        foreach (JsonPropertyInfo member in s_stored.GetTypeInfo(target.GetType()).Properties)
        {
            if (document.RootElement.TryGetProperty(member.Name, out JsonElement value))
            {
                member.Set?.Invoke(target, value.Deserialize(member.PropertyType, s_stored));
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
        if (type.Kind != JsonTypeInfoKind.Object) return;

        foreach (JsonPropertyInfo member in type.Properties)
        {
            if (!derived && member.Set is null && member.AssociatedParameter is null) member.Get = null;
            for (Type? level = (member.AttributeProvider as MemberInfo)?.DeclaringType; level is not null; level = level.BaseType) member.Order++;
        }
    }

    sealed class DateWithoutZone : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDateTime();

        public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString("yyyy-MM-ddTHH:mm:ss.FFFFFFF", CultureInfo.InvariantCulture));
    }
}
