namespace Zarvel.Engine;

/// <summary>A value chosen by dragging a grip along a bar.</summary>
public sealed class Slider : Widget, IPointerDown, IPointerDrag
{
    readonly Panel _bar;
    readonly Widget _grip;

    /// <summary>The bar is filled, and the grip anchored, as far as the value reaches.</summary>
    public Slider(Widget track, Panel bar, Widget grip, At? at = null) : base(at)
    {
        // At either end half of the grip is outside, and can be grabbed all the same.
        (_bar, _grip, RayTarget, grip.RayTarget) = (bar, grip, true, true);
        Add(track);
        Add(bar);
        Add(grip);
        Normalised = 0;
    }

    /// <summary>Raised when the player moves it, never when code does.</summary>
    public event Action<float>? Changed;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public float Value
    {
        get => Snap(float.Lerp(Min, Max, Normalised));
        set => Normalised = Max == Min ? 0 : (Snap(value) - Min) / (Max - Min);
    }

    public float Normalised
    {
        get => _bar.Fill;
        set
        {
            _bar.Fill = value;
            _grip.AnchorMin = _grip.AnchorMax = new Vector2(_bar.Fill, 0.5f);
        }
    }

    public void OnPointerDown(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        if (ToLocal(pointer.Position) is not { } point)
            return;

        var before = Value;
        Value = float.Lerp(Min, Max, (point.X - Rect.Min.X) / Extent.X);
        if (Value != before)
            Changed?.Invoke(Value);
    }

    float Snap(float value) => WholeNumbers ? MathF.Round(value) : value;
}
