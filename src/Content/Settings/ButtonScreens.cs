/*
 * Builds the widget trees of two screens: one with a toggle for each button, one on which the
 * buttons are moved, scaled and faded. While a tree is put together, `As(out var ...)` captures
 * the controls that need to do something, and an activity placed last receives them in its fields.
 * That order matters, since a control must be captured before the activity can be given it. The
 * private helpers each build one repeated piece of these trees.
 */
namespace Zarvel.Content;

/// <summary>The screens on which a player chooses his on-screen buttons, and where they stand.</summary>
public static class ButtonScreens
{
    /// <summary>
    /// The grid starts out empty. The activity gets it together with `ToggleRow`, passed as a
    /// method and not as a finished row, so that rows can be made from it later.
    /// </summary>
    public static Widget Toggles(ScreenTexts texts) => new Dialog(width: 900)
    {
        new Row { new Label(Theme.H1, texts["Title"]).Grown(), Kit.IconButton(Icons.Close).Holding(new ActivityBackButton()) },
        new Grid(2, 8).As(out var items),
        new Row(16)
        {
            new Label(Theme.Small, texts["Hint"]).Grown(),
            Kit.Quiet(texts["None"]).As(out var none),
            Kit.Quiet(texts["All"]).As(out var all),
        },
        new ToggleClassicNavigationActivity
        {
            _allButton = all, _noneButton = none, _itemContainer = items, _itemTemplate = new("Buttons", ToggleRow),
            _toggleItems = Values.Named<ToggleClassicNavigationActivity.ToggleClassicNavigationItem[]>(
                "_toggleItems", ToggleClassicNavigationActivity.Path),
        },
    };

    /// <summary>The controls lie over the tools, so that none can be lost behind them.</summary>
    public static Widget Layout(ScreenTexts texts) => new Overlay(translucent: false)
    {
        new Panel(Theme.Ground, At.Fill()) { RayTarget = true },
        new Panel(Theme.Glass, At.BottomRight(Theme.MatchMargin, 36, 448, 128)) { new Icon(Icons.Rifle, 56, Theme.Ink5) },
        Kit.Card(At.Top(40, 900), gap: 20, pad: 28).Holding(
            new Label(Theme.H2, texts["Title"]),
            new Row(40)
            {
                new Column(8)
                {
                    // Scale runs from 0.5 to 2. For opacity only the lower end is set, so the
                    // slider stops at 0.2 and cannot reach 0.
                    Kit.Caption(texts["Scale"]),
                    Kit.Slider().With(slider => (slider.Min, slider.Max) = (0.5f, 2)).As(out var scale),
                    Kit.Caption(texts["Opacity"]),
                    Kit.Slider().With(slider => slider.Min = 0.2f).As(out var opacity),
                }.Grown(),
                new Grid(3, 4, At.Sized(174))
                {
                    new Widget(), Nudge(Icons.Up, out var up), new Widget(),
                    Nudge(Icons.Left, out var left), Nudge(Icons.Target, out var centre), Nudge(Icons.Right, out var right),
                    new Widget(), Nudge(Icons.Down, out var down), new Widget(),
                },
            },
            new Row(16)
            {
                Kit.Quiet(texts["Exit"], Icons.Left).As(out var exit),
                Kit.Spacer(),
                Kit.Quiet(texts["Reset"], Icons.Reload).As(out var reset),
                Kit.Main(texts["Save"], h: 56).As(out var save),
            }),
        new Widget(At.Fill())
        {
            OnScreenButtons.All.Select(Movable),
            new UILayoutRoot().As(out var root),
            new UILayoutSelectableGroup().As(out var group),
        },
        new CustomizeInputActivity
        {
            _saveButton = save, _resetButton = reset, _exitButton = exit, _selectableGroup = group, _layoutRoot = root,
            _scaleSlider = scale, _opacitySlider = opacity, _moveSpeed = 60, _savedText = texts["Saved"],
            _leftButton = left, _rightButton = right, _upButton = up, _downButton = down, _centerButton = centre,
        },
    };

    /// <summary>
    /// The label has no text yet, as this is only the pattern of a row; it grows so that the toggle
    /// is pushed to the end.
    /// </summary>
    static Panel ToggleRow() =>
        new(Theme.Well, At.Sized(h: 64), Flow.Row, pad: (20, 0)) { new Label(Theme.Strong).Grown(), Kit.Toggle() };

    /// <summary>
    /// Hands back two things: the visible button for the grid, and through `button` the component
    /// on it, which is what the activity's direction fields take.
    /// </summary>
    static Button Nudge(Sprite icon, out UIPointerButton button) => Kit.IconButton(icon).Holding(new UIPointerButton().As(out button));

    /// <summary>
    /// The control's Id serves both as the widget's name and as the ElementId of its layout item.
    /// The ring and the layout item are captured first because the selectable item refers to both.
    /// </summary>
    static Panel Movable(OnScreenButtons.Control control) => OnScreenButtons.Disc(control.Icon).Named(control.Id).Holding(
        new Panel(Theme.Ring(5).Edge(Theme.Volt, 5), At.Fill(-6)).As(out var highlight),
        new UILayoutItem { ElementId = control.Id }.As(out var item),
        new UILayoutSelectableItem { _layoutItem = item, _selectionHighlight = highlight },
        new UIDraggable());
}
