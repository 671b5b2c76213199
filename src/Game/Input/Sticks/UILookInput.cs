namespace Zarvel.Game.Input;

/// <summary>An area on which a drag turns a spectator's view.</summary>
public sealed class UILookInput : Component, IPointerDown, IPointerMove, IPointerUp
{
    bool _isPointerDown;

    public void OnPointerDown(PointerEvent pointer) => _isPointerDown = true;

    public void OnPointerMove(PointerEvent pointer)
    {
        if (_isPointerDown)
            Post(new LookEvent(pointer.Delta, Time.Delta));
    }

    public void OnPointerUp(PointerEvent pointer) => _isPointerDown = false;
}
