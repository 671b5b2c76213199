namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>An entry of the map screen, on a widget: a picture with a name and a cost, which can glide back to where it began.</summary>
public sealed class MapViewItem : Component
{
    const float ReturnSeconds = 0.5f;
    const float InactiveAlpha = 0.5f;

    public required Graphic Image { private get; init; }
    public required Label Name { private get; init; }
    public required Label Cost { private get; init; }

    /// <summary>From its anchor, so that it holds when the window changes its size.</summary>
    public Vector2 OriginalPositon { get; set; }

    Widget Widget => SceneObject.Need<Widget>();

    protected override void OnCreated() => OriginalPositon = Widget.Position;

    public void MoveToOriginalposition()
    {
        var widget = Widget;
        Tween.Kill(widget);
        Tween.To(() => widget.Position, position => widget.Position = position, OriginalPositon, ReturnSeconds, widget);
    }

    public void SetAsInactive() => (Image.RayTarget, Image.Opacity) = (false, InactiveAlpha);

    public void SetAsActive() => (Image.RayTarget, Image.Opacity) = (true, 1);

    public void SetNameAndCost(string name, int cost)
    {
        Name.Text = name;
        Cost.Set(cost);
    }
}
