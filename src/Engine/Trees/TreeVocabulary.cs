using System.Reflection;

namespace Zarvel.Engine;

/// <summary>The task classes and kinds of variables that a tree's text may name, and how it writes constants.</summary>
public sealed class TreeVocabulary
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Dictionary<string, Type> _tasks;
    readonly Dictionary<string, Type> _variables = new()
    {
        ["bool"] = typeof(Shared<bool>),
        ["int"] = typeof(Shared<int>),
        ["float"] = typeof(Shared<float>),
        ["text"] = typeof(Shared<string>),
        ["vector2"] = typeof(Shared<Vector2>),
        ["vector3"] = typeof(Shared<Vector3>),
        ["object"] = typeof(Shared<SceneObject?>),
        ["mask"] = typeof(Shared<LayerMask>),
    };

    /// <summary>The engine's own nodes, and the tasks and <see cref="Shared{T}"/> classes among <paramref name="types"/>.</summary>
    public TreeVocabulary(IEnumerable<Type> types)
    {
        var usable = types
            .Concat(typeof(Composites).GetNestedTypes(BindingFlags.NonPublic))
            .Concat(typeof(CommonTasks).GetNestedTypes(BindingFlags.NonPublic))
            .Where(type => !type.IsAbstract)
            .ToList();

        _tasks = usable.Where(type => type.IsSubclassOf(typeof(TreeTask))).ToDictionary(type => type.Name);
        foreach (var type in usable.Where(type => type.IsSubclassOf(typeof(Shared))))
            _variables.Add(type.Name, type);
    }

    /// <summary>Gives the mask that a text calls by a name.</summary>
    public Func<string, LayerMask> Masks { get; init; } = name => throw new FormatException($"No mask is called \"{name}\".");

    internal bool HasTask(string name) => _tasks.ContainsKey(name);

    internal Type Task(string name) =>
        _tasks.GetValueOrDefault(name) ?? throw new FormatException($"No task or block is called \"{name}\".");

    internal Type Variable(string kind) => _variables.GetValueOrDefault(kind)
        ?? throw new FormatException($"\"{kind}\" is no kind of variable; there are {string.Join(", ", _variables.Keys)}.");

    /// <summary>The fields of a task that a text may set, in the order of declaration, those of base classes first.</summary>
    internal static List<FieldInfo> FieldsOf(Type? task) => task is null ? [] :
    [
        .. FieldsOf(task.BaseType),
        .. task.GetFields(OwnFields)
            .Where(field => field.FieldType.IsSubclassOf(typeof(Shared)) || field.IsDefined(typeof(TreeValueAttribute)))
            .OrderBy(field => field.MetadataToken),
    ];

    /// <summary>Reads a constant. Vectors and other values made of numbers are written as their numbers with commas between.</summary>
    internal object Constant(string text, Type type)
    {
        if (type == typeof(LayerMask))
            return Masks(text);
        if (type == typeof(string))
            return text.Trim('"');
        if (type.IsEnum && Enum.IsDefined(type, text))
            return Enum.Parse(type, text);
        if (type == typeof(bool) && bool.TryParse(text, out var flag))
            return flag;
        if (type == typeof(int) && int.TryParse(text, out var whole))
            return whole;
        if (type == typeof(float) && float.TryParse(text, out var number))
            return number;

        var parts = text.Split(',');
        if (parts.Length > 1 && type.GetConstructor([.. parts.Select(_ => typeof(float))]) is { } constructor)
            return constructor.Invoke([.. parts.Select(part => Constant(part, typeof(float)))]);

        throw new FormatException($"\"{text}\" is no {type.Name}.");
    }
}
