namespace Zarvel.Engine;

/// <summary>
/// Keys, axes and fingers by name. The window or a test feeds them at any time; the game sees them from the next frame on.
/// </summary>
public static class Controls
{
    public static event Action<Finger> FingerDown
    {
        add => Touches.Down += value;
        remove => Touches.Down -= value;
    }

    /// <summary>Raised in every frame in which the finger is down.</summary>
    public static event Action<Finger> FingerUpdate
    {
        add => Touches.Update += value;
        remove => Touches.Update -= value;
    }

    /// <summary>On one lift the order is: the interface's click, swipe or tap, the finger's click, up.</summary>
    public static event Action<Finger> FingerUp
    {
        add => Touches.Up += value;
        remove => Touches.Up -= value;
    }

    public static event Action<Finger> FingerTap
    {
        add => Touches.Tap += value;
        remove => Touches.Tap -= value;
    }

    /// <summary>A tap, or a longer press that stayed in place: not everybody lets go of the mouse as quickly as a tap needs.</summary>
    public static event Action<Finger> FingerClick
    {
        add => Touches.Click += value;
        remove => Touches.Click -= value;
    }

    public static event Action<Finger> FingerSwipe
    {
        add => Touches.Swipe += value;
        remove => Touches.Swipe -= value;
    }

    /// <summary>Raised when a lifted finger can no longer add to its tap count.</summary>
    public static event Action<Finger> FingerExpired
    {
        add => Touches.Expired += value;
        remove => Touches.Expired -= value;
    }

    /// <summary>The fingers that are down.</summary>
    public static IReadOnlyList<Finger> Fingers => Touches.Fingers;

    /// <summary>Off: no finger notices are raised.</summary>
    public static bool FingersEnabled
    {
        get => Touches.FingersEnabled;
        set => Touches.FingersEnabled = value;
    }

    /// <summary>Off: the interface gets no pointer events.</summary>
    public static bool PointerEnabled
    {
        get => Touches.PointerEnabled;
        set => Touches.PointerEnabled = value;
    }

    /// <summary>Overrules <see cref="PointerEnabled"/>, for a tool that covers the whole interface and must always answer.</summary>
    public static bool PointerForced
    {
        get => Touches.PointerForced;
        set => Touches.PointerForced = value;
    }

    /// <summary>The letters typed for this frame; a backspace is '\b'.</summary>
    public static IReadOnlyList<char> Typed => Keys.Typed;

    /// <summary>Pixels of mouse motion that no frame has taken yet.</summary>
    public static Vector2 PendingMouseMotion => Keys.PendingMouseMotion;

    static Keys Keys => App.Current.One<Keys>();

    static Touches Touches => App.Current.One<Touches>();

    public static bool Pressed(string key) => Keys.Pressed(key);

    /// <summary>As <see cref="Pressed"/>, and nobody who asks later in this frame hears of that press.</summary>
    public static bool Take(string key) => Keys.Take(key);

    public static bool Held(string key) => Keys.Held(key);

    public static bool Released(string key) => Keys.Released(key);

    public static float Axis(string name) => Keys.Value(name);

    /// <summary>What the mouse has moved an axis by since this frame began.</summary>
    public static float PendingAxis(string name) => Keys.Pending(name);

    public static void Define(string axis, NamedAxis source) => Keys.Define(axis, source);

    public static void Set(string key, bool held) => Keys.Set(key, held);

    /// <summary>Adds to an axis for one frame.</summary>
    public static void Add(string axis, float amount) => Keys.Add(axis, amount);

    /// <summary>Relative motion in pixels, y up.</summary>
    public static void MoveMouse(Vector2 pixels) => Keys.PendingMouseMotion += pixels;

    /// <summary>Where a finger is, y up. Finger 0 is the mouse, which also hovers while it is not down.</summary>
    public static void Point(int finger, Vector2 pixel, bool down) => Touches.Point(finger, pixel, down);

    public static void Wheel(float notches) => Touches.PendingWheel += notches;

    public static void Type(char letter) => Keys.Type(letter);
}
