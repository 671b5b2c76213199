using System.Collections;
using System.Text.Json;

namespace Zarvel.Content;

/// <summary>
/// Turns the JSON of one data file into settings records. Keys match members whatever their case or leading underscore;
/// "Defaults" fills in what the entries beside it leave out; "Asset" picks a derived type; a name in place of a record refers
/// to the asset of that name; an array in place of one gives its constructor's arguments.
/// </summary>
sealed class ValueReader(string file)
{
    public const string DefaultsKey = "Defaults";
    public const string DerivedTypeKey = "Asset";

    /// <param name="name">Of a named asset; it goes into the record's Name if it has one.</param>
    public object? Read(Type declared, JsonElement json, string place, JsonElement? defaults = null, string? name = null)
    {
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        if (type == typeof(JsonElement))
            return json;
        if (json.ValueKind == JsonValueKind.Null)
            return type != declared ? null : throw Expected("a value", json, place);
        if (type.IsEnum)
            return ReadEnum(type, json, place);
        if (type.IsPrimitive || type == typeof(string))
            return ReadPlain(type, json, place);
        if (type == typeof(Colour))
            return Colour.TryParse(json.ToString(), out var colour) ? colour : throw Expected("#RRGGBB or #RRGGBBAA", json, place);
        if (type == typeof(Curve) && json.ValueKind == JsonValueKind.Number)
            return new Curve((0, json.GetSingle()));
        if (type == typeof(Curve))
            return new Curve(Read<(float, float)[]>(json, place));
        if (type == typeof(Gradient))
            return new Gradient(Read<(float, Colour)[]>(json, place));
        if (type == typeof(LayerMask))
            return LayerMask.Of([.. Read<string[]>(json, place).Select(layer => LayerNamed(layer, place))]);
        if (type.IsArray)
            return ReadArray(type.GetElementType()!, json, place, defaults);
        if (type.IsAssignableTo(typeof(IEnumerable)) && type.IsGenericType)
            return ReadCollection(type, json, place, defaults);

        return json.ValueKind switch
        {
            JsonValueKind.Object => new RecordFiller(this, place, name).Fill(type, json, defaults),
            JsonValueKind.Array => Construct(type, [.. json.EnumerateArray()], place),
            JsonValueKind.String when Values.Has(type.Name, json.ToString()) => Values.Asset(type, type.Name, json.ToString()),
            JsonValueKind.String when Values.Has(json.ToString()) => Values.Asset(DerivedType(type, json, place), json.ToString(), null),
            _ => Convert(type, json, place),
        };
    }

    public Type DerivedType(Type type, JsonElement json, string place) =>
        Array.Find(type.Assembly.GetTypes(), candidate => candidate.Name == json.ToString() && candidate.IsAssignableTo(type))
        ?? throw Expected($"a kind of {type.Name}", json, $"{place}.{DerivedTypeKey}");

    public DataException Mistake(string place, string problem) => new(file, place, problem);

    T Read<T>(JsonElement json, string place) => (T)Read(typeof(T), json, place)!;

    object ReadEnum(Type type, JsonElement json, string place)
    {
        var text = json.ValueKind == JsonValueKind.Array ? string.Join(',', json.EnumerateArray()) : json.ToString();
        return Enum.TryParse(type, text == "" ? "0" : text, ignoreCase: true, out var value) && IsNamed(value)
            ? value
            : throw Expected($"one of {string.Join(", ", Enum.GetNames(type))}", json, place);
    }

    /// <summary>An enum prints what it has no name for as a number. Nought is the empty set of flags.</summary>
    static bool IsNamed(object value) => !long.TryParse(value.ToString(), out var number)
        || (number == 0 && value.GetType().IsDefined(typeof(FlagsAttribute), inherit: false));

    object ReadPlain(Type type, JsonElement json, string place)
    {
        try
        {
            if (type == typeof(string))
                return json.GetString()!;
            if (type == typeof(bool))
                return json.GetBoolean();
            return type == typeof(float) || type == typeof(double)
                ? System.Convert.ChangeType(json.GetDouble(), type)
                : System.Convert.ChangeType(json.GetInt64(), type);
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException or OverflowException)
        {
            var kind = type == typeof(string) ? "a text" : type == typeof(bool) ? "true or false"
                : type == typeof(float) || type == typeof(double) ? "a number" : "a whole number";
            throw Expected(kind, json, place);
        }
    }

    Array ReadArray(Type item, JsonElement json, string place, JsonElement? defaults)
    {
        if (json.ValueKind != JsonValueKind.Array)
            throw Expected("a list in [ ]", json, place);

        var items = Array.CreateInstance(item, json.GetArrayLength());
        foreach (var (index, entry) in json.EnumerateArray().Index())
            items.SetValue(Read(item, entry, $"{place}[{index}]", defaults), index);
        return items;
    }

    object? ReadCollection(Type type, JsonElement json, string place, JsonElement? defaults)
    {
        if (type.GenericTypeArguments is [var item])
        {
            var items = ReadArray(item, json, place, defaults);
            return type.IsInterface ? items : Activator.CreateInstance(type, items);
        }
        if (json.ValueKind != JsonValueKind.Object)
            throw Expected("names with values in { }", json, place);

        var types = type.GenericTypeArguments;
        var entries = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(types))!;
        if (json.TryGetProperty(DefaultsKey, out var own))
            defaults = own;
        foreach (var entry in json.EnumerateObject().Where(entry => entry.Name != DefaultsKey))
            entries[ReadKey(types[0], entry.Name, place)] = Read(types[1], entry.Value, $"{place}.{entry.Name}", defaults, entry.Name);
        return entries;
    }

    object ReadKey(Type type, string key, string place) =>
        type.IsEnum ? ReadEnum(type, JsonElement.Parse($"\"{key}\""), place) : System.Convert.ChangeType(key, type);

    object Construct(Type type, JsonElement[] arguments, string place)
    {
        var vector = type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4);
        var wanted = vector ? type.GetFields().Length : arguments.Length;
        var constructor = Array.Find(type.GetConstructors(), candidate => candidate.GetParameters() is var parameters &&
            parameters.Length >= wanted && parameters.Count(parameter => !parameter.HasDefaultValue) <= wanted);
        if (constructor is null || wanted != arguments.Length)
            throw Mistake(place, vector ? $"expected {wanted} numbers." : $"{arguments.Length} values in [ ] make no {type.Name}.");

        return constructor.Invoke([.. constructor.GetParameters().Select((parameter, index) =>
            index < wanted ? Read(parameter.ParameterType, arguments[index], $"{place}[{index}]") : parameter.DefaultValue)]);
    }

    /// <summary>A number or a text stands for a record that can be made from one, by an implicit conversion.</summary>
    object? Convert(Type type, JsonElement json, string place)
    {
        var from = json.ValueKind == JsonValueKind.String ? typeof(string) : typeof(float);
        var conversion = type.GetMethod("op_Implicit", [from]) ?? throw Expected($"a {type.Name} or the name of one", json, place);
        return conversion.Invoke(null, [ReadPlain(from, json, place)]);
    }

    int LayerNamed(string layer, string place) =>
        Values.Has("Layers", layer) ? Values.Named<int>(layer, "Layers") : throw Mistake(place, $"there is no layer \"{layer}\".");

    DataException Expected(string what, JsonElement found, string place) => Mistake(place, $"expected {what}, found {found.GetRawText()}.");
}
