using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Zarvel.Content;

/// <summary>Makes one record from one JSON object. Each field is taken once; one that is missing or left over is a mistake.</summary>
/// <param name="assetName">Goes into the record's Name unless the object gives one.</param>
sealed class RecordFiller(ValueReader reader, string place, string? assetName)
{
    const string NameMember = "Name";

    readonly Dictionary<string, JsonProperty> _untaken = [];
    JsonElement? _entryDefaults;

    public object Fill(Type type, JsonElement json, JsonElement? defaults)
    {
        if (json.EnumerateObject().CountBy(field => Plain(field.Name)).FirstOrDefault(key => key.Value > 1).Key is { } doubled)
            throw reader.Mistake(place, $"the field {doubled} is given twice.");

        foreach (var field in (defaults ?? json).EnumerateObject().Concat(json.EnumerateObject()))
            _untaken[Plain(field.Name)] = field;
        if (_untaken.Remove(Plain(ValueReader.DefaultsKey), out var shared))
            _entryDefaults = shared.Value;
        if (_untaken.Remove(Plain(ValueReader.DerivedTypeKey), out var derived))
            type = reader.DerivedType(type, derived.Value, place);

        var record = Construct(type);
        SetMembers(record);
        if (_untaken.Count > 0)
            throw reader.Mistake(place, $"{type.Name} has no field {string.Join(", ", _untaken.Values.Select(field => field.Name))}.");
        return record;
    }

    object Construct(Type type)
    {
        var constructor = type.GetConstructor(Type.EmptyTypes) ?? type.GetConstructors().MaxBy(each => each.GetParameters().Length);
        return constructor?.Invoke([.. constructor.GetParameters().Select(ArgumentFor)]) ?? Activator.CreateInstance(type)!;
    }

    object? ArgumentFor(ParameterInfo parameter)
    {
        if (Take(parameter.Name!, parameter.ParameterType, parameter, out var value))
            return value;
        return parameter.HasDefaultValue ? parameter.DefaultValue : throw Missing(parameter.Name!);
    }

    void SetMembers(object record)
    {
        // A component's own "_enabled" must not end up in the switch that every component has.
        var members = record.GetType().GetMembers(BindingFlags.Instance | BindingFlags.Public);
        foreach (var member in members.Where(member => member.DeclaringType != typeof(Component)))
        {
            if (member is PropertyInfo { CanWrite: true } property && TakeFor(member, property.PropertyType, out var value))
                Set(property, record, value);
            else if (member is FieldInfo field && TakeFor(member, field.FieldType, out value))
                field.SetValue(record, value);
        }
    }

    /// <summary>A setter may refuse a value that is of the right kind but makes no sense.</summary>
    void Set(PropertyInfo property, object record, object? value)
    {
        try
        {
            property.SetValue(record, value);
        }
        catch (TargetInvocationException error) when (error.InnerException is ArgumentException refusal)
        {
            throw reader.Mistake($"{place}.{property.Name}", refusal.Message);
        }
    }

    bool TakeFor(MemberInfo member, Type type, out object? value)
    {
        var given = Take(member.Name, type, member, out value);
        if (!given && member.IsDefined(typeof(RequiredMemberAttribute)))
            throw Missing(member.Name);
        return given;
    }

    bool Take(string member, Type type, object declaration, out object? value)
    {
        if (!_untaken.Remove(Plain(member), out var field))
        {
            value = member == NameMember && type == typeof(string) ? assetName : null;
            return value is not null;
        }

        if (member == NameMember)
            assetName = null;
        var empty = field.Value.ValueKind == JsonValueKind.Null && MayBeNull(declaration);
        value = empty ? null : reader.Read(type, field.Value, $"{place}.{field.Name}", _entryDefaults);
        return true;
    }

    static bool MayBeNull(object declaration) => NullabilityState.Nullable == (declaration switch
    {
        PropertyInfo property => new NullabilityInfoContext().Create(property),
        FieldInfo field => new NullabilityInfoContext().Create(field),
        _ => new NullabilityInfoContext().Create((ParameterInfo)declaration),
    }).WriteState;

    DataException Missing(string member) => reader.Mistake(place, $"the field {member} is missing.");

    static string Plain(string key) => key.TrimStart('_').ToLowerInvariant();
}
