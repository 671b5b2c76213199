namespace Zarvel.Content;

/// <summary>The hand that taps on what a tutorial means.</summary>
public static class TutorialFinger
{
    const float Size = 84;
    const float TapSeconds = 0.45f;

    public static Template<UITutorialFingerController> Template { get; } = new("TutorialFinger", () =>
        new Canvas("TutorialFinger", CanvasOrder.TutorialFinger)
        {
            Hand(degrees: 45, out var usual),
            Hand(degrees: -45, out var rightTop),
            new UITutorialFingerController { _thumb = usual, _thumbRightTop = rightTop },
        });

    // The picture hangs from its fingertip, which is the point that is placed.
    static Widget Hand(float degrees, out UITutorialFinger finger) => new Widget(At.Centre(0, 0)).As(out var tip).Holding(
        new Picture(Icons.Hand, At.Centre(Size, Size) with { Pivot = new(0.39f, 0.94f) }) { Halo = Theme.Halo, Rotation = degrees }.Holding(
            new DoScale
            {
                _endValue = new(0.85f), _duration = TapSeconds, _loops = -1, _loopType = LoopType.BackAndForth, _isIndependentUpdate = true,
            }),
        new UITutorialFinger { _canvasGroup = tip }.As(out finger));
}
