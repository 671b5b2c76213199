/*
 * Goes through the lines at the margin from top to bottom, collecting variables and blocks and
 * building each tree when its line is reached. Node is the centre of the recursion: it puts in the
 * block arguments, then hands the line to Expanded, Composite or Leaf, and the first two lead back
 * to Node. Helpers report trouble as FormatException, which At turns into a refusal with source
 * and line.
 */
using System.Reflection;

namespace Zarvel.Engine;

/// <summary>Turns the text of behaviour trees into trees, and refuses whatever it does not know.</summary>
/// <remarks>
/// <code>
/// variable object Enemy            # kind, name and, if wanted, a first value
/// variable float Reach 20
///
/// block Chase Seconds              # used like a task; @Seconds stands for what the caller gives
///   Race
///     Seek _target=$Enemy          # a field is set to a constant or bound to a $variable
///     Wait @Seconds                # values without a name go to the fields in their order
///
/// tree Hunter
///   Forever Selector               # a node may be followed on its line by its only child
///     While "hunt"                 # a label, for whoever asks what the tree is doing
///       Not SameObject $Enemy
///       Chase 3
///     Wait 1 2
/// </code>
/// </remarks>
sealed class TreeReader(string source, TreeVocabulary vocabulary)
{
    readonly Dictionary<string, BehaviourTree.Variable> _variables = [];
    readonly Dictionary<string, TreeLine> _blocks = [];
    readonly HashSet<string> _blocksInUse = [];

    public Dictionary<string, BehaviourTree> Read(string text)
    {
        var trees = new Dictionary<string, BehaviourTree>();
        foreach (var line in TreeLine.Read(text))
        {
            // A tree sees only the variables and blocks above it. A block's lines are merely kept
            // here and read at each use, so a block may name another that follows it, as long as
            // both stand before the tree.
            var isNew = At(line, () => line.Words switch
            {
                ["variable", var kind, var name] => _variables.TryAdd(name, Variable(kind, name, null)),
                ["variable", var kind, var name, var first] => _variables.TryAdd(name, Variable(kind, name, first)),
                ["block", var name, ..] => !vocabulary.HasTask(name) && _blocks.TryAdd(name, line),
                ["tree", var name] => trees.TryAdd(name, new BehaviourTree(name, [.. _variables.Values], Body(line, []))),
                _ => throw new FormatException("A line at the margin reads \"variable KIND NAME\", \"block NAME\" or \"tree NAME\"."),
            });
            if (!isNew)
                throw Refusal(line, "This name is taken.");
        }
        return trees;
    }

    BehaviourTree.Variable Variable(string kind, string name, string? first)
    {
        var type = vocabulary.Variable(kind);
        return new BehaviourTree.Variable(name, type, first is null ? null : vocabulary.Constant(first, ValueTypeOf(type)));
    }

    BehaviourTree.Node Body(TreeLine head, Dictionary<string, string> arguments) =>
        head.Below is [var only] ? Node(only, arguments) : throw Refusal(head, "Exactly one node must stand below this line.");

    /// <summary>
    /// The first word is taken as it stands; only the words after it can hold parameters. Lines
    /// below are not touched yet, since each gets the same arguments when its own turn comes.
    /// </summary>
    BehaviourTree.Node Node(TreeLine line, Dictionary<string, string> arguments) => At(line, () =>
    {
        var name = line.Words[0];
        string[] rest = [.. line.Words.Skip(1).Select(word => Substituted(word, arguments))];
        if (_blocks.TryGetValue(name, out var block))
            return line.Below.Count == 0 ? Expanded(block, rest) : throw new FormatException($"The block {name} takes no children.");

        var task = vocabulary.Task(name);
        return task.IsSubclassOf(typeof(Composites.Composite))
            ? Composite(task, line with { Words = rest }, arguments)
            : Leaf(task, rest, line);
    });

    BehaviourTree.Node Expanded(TreeLine block, string[] values)
    {
        var name = block.Words[1];
        var parameters = block.Words[2..];
        if (values.Length != parameters.Length)
            throw new FormatException($"The block {name} takes {parameters.Length} values.");
        // The set holds the blocks being expanded right now, so a name met again means endless
        // nesting. It is removed afterwards, which lets one tree use the same block several times.
        if (!_blocksInUse.Add(name))
            throw new FormatException($"The block {name} contains itself.");

        var node = Body(block, parameters.Zip(values).ToDictionary());
        _blocksInUse.Remove(name);
        return node;
    }

    BehaviourTree.Node Composite(Type task, TreeLine rest, Dictionary<string, string> arguments)
    {
        var label = rest.Words is [['"', ..] quoted, ..] ? quoted.Trim('"') : null;
        var child = label is null ? rest.Words : rest.Words[1..];
        // A child on the same line inherits the number and the lines below. In "Forever Selector"
        // the indented lines thus become children of Selector, and Forever has exactly one child.
        var lines = child.Length > 0 ? [rest with { Words = child }] : rest.Below;

        // The limits are an instance property that tasks override, so a passing instance is made
        // just to ask. Not answers (1, 1), so two lines below it are refused.
        var (least, most) = ((Composites.Composite)Activator.CreateInstance(task)!).ChildCount;
        if (lines.Count < least || lines.Count > most)
            throw new FormatException($"{task.Name} cannot have {lines.Count} children.");

        return new BehaviourTree.Node(task, label, [], [.. lines.Select(line => Node(line, arguments))]);
    }

    BehaviourTree.Node Leaf(Type task, string[] values, TreeLine line)
    {
        if (line.Below.Count > 0)
            throw new FormatException($"{task.Name} takes no children.");

        var fields = TreeVocabulary.FieldsOf(task);
        return new BehaviourTree.Node(task, null, [.. values.Select(Named)], []);

        BehaviourTree.Setting Named(string word, int position)
        {
            // Only the first '=' divides, so a value may contain more of them. The position counts
            // all words, named ones included: in "Wait 1 2" the 2 has position 1 and goes to the
            // second field.
            var (field, value) = word.Split('=', 2) is [var name, var given]
                ? (fields.Find(candidate => candidate.Name == name), given)
                : (fields.ElementAtOrDefault(position), word);

            if (field is not null)
                return Setting(field, value);

            var known = string.Join(", ", fields.Select(candidate => candidate.Name));
            throw new FormatException($"{task.Name} has no field for {word}; it has: {known}.");
        }
    }

    BehaviourTree.Setting Setting(FieldInfo field, string value)
    {
        if (value is not ['$', .. var name])
            return new BehaviourTree.Setting(field, null, vocabulary.Constant(value, ValueTypeOf(field.FieldType)));

        var variable = _variables.GetValueOrDefault(name) ?? throw new FormatException($"No variable is called \"{name}\".");
        // The task's field will hold the variable's own Shared object, so the types of the two
        // containers must fit, not just their values: a Shared<int> variable cannot go into a
        // Shared<float> field.
        if (!variable.Type.IsAssignableTo(field.FieldType))
            throw new FormatException($"The variable {name} does not fit the field {field.Name}.");

        return new BehaviourTree.Setting(field, name, null);
    }

    static string Substituted(string word, Dictionary<string, string> arguments) => word.Split('@', 2) is [var before, var parameter]
        ? before + (arguments.GetValueOrDefault(parameter) ?? throw new FormatException($"No parameter is called \"{parameter}\"."))
        : word;

    /// <summary>
    /// ValueType can only be asked of an instance, hence the one made here. Shared&lt;float&gt;
    /// gives float; a plain field's type is returned unchanged.
    /// </summary>
    static Type ValueTypeOf(Type type) => type.IsSubclassOf(typeof(Shared)) ? ((Shared)Activator.CreateInstance(type)!).ValueType : type;

    /// <summary>
    /// Calls nest along with the nodes, but a refusal is no FormatException and passes the outer
    /// ones unchanged. The message therefore names the innermost line, which for an error within a
    /// block is the block's line and not the caller's.
    /// </summary>
    T At<T>(TreeLine line, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (FormatException error)
        {
            throw Refusal(line, error.Message);
        }
    }

    InvalidDataException Refusal(TreeLine line, string reason) => new($"{source}, line {line.Number}: {reason}");
}
