using System.Reflection;

namespace Zarvel.Engine;

/// <summary>The checked plan of a behaviour tree. It never changes; every <see cref="TreeRunner"/> makes its own tasks from it.</summary>
public sealed class BehaviourTree
{
    readonly Variable[] _variables;
    readonly Node _root;

    internal BehaviourTree(string name, Variable[] variables, Node root) => (Name, _variables, _root) = (name, variables, root);

    internal sealed record Variable(string Name, Type Type, object? First);

    /// <summary>A field that is bound to the variable, or else set to the constant.</summary>
    internal sealed record Setting(FieldInfo Field, string? Variable, object? Constant);

    internal sealed record Node(Type Task, string? Label, Setting[] Settings, Node[] Children);

    public string Name { get; }

    /// <summary>Reads all trees of a text, by their names. <see cref="TreeReader"/> explains the notation.</summary>
    /// <exception cref="InvalidDataException">The text names something unknown; the message gives the source and the line.</exception>
    public static IReadOnlyDictionary<string, BehaviourTree> Read(string text, string source, TreeVocabulary vocabulary) =>
        new TreeReader(source, vocabulary).Read(text);

    /// <summary>Makes the tasks, and adds to <paramref name="variables"/> those that it does not hold yet.</summary>
    internal TreeTask Instantiate(Dictionary<string, Shared> variables)
    {
        foreach (var variable in _variables.Where(variable => variables.GetValueOrDefault(variable.Name)?.GetType() != variable.Type))
            variables[variable.Name] = NewShared(variable.Type, variable.First);

        return Make(_root);

        TreeTask Make(Node node)
        {
            var task = (TreeTask)Activator.CreateInstance(node.Task)!;
            task.Label = node.Label;
            task.Children = [.. node.Children.Select(Make)];
            foreach (var setting in node.Settings)
                setting.Field.SetValue(task, ValueOf(setting));
            return task;
        }

        object? ValueOf(Setting setting) =>
            setting.Variable is { } name ? variables[name]
            : setting.Field.FieldType.IsSubclassOf(typeof(Shared)) ? NewShared(setting.Field.FieldType, setting.Constant)
            : setting.Constant;
    }

    static Shared NewShared(Type type, object? value)
    {
        var shared = (Shared)Activator.CreateInstance(type)!;
        if (value is not null)
            shared.SetBoxed(value);
        return shared;
    }
}
