namespace Zarvel.Engine;

/// <summary>
/// Ticks a behaviour tree for its object, once a frame while it is enabled. Its variables outlast every stop and restart.
/// </summary>
public sealed class TreeRunner : Component
{
    [Inject] readonly Context? _context = null;

    readonly Dictionary<string, Shared> _variables = [];
    TreeTask? _root;
    bool _loaded;
    bool _finished;

    /// <summary>The root that is being ticked right now, and whether one of its tasks has caused a restart.</summary>
    (TreeTask? Root, bool Restarted) _tick;

    /// <summary>A new tree takes the place of the running one at once.</summary>
    public BehaviourTree? Tree
    {
        get;
        set
        {
            Restart();
            field = value;
            _root = value?.Instantiate(_variables);
            _loaded = false;
        }
    }

    /// <summary>The labels and leaves that are running, for a developer to read.</summary>
    public string Doing => string.Join(" > ", Running(_root));

    /// <summary>Aborts whatever runs, so that the next tick begins at the root. It does not enable a disabled tree.</summary>
    public void Restart()
    {
        _finished = false;
        if (_tick.Root is null)
            _root?.Stop();
        else
            _tick.Restarted = true;
    }

    /// <summary>A variable of the tree, to read or to write.</summary>
    public Shared<T> Variable<T>(string name) => _variables.GetValueOrDefault(name) as Shared<T>
        ?? throw new ArgumentException($"The tree {Tree?.Name} has no variable \"{name}\" that holds a {typeof(T).Name}.", nameof(name));

    public void Set<T>(string variable, T value) => Variable<T>(variable).Value = value;

    protected override void OnCreated() => App.Current.One<Ticker>();

    protected override void OnDisabled() => Restart();

    void Tick()
    {
        if (_root is not { } root || _finished)
            return;

        if (!_loaded)
            Load(root);

        _tick = (root, false);
        try
        {
            _finished = root.Tick() != TreeStatus.Running && !_tick.Restarted;
        }
        finally
        {
            if (_tick.Restarted)
                root.Stop();
            _tick = default;
        }

        if (_finished)
            root.Complete();
    }

    void Load(TreeTask root)
    {
        // A tree that fails to load is reported once, not in every frame.
        _finished = true;
        root.Load(SceneObject, _context);
        (_loaded, _finished) = (true, false);
    }

    static IEnumerable<string> Running(TreeTask? task)
    {
        if (task is not { IsRunning: true })
            return [];

        var name = task.Children.Length == 0 ? task.GetType().Name : task.Label;
        var below = task.Children.SelectMany(Running);
        return name is null ? below : below.Prepend(name);
    }

    sealed class Ticker() : StageRunner<TreeRunner>(Stage.Trees, runner => runner.Tick());
}
