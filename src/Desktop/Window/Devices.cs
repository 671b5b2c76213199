using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Hands what happens on keyboard, mouse and touch screen to <see cref="Controls"/>. It reports changes only.</summary>
sealed class Devices
{
    static readonly Dictionary<KeyboardKey, string> KeyNames =
        Enum.GetValues<KeyboardKey>().Distinct().ToDictionary(key => key, key => key == KeyboardKey.KpEnter ? "Enter" : $"{key}");

    readonly MouseKey _left = new(MouseButton.Left, "MouseLeft");
    readonly MouseKey _right = new(MouseButton.Right, "MouseRight");
    readonly MouseKey _middle = new(MouseButton.Middle, "MouseMiddle");
    readonly List<KeyboardKey> _held = [];
    readonly List<Vector2> _touches = [];
    (Vector2 Pixel, bool Down) _pointer = (Raylib.GetMousePosition(), false);
    bool _locked;

    /// <summary>Locking moves the pointer, which must not turn the view.</summary>
    int _motionsToDrop;

    /// <summary>Only here is it known what the keys are called.</summary>
    public void RefuseUnknownKeys(IEnumerable<string?> names)
    {
        string?[] known = [null, "", _left.Name, _right.Name, _middle.Name, .. KeyNames.Values];
        if (names.Except(known).FirstOrDefault() is { } unknown)
        {
            throw new DataException("keys.json", unknown,
                "there is no such key. Their names are like R, One, Up, PageDown, RightControl, Semicolon, KpAdd or MouseLeft.");
        }
    }

    /// <summary>Raylib saves a picture or a film into the working folder when F12 goes down, so it is told that it is down.</summary>
    public static unsafe void DisarmF12()
    {
        const uint KeyDownEvent = 2;
        var held = new AutomationEvent { Type = KeyDownEvent };
        held.Params[0] = (int)KeyboardKey.F12;
        Raylib.PlayAutomationEvent(held);
    }

    public void Read()
    {
        ReadKeys();
        ReadLetters();
        ReadMouse();
        ReadTouches();
        FollowCursorLock();
    }

    void ReadKeys()
    {
        // The queue also has keys that went down and up between two pictures.
        for (KeyboardKey key; (key = (KeyboardKey)Raylib.GetKeyPressed()) != KeyboardKey.Null;)
        {
            if (key == KeyboardKey.F11 || (key == KeyboardKey.Enter && Raylib.IsKeyDown(KeyboardKey.LeftAlt)))
            {
                FullScreen.Toggle();
            }
            else if (KeyNames.TryGetValue(key, out var name) && !_held.Contains(key))
            {
                _held.Add(key);
                Controls.Set(name, true);
                if (key == KeyboardKey.Backspace)
                    Controls.Type('\b');
            }
        }

        for (var i = _held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(_held[i]))
                continue;

            Controls.Set(KeyNames[_held[i]], false);
            _held.RemoveAt(i);
        }
    }

    static void ReadLetters()
    {
        // The system does not count a backspace among the letters, and repeats it only as a key.
        if (Raylib.IsKeyPressedRepeat(KeyboardKey.Backspace))
            Controls.Type('\b');

        for (int letter; (letter = Raylib.GetCharPressed()) != 0;)
        {
            if (letter <= char.MaxValue)
                Controls.Type((char)letter);
        }
    }

    void ReadMouse()
    {
        ReadButton(_left);
        ReadButton(_right);
        ReadButton(_middle);

        var motion = Raylib.GetMouseDelta();
        if (_motionsToDrop > 0)
            _motionsToDrop--;
        else
            Controls.MoveMouse(motion with { Y = -motion.Y });

        var pointer = (Pixel: _locked ? _pointer.Pixel : Raylib.GetMousePosition(), _left.Down);
        if (_left.ClickedUnseen)
            Controls.Point(0, FromBelow(pointer.Pixel), down: true);
        if (pointer != _pointer || _left.ClickedUnseen)
            Controls.Point(0, FromBelow(pointer.Pixel), pointer.Down);

        _pointer = pointer;
        Controls.Wheel(Raylib.GetMouseWheelMove());
    }

    static void ReadButton(MouseKey button)
    {
        var wasDown = button.Down;
        button.Read();
        if (button.ClickedUnseen)
            Controls.Set(button.Name, true);
        if (button.ClickedUnseen || button.Down != wasDown)
            Controls.Set(button.Name, button.Down);
    }

    /// <summary>The first finger arrives as the mouse.</summary>
    void ReadTouches()
    {
        var count = Math.Max(0, Raylib.GetTouchPointCount() - 1);
        for (var lifted = count; lifted < _touches.Count; lifted++)
            Controls.Point(lifted + 1, _touches[lifted], down: false);

        _touches.Clear();
        for (var finger = 1; finger <= count; finger++)
        {
            _touches.Add(FromBelow(Raylib.GetTouchPosition(finger)));
            Controls.Point(finger, _touches[^1], down: true);
        }
    }

    void FollowCursorLock()
    {
        if (Cursor.Locked == _locked)
            return;

        (_locked, _motionsToDrop) = (Cursor.Locked, 2);
        if (!_locked)
        {
            Raylib.EnableCursor();
            return;
        }

        // The library frees the pointer where it was locked and then moves it to the middle, but tells only of the first.
        Raylib.SetMousePosition(Raylib.GetScreenWidth() / 2, Raylib.GetScreenHeight() / 2);
        Raylib.DisableCursor();
    }

    static Vector2 FromBelow(Vector2 point) => new Vector2(point.X, Raylib.GetScreenHeight() - point.Y) * Display.PixelsPerPoint;
}
