using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zarvel.Playtest;

/// <summary>One save file, well-formed but with one value that makes no sense.</summary>
sealed record Nonsense(string File, string What, byte[] Content)
{
    const string UnknownName = "Nobody knows this";

    /// <summary>The records that are not stored as a JSON text, but for the two tables of plain values.</summary>
    static readonly Type[] BinaryRecords =
    [
        typeof(List<int>),
        .. typeof(SavesManager).Assembly.GetTypes()
            .Where(type => type.Name is "WeaponLevelData" or "HeroesUseData" or "SkinsData" or "Rewards"),
    ];

    /// <summary>Each kind of nonsense for each member; of a list, the first entry stands for all.</summary>
    public static IEnumerable<Nonsense> For(string file)
    {
        var content = System.IO.File.ReadAllBytes(file);
        var variants = Read(typeof(string), content) is string text ? InJson(text).Select(it => (it.What, (object?)it.Json))
            : Read(typeof(Dictionary<string, object>), content) is Dictionary<string, object> table ? InTable(table)
            : InRecord(BinaryRecords.Select(type => Read(type, content)).First(record => record is not null)!);
        return variants.Select(it => new Nonsense(Path.GetFileName(file), it.Item1, Records.Write(it.Item2)));
    }

    static object? Read(Type type, byte[] content)
    {
        try
        {
            return typeof(Nonsense).GetMethod(nameof(ReadAs), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type)
                .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [content], null);
        }
        catch (InvalidCastException)
        {
            return null;
        }
    }

    static object? ReadAs<T>(byte[] content) => Records.Read<T>(content);

    static IEnumerable<(string, object?)> InTable(Dictionary<string, object> table) =>
        from entry in table.DistinctBy(entry => entry.Key.Contains("Tutorial") ? "Tutorial" : entry.Key)
        from variant in entry.Value switch
        {
            string text when text.StartsWith('{') => InJson(text).Select(it => (it.What, (object?)it.Json)),
            string => [("empty", ""), ("unknown", UnknownName), ("overlong", new string('x', 300))],
            int => [("huge", int.MaxValue), ("negative", -7)],
            float => [("huge", 1e30f), ("negative", -7f), ("no number", float.NaN)],
            _ => [("a text", UnknownName)],
        }
        select ($"{entry.Key} {variant.Item1}", (object?)new Dictionary<string, object>(table) { [entry.Key] = variant.Item2! });

    /// <summary>Each variant is the record itself, which is spoilt only until the next one is asked for.</summary>
    static IEnumerable<(string, object?)> InRecord(object record)
    {
        foreach (var (path, value, set) in SlotsIn("$", record, _ => { }).Skip(1).ToArray())
        {
            foreach (var wrong in WrongValuesFor(value))
            {
                set(wrong);
                yield return ($"{path} = {wrong ?? "null"}", record);
            }
            set(value);
        }
    }

    static IEnumerable<(string Path, object Value, Action<object?> Set)> SlotsIn(string path, object? value, Action<object?> set)
    {
        var below = value switch
        {
            null or string or IConvertible => [],
            IDictionary table => table.Keys.Cast<object>().Take(1)
                .SelectMany(key => SlotsIn($"{path}[]", table[key], to => table[key] = to)),
            IList list => list.Count == 0 ? [] : SlotsIn($"{path}[0]", list[0], to => list[0] = to),
            _ => value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .SelectMany(field => SlotsIn($"{path}.{field.Name}", field.GetValue(value), to =>
                {
                    field.SetValue(value, to);
                    set(value);
                })),
        };
        return value is null ? [] : below.Prepend((path, value, set));
    }

    static object?[] WrongValuesFor(object value) => value switch
    {
        int => [int.MaxValue, -7],
        string => [null, UnknownName],
        Enum => [Enum.ToObject(value.GetType(), 99)],
        ValueType => [],
        _ => [null],
    };

    static IEnumerable<(string What, string Json)> InJson(string text)
    {
        yield return ("another record", """{ "Other": 1 }""");
        for (var index = 1; index < Below(JsonNode.Parse(text)!).Count(); index++)
        {
            foreach (var value in WrongValuesFor(Below(JsonNode.Parse(text)!).ElementAt(index)))
            {
                var root = JsonNode.Parse(text)!;
                var node = Below(root).ElementAt(index);
                var what = $"{node.GetPath()} = {value ?? "null"}";
                node.ReplaceWith(value);
                yield return (what, root.ToJsonString());
            }
        }
    }

    static IEnumerable<JsonNode> Below(JsonNode node) => (node switch
    {
        JsonObject members => members.Select(member => member.Value),
        JsonArray entries => entries.Take(1),
        _ => [],
    }).OfType<JsonNode>().SelectMany(Below).Prepend(node);

    static object?[] WrongValuesFor(JsonNode node) => node.GetValueKind() switch
    {
        JsonValueKind.Number => [int.MaxValue, -7],
        JsonValueKind.String => [null, UnknownName],
        JsonValueKind.Array or JsonValueKind.Object => [null],
        _ => [],
    };
}
