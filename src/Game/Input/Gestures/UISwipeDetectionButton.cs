namespace Zarvel.Game.Input;

/// <summary>A button that holds its click back until the finger is up, and drops it if that finger has swiped.</summary>
public sealed class UISwipeDetectionButton(ButtonStyle style, string? text = null, Sprite? icon = null, At? at = null)
    : Button(style, text, icon, at), IPointerClick
{
    bool _clicked;
    bool _swiped;

    protected override void OnCreated()
    {
        Controls.FingerSwipe += OnFingerSwipe;
        Controls.FingerUp += OnFingerUp;
    }

    protected override void OnDestroyed()
    {
        Controls.FingerSwipe -= OnFingerSwipe;
        Controls.FingerUp -= OnFingerUp;
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => _clicked = true;

    void OnFingerSwipe(Finger finger) => _swiped = true;

    void OnFingerUp(Finger finger)
    {
        if (_clicked && !_swiped)
            Click();
        _clicked = _swiped = false;
    }
}
