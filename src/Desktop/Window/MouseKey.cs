using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>A button of the mouse, which also tells of a click that began and ended between two pictures.</summary>
/// <remarks>
/// Raylib keeps only a button's last state, and does not hand on its callback. But it keeps that state twice, as a button and as a
/// touch, and every event sets both. So while the button is up the touch is marked as down: if the mark is gone, a click wiped it.
/// </remarks>
sealed class MouseKey(MouseButton button, string name)
{
    const uint TouchDownEvent = 15;

    bool _marked;

    public string Name => name;

    public bool Down { get; private set; }

    /// <summary>It is up as it was at the last reading, but has been down in between.</summary>
    public bool ClickedUnseen { get; private set; }

    public unsafe void Read()
    {
        // "Up" holds if either of the two states is up, "down" if either is down.
        Down = !Raylib.IsMouseButtonUp(button);
        ClickedUnseen = _marked && !Raylib.IsMouseButtonDown(button);
        if (!Raylib.IsMouseButtonDown(button))
        {
            var mark = new AutomationEvent { Type = TouchDownEvent };
            mark.Params[0] = (int)button;
            Raylib.PlayAutomationEvent(mark);
        }

        _marked = !Down && Raylib.IsMouseButtonDown(button);
    }
}
