/*
 * Fades the finger in on Show and out on Hide, and switches its object off once it is out of
 * sight. Repeated calls of either change nothing.
 */
namespace Zarvel.Game.Menus;

/// <summary>One picture of a finger, which fades in and out.</summary>
public sealed class UITutorialFinger : Component
{
    const float FadeSeconds = 0.25f;

    public required Widget _canvasGroup;

    bool _isShown;
    bool _isInitialized;

    protected override void OnCreated() => Init();

    public void Init()
    {
        // Show and Hide also come through here, in case they are called before OnCreated; without
        // this check a later call would make a shown finger vanish.
        if (_isInitialized)
            return;

        _isInitialized = true;
        Vanish();
    }

    public void SetPosition(Vector2 pixel) => _canvasGroup.PlaceAt(pixel);

    public void Show()
    {
        Init();
        if (_isShown)
            return;

        _isShown = SceneObject.Active = true;
        FadeTo(1);
    }

    public void Hide(bool instant)
    {
        Init();
        if (!_isShown)
            return;

        _isShown = false;
        // Otherwise the object stays on until the fade has ended, or there would be nothing to see
        // of it.
        if (instant)
            Vanish();
        else
            FadeTo(0).OnDone(Vanish);
    }

    // In real time: the shop of a first match nearly stops the game's.
    Tween FadeTo(float alpha)
    {
        // Ends a fade in the other direction, which would pull at the same alpha.
        Tween.Kill(_canvasGroup);
        return _canvasGroup.FadeTo(alpha, FadeSeconds).With(Ease.OutSine).InRealTime();
    }

    void Vanish()
    {
        Tween.Kill(_canvasGroup);
        (SceneObject.Active, _canvasGroup.Alpha) = (false, 0);
    }
}
