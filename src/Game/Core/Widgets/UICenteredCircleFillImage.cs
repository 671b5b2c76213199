/*
 * Keeps a radial fill and its rotation in step by sending start value and tween alike through
 * SetFill.
 */
namespace Zarvel.Game.Core;

/// <summary>A radial fill that spreads to both sides of its origin.</summary>
public sealed class UICenteredCircleFillImage : Component
{
    public required Panel _image;
    public float _fill = 1;

    public Colour Color
    {
        get => _image.Colour;
        set => _image.Colour = value;
    }

    public FillOrigin Origin360
    {
        get => _image.FillOrigin;
        set => _image.FillOrigin = value;
    }

    public void SetFill(float fill)
    {
        _image.Fill = _fill = Maths.Clamp01(fill);
        // Turns by half the filled angle, against the fill's direction, to centre it: 0.5 fills
        // 180 degrees and turns by 90.
        _image.Rotation = _fill * (_image.FillFrom == FillFrom.Clockwise ? 180 : -180);
    }

    public Tween DOFillAmount(float endValue, float duration) => Tween.To(() => _fill, SetFill, Maths.Clamp01(endValue), duration, this);

    protected override void OnStarted() => SetFill(_fill);
}
