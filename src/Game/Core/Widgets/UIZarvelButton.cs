namespace Zarvel.Game.Core;

/// <summary>The base of the match's on-screen buttons: a press, a release, and a click only when the finger has hardly moved.</summary>
public class UIZarvelButton : Component, IPointerUp, IPointerEnter, IPointerExit, IPointerDown
{
    [Inject] protected InputSettingsSO _inputSettings = null!;
    protected bool _pointerInside;

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        OnButtonReleased(_pointerInside);
        var reach = _inputSettings.ButtonClickDistanceThresholdInch * ScreenUtils.GetDPI();
        if (_pointerInside && Vector2.Distance(pointer.PressPosition, pointer.Position) <= reach)
            OnButtonClick();
    }

    public virtual void OnPointerEnter(PointerEvent pointer) => _pointerInside = true;

    public virtual void OnPointerExit(PointerEvent pointer) => _pointerInside = false;

    public virtual void OnPointerDown(PointerEvent pointer) => OnButtonPressed();

    protected virtual void OnButtonPressed()
    {
    }

    protected virtual void OnButtonReleased(bool pointerInside)
    {
    }

    protected virtual void OnButtonClick()
    {
    }
}
