/*
 * Tints graphics while the pointer is both down and inside. The four handlers each pass their
 * change to Follow, which starts a fade only when the combined state flips.
 */
namespace Zarvel.Game.Core;

/// <summary>Darkens graphics while the pointer is down on them.</summary>
public sealed class UIGraphicsPressedColor : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public required IReadOnlyList<Graphic> _targetGraphics;
    public Colour _pressedColor = Colour.Grey;
    public float _fadeInTime;
    public float _fadeOutTime = 0.1f;
    bool _isPointerInside;
    bool _isPointerDown;

    bool IsPressed => _isPointerInside && _isPointerDown;

    public void OnPointerDown(PointerEvent pointer) => Follow(_isPointerInside, down: true);

    public void OnPointerUp(PointerEvent pointer) => Follow(_isPointerInside, down: false);

    public void OnPointerEnter(PointerEvent pointer) => Follow(inside: true, _isPointerDown);

    /// <summary>
    /// The down flag is kept, so returning with the pointer still held darkens the graphics again.
    /// </summary>
    public void OnPointerExit(PointerEvent pointer) => Follow(inside: false, _isPointerDown);

    void Follow(bool inside, bool down)
    {
        var wasPressed = IsPressed;
        (_isPointerInside, _isPointerDown) = (inside, down);
        if (IsPressed == wasPressed)
            return;

        // A quick release would otherwise leave two fades working on the same colours.
        Tween.Kill(this);
        var fades = Tween.Sequence(this);
        // Release fades to white, not to a remembered colour.
        foreach (var graphic in _targetGraphics)
            fades.Join(IsPressed ? graphic.TintTo(_pressedColor, _fadeInTime) : graphic.TintTo(Colour.White, _fadeOutTime));
        fades.InRealTime();
    }
}
