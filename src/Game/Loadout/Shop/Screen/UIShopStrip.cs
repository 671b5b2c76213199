namespace Zarvel.Game.Loadout;

/// <summary>The shop's two halves side by side. It never rests between them: a notch of the wheel or a drag counts as a swipe.</summary>
public sealed class UIShopStrip(Widget content, At? at = null) : Scroll(content, at)
{
    const float LeastSwipeUnits = 60;

    public event Action? SwipedLeft;

    public event Action? SwipedRight;

    /// <summary>A drag has ended; a swipe may follow.</summary>
    public event Action? LetGo;

    public bool FollowsDrags { get; set; } = true;

    /// <summary>0 on the first half, 1 on the second.</summary>
    public float Progress
    {
        get => Value.X;
        set => Value = Value with { X = value };
    }

    public override void OnPointerWheel(PointerEvent pointer) => Swipe(pointer.Wheel);

    public override void OnDrag(PointerEvent pointer)
    {
        if (FollowsDrags)
            base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        Velocity = Vector2.Zero;
        LetGo?.Invoke();
        var units = (pointer.Position.X - pointer.PressPosition.X) / ScaleFactor;
        if (Math.Abs(units) >= LeastSwipeUnits)
            Swipe(units);
    }

    void Swipe(float way) => (way < 0 ? SwipedLeft : SwipedRight)?.Invoke();
}
