namespace Zarvel.Game.Input;

/// <summary>Marks the widget that it sits on as a control which the player may move, resize and fade.</summary>
public sealed class UILayoutItem : Component
{
    [LayoutItemIdentifier] public required string ElementId { get; init; }

    public Widget Widget => field ??= SceneObject.Need<Widget>();

    public Vector2 Anchor
    {
        get => Widget.AnchorMin;
        set => Widget.AnchorMin = Widget.AnchorMax = value;
    }

    public Vector2 AnchoredPosition
    {
        get => Widget.Position;
        set => Widget.Position = value;
    }

    public float Scale
    {
        get => Widget.Scale.X;
        set => Widget.Scale = new Vector2(value);
    }

    public float Opacity
    {
        get => Widget.Alpha;
        set => Widget.Alpha = Maths.Clamp01(value);
    }

    public LayoutItemProperties Properties
    {
        get => new(new(Anchor.X, Anchor.Y), new(AnchoredPosition.X, AnchoredPosition.Y, 0), Scale, Opacity);
        set
        {
            Anchor = new Vector2(value.Anchor.x, value.Anchor.y);
            AnchoredPosition = new Vector2(value.AnchoredPosition.x, value.AnchoredPosition.y);
            (Scale, Opacity) = (value.Scale, value.Opacity);
        }
    }
}
