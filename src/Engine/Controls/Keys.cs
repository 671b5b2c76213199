/*
 * Set, Add, Type and PendingMouseMotion gather input between frames, and Step turns it into the
 * state that the queries read until the next Step. The constructor registers Step for the input
 * stage. Step moves keys before axes, because an axis reads Held, and drops the mouse motion only
 * once the axes have used it.
 */
namespace Zarvel.Engine;

/// <summary>Keys, mouse buttons and axes: collects what arrives between frames and gives one answer for the whole of a frame.</summary>
sealed class Keys
{
    readonly Dictionary<string, Key> _keys = [];
    readonly Dictionary<string, Axis> _axes = [];
    List<char> _typed = [];
    List<char> _typedNext = [];

    public Keys() => App.Current.On(Stage.Input, Step);

    public Vector2 PendingMouseMotion { get; set; }

    public IReadOnlyList<char> Typed => _typed;

    public bool Pressed(string name) => _keys.TryGetValue(name, out var key) && key is { Held: true, Changed: true };

    public bool Take(string name)
    {
        if (!Pressed(name))
            return false;

        _keys[name].Changed = false;
        return true;
    }

    /// <summary>
    /// Null counts as not held, so Step can pass on an axis's key names unchecked.
    /// </summary>
    public bool Held(string? name) => name != null && _keys.TryGetValue(name, out var key) && key.Held;

    public bool Released(string name) => _keys.TryGetValue(name, out var key) && key is { Held: false, Changed: true };

    public float Value(string name) => _axes.TryGetValue(name, out var axis) ? axis.Value : 0;

    public float Pending(string name) => _axes.TryGetValue(name, out var axis) ? Pending(axis) : 0;

    public void Define(string name, NamedAxis source) => AxisNamed(name).Source = source;

    public void Add(string name, float amount) => AxisNamed(name).Added += amount;

    public void Type(char letter) => _typedNext.Add(letter);

    public void Set(string name, bool held)
    {
        if (!_keys.TryGetValue(name, out var key))
            _keys[name] = key = new Key();

        // The state once all waiting changes have played: an odd number flips Held. A released key
        // with one change waiting counts as held, so a repeated Set(true) adds nothing.
        var latest = key.Held ^ (key.WaitingChanges % 2 == 1);
        if (held == latest)
            return;

        // A tap between two frames still counts, but a flurry of them during a stall does not play on afterwards.
        key.WaitingChanges += key.WaitingChanges < 3 ? 1 : -1;
    }

    void Step()
    {
        foreach (var key in _keys.Values)
        {
            // One change per frame: a press and release between two frames show as Pressed in the
            // first and Released in the next.
            key.Changed = key.WaitingChanges > 0;
            if (!key.Changed)
                continue;

            key.Held = !key.Held;
            key.WaitingChanges--;
        }

        foreach (var axis in _axes.Values)
        {
            // Opposite keys held together cancel out. The sum is not clamped, so mouse and key can
            // exceed 1 together.
            axis.Value = Pending(axis) + (Held(axis.Source.Positive) ? 1 : 0) - (Held(axis.Source.Negative) ? 1 : 0);
            axis.Added = 0;
        }

        PendingMouseMotion = default;
        (_typed, _typedNext) = (_typedNext, _typed);
        // This is the list that Typed returned until now, so a caller who keeps it sees it emptied
        // and refilled.
        _typedNext.Clear();
    }

    float Pending(Axis axis) => axis.Added + axis.Source.FromMouse(PendingMouseMotion);

    Axis AxisNamed(string name) => _axes.TryGetValue(name, out var axis) ? axis : _axes[name] = new Axis();

    sealed class Key
    {
        public bool Held;
        public bool Changed;
        /// <summary>
        /// Stays within 0 to 3. At 3 a further change leaves 2, which is as even as 4 and so ends
        /// in the same state.
        /// </summary>
        public int WaitingChanges;
    }

    sealed class Axis
    {
        public NamedAxis Source = new();
        public float Added;
        public float Value;
    }
}
