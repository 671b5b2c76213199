namespace Zarvel.Engine;

/// <summary>A window on content that is larger than it, moved by wheel or drag.</summary>
public class Scroll : Widget, IPointerDrag, IPointerWheel, IFrameStep
{
    const float UnitsPerNotch = 90;
    const float SpeedKeptAfterASecond = 0.02f;
    const float RestingSpeed = 4;

    bool _dragging;

    /// <summary>A row scrolls sideways, anything else up and down.</summary>
    public Scroll(Widget content, At? at = null) : base(at)
    {
        (Content, Clips, RayTarget) = (content, true, true);
        content.Place((content.Flow == Flow.Row ? At.FillLeft() : At.FillTop()) with { Pivot = Vector2.UnitY });
        content.IgnoresLayout = true;
        Add(content);
    }

    /// <summary>Raised when the player scrolls, never when code does.</summary>
    public event Action<Vector2>? Scrolled;

    public Widget Content { get; }

    /// <summary>Units a second at which the content coasts.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Per axis 0 at the left or bottom, 1 at the right or top; content that fits gives 0 and 1.</summary>
    public Vector2 Value
    {
        get => new(Room.X > 0 ? Offset.X / Room.X : 0, Room.Y > 0 ? 1 - Offset.Y / Room.Y : 1);
        set => Offset = new Vector2(value.X, 1 - value.Y) * Room;
    }

    Vector2 Room => Vector2.Max(Content.Extent - Extent, Vector2.Zero);

    /// <summary>How far the view is from the content's top left corner.</summary>
    Vector2 Offset
    {
        get => Content.Position * new Vector2(-1, 1);
        set => Content.Position = Vector2.Clamp(value, Vector2.Zero, Room) * new Vector2(-1, 1);
    }

    /// <summary>The <see cref="Value"/> that brings a part of the content as near to the middle as it can come.</summary>
    public Vector2 ValueCentring(Widget part)
    {
        var fromCorner = (Content.ToLocal(part.ScreenRect.Centre) ?? default) * new Vector2(1, -1);
        var share = Vector2.Clamp((fromCorner - Extent / 2) / Vector2.Max(Room, Vector2.One), Vector2.Zero, Vector2.One);
        return new Vector2(share.X, 1 - share.Y);
    }

    public void CentreOn(Widget part) => Value = ValueCentring(part);

    public virtual void OnPointerWheel(PointerEvent pointer) => MoveBy(new Vector2(pointer.Wheel, -pointer.Wheel) * UnitsPerNotch);

    public void OnBeginDrag(PointerEvent pointer) => _dragging = true;

    public virtual void OnDrag(PointerEvent pointer)
    {
        var units = pointer.Delta / ScaleFactor;
        MoveBy(units);
        if (Time.RealDelta > 0)
            Velocity = Vector2.Lerp(Velocity, units / Time.RealDelta, 0.6f);
    }

    public virtual void OnEndDrag(PointerEvent pointer) => _dragging = false;

    public void FrameStep()
    {
        if (_dragging)
        {
            // A finger that rests before it lifts must not fling.
            Velocity *= 0.8f;
            return;
        }

        if (Velocity.Length() > RestingSpeed)
            MoveBy(Velocity * Time.RealDelta);

        Velocity *= MathF.Pow(SpeedKeptAfterASecond, Time.RealDelta);
        if (Offset != default)
            Offset = Vector2.Min(Offset, Room);
    }

    void MoveBy(Vector2 units)
    {
        var before = Offset;
        Offset += units * new Vector2(-1, 1);
        if (Offset != before)
            Scrolled?.Invoke(Value);
    }
}
