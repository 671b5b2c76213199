namespace Zarvel.Engine;

// Enter and exit go to every listener from the widget under the pointer up to its canvas.
// All other events go to the nearest widget on that way that has an enabled component listening for them.

/// <summary>Hears the pointer come over a widget or one of its children.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}

/// <summary>Hears the pointer leave a widget and all its children.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>Hears a press.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Hears the end of a press that began on the widget, wherever it ends.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Hears the pointer move over the widget.</summary>
public interface IPointerMove
{
    void OnPointerMove(PointerEvent pointer);
}

/// <summary>Hears a press and lift on the same widget.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Hears the mouse wheel.</summary>
public interface IPointerWheel
{
    void OnPointerWheel(PointerEvent pointer);
}

/// <summary>Hears a press that has moved; the drag of an ancestor takes the click away from what was pressed.</summary>
public interface IPointerDrag
{
    void OnBeginDrag(PointerEvent pointer)
    {
    }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer)
    {
    }
}
