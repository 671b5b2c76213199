namespace Zarvel.Engine;

/// <summary>Follows the mouse or one finger over the interface and tells the widgets what it does.</summary>
sealed class PointerTracker(int finger)
{
    /// <summary>A press that has moved by so much is no click any more.</summary>
    public const float DragPixels = 8;

    /// <summary>Sooner after a click, nobody has seen yet what it has brought under his pointer.</summary>
    const float SecondsToSeeIt = 0.25f;

    readonly List<Widget> _hits = [];
    readonly List<Component> _components = [];
    List<Widget> _hovered = [];
    List<Widget> _hoveredBefore = [];
    PointerEvent _event = new() { Finger = finger };
    Widget? _released, _clicked, _dragged;
    bool _dragging;
    (Widget? Widget, Vector2 Position, double Time) _lastClick = (null, default, double.NegativeInfinity);

    public void Move(Vector2 pixel, float wheel = 0)
    {
        Canvases.Raycast(pixel, _hits);
        var target = _hits.Count > 0 ? _hits[0] : null;
        _event = _event with { Position = pixel, Delta = pixel - _event.Position, Wheel = wheel, Target = target };
        Hover(_event.Target);
        if (wheel != 0)
            Tell<IPointerWheel>(Nearest<IPointerWheel>(), static (listener, pointer) => listener.OnPointerWheel(pointer));

        if (_event.Delta == default)
            return;

        Tell<IPointerMove>(Nearest<IPointerMove>(), static (listener, pointer) => listener.OnPointerMove(pointer));
        Drag();
    }

    public void Press(Vector2 pixel)
    {
        Move(pixel);
        _event = _event with { PressPosition = pixel };
        var pressed = Nearest<IPointerDown>();
        _released = pressed ?? Nearest<IPointerUp>();
        _clicked = Nearest<IPointerClick>();
        if (IsMeantForTheLast(_clicked))
            _clicked = null;
        _dragged = Nearest<IPointerDrag>();
        Tell<IPointerDown>(pressed, static (listener, pointer) => listener.OnPointerDown(pointer));
    }

    public void Lift(Vector2 pixel)
    {
        Move(pixel);
        EndPress(clicks: Nearest<IPointerClick>() == _clicked);
    }

    /// <summary>The pointer is gone or switched off: nothing stays hovered or pressed, and nothing is clicked.</summary>
    public void Leave()
    {
        Hover(null);
        EndPress(clicks: false);
    }

    /// <summary>A double click is meant for what its first click has hit, not for what that one has brought under the pointer.</summary>
    bool IsMeantForTheLast(Widget? clicked)
    {
        var pays = clicked is Button { TakesDoubleClicks: false };
        if (clicked == _lastClick.Widget)
            return pays && Time.RealNow < _lastClick.Time + Button.DoubleClickSeconds;

        return Time.RealNow < _lastClick.Time + (pays ? Button.DoubleClickSeconds : SecondsToSeeIt)
            && Vector2.Distance(_event.Position, _lastClick.Position) < DragPixels;
    }

    void Hover(Widget? target)
    {
        (_hovered, _hoveredBefore) = (_hoveredBefore, _hovered);
        _hovered.Clear();
        for (var widget = target; widget != null; widget = widget.Parent)
            _hovered.Add(widget);

        foreach (var widget in _hoveredBefore)
        {
            if (!_hovered.Contains(widget))
                Tell<IPointerExit>(widget, static (listener, pointer) => listener.OnPointerExit(pointer));
        }

        foreach (var widget in _hovered)
        {
            if (!_hoveredBefore.Contains(widget))
                Tell<IPointerEnter>(widget, static (listener, pointer) => listener.OnPointerEnter(pointer));
        }
    }

    void Drag()
    {
        if (_dragged == null)
            return;

        if (!_dragging)
        {
            if (Vector2.Distance(_event.Position, _event.PressPosition) < DragPixels)
                return;

            _dragging = true;
            if (_clicked != _dragged)
                _clicked = null;

            if (_released != _dragged)
                Release();

            Tell<IPointerDrag>(_dragged, static (listener, pointer) => listener.OnBeginDrag(pointer));
        }

        Tell<IPointerDrag>(_dragged, static (listener, pointer) => listener.OnDrag(pointer));
    }

    void EndPress(bool clicks)
    {
        Release();
        if (clicks && _clicked != null)
        {
            _lastClick = (_clicked, _event.Position, Time.RealNow);
            Tell<IPointerClick>(_clicked, static (listener, pointer) => listener.OnPointerClick(pointer));
        }

        if (_dragging)
            Tell<IPointerDrag>(_dragged, static (listener, pointer) => listener.OnEndDrag(pointer));

        _clicked = _dragged = null;
        _dragging = false;
    }

    void Release()
    {
        Tell<IPointerUp>(_released, static (listener, pointer) => listener.OnPointerUp(pointer));
        _released = null;
    }

    Widget? Nearest<T>() where T : class
    {
        if (_event.Target is not { CanBePressed: true } target)
            return null;

        for (var widget = target; widget != null; widget = widget.Parent)
        {
            foreach (var component in ComponentsOf(widget))
            {
                if (component is T && component.Enabled)
                    return widget;
            }
        }

        return null;
    }

    void Tell<T>(Widget? widget, Action<T, PointerEvent> tell) where T : class
    {
        if (widget == null || !widget.Exists())
            return;

        foreach (var component in ComponentsOf(widget))
        {
            if (component is not T listener || !component.Enabled)
                continue;

            try
            {
                tell(listener, _event);
            }
            catch (Exception error)
            {
                Log.Exception(error, widget.SceneObject);
            }
        }
    }

    List<Component> ComponentsOf(Widget widget)
    {
        _components.Clear();
        widget.SceneObject.GetAll(_components, In.Self, inactive: true);
        return _components;
    }
}
