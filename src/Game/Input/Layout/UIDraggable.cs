namespace Zarvel.Game.Input;

/// <summary>Lets the widget that it sits on be dragged, but not off the screen.</summary>
public sealed class UIDraggable : Component, IPointerDrag
{
    Vector2 _offset;

    Widget Dragged => field ??= SceneObject.Need<Widget>();

    public void OnBeginDrag(PointerEvent pointer) => _offset = pointer.PressPosition - Dragged.ScreenPosition;

    public void OnDrag(PointerEvent pointer) => Dragged.PlaceAt(Vector2.Clamp(pointer.Position - _offset, Vector2.Zero, Screen.Size));
}
