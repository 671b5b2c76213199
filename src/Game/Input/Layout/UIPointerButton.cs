namespace Zarvel.Game.Input;

/// <summary>Tells whether the widget that it sits on is held down.</summary>
public sealed class UIPointerButton : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    bool _pointerDown;
    bool _pointerInside;

    public bool IsPressed => _pointerDown && _pointerInside;

    public void OnPointerDown(PointerEvent pointer) => _pointerDown = true;

    public void OnPointerUp(PointerEvent pointer) => _pointerDown = false;

    public void OnPointerEnter(PointerEvent pointer) => _pointerInside = true;

    public void OnPointerExit(PointerEvent pointer) => _pointerInside = false;
}
