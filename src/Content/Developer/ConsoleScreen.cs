namespace Zarvel.Content;

/// <summary>The developer console: a card at the right edge, which leaves a strip of the game to be watched.</summary>
static class ConsoleScreen
{
    const float Width = 1240;
    const float TabsWidth = 250;
    const float AnswerHeight = 130;
    const float RowHeight = 44;

    static readonly Template<UIDebugConsole> Panel = new("Console Panel", Create);

    public static readonly Template<DebugConsole> Template =
        new("Console", () => new SceneObject("Console") { new DebugConsole { _panelTemplate = Panel } });

    static ScreenTexts Texts => ScreenTexts.Of("Console");

    static Widget Create() => new Canvas("Console Panel", CanvasOrder.Console)
    {
        new Widget(At.Fill()) { RayTarget = true },
        new Panel(Theme.Card with { A = Theme.Ink8, B = Theme.Ink9 }, At.FillRight(Width, right: 24, ends: 24))
        {
            new Row(16, At.FillTop(48, top: 20, sides: 24))
            {
                new Label(Theme.H2, Texts["Title"]),
                Kit.Spacer(),
                new Label(Theme.Small).As(out var fps),
                new FPSDisplay { _label = fps, _showFps = true },
                Kit.KeyCap(DebugConsole.Key),
                Kit.IconButton(Icons.Close).Named("CloseConsole").As(out var close),
            },
            new Scroll(new Column(6).As(out var tabs), At.FillLeft(TabsWidth, left: 24, ends: 88)),
            new Scroll(new Column(18), At.Fill(TabsWidth + 48, 88, 24, AnswerHeight + 40)).Named("Options").As(out var options),
            new Panel(Theme.Well.Edge(Theme.Ink6, 1), At.FillBottom(AnswerHeight, bottom: 24) with
            {
                Position = new((TabsWidth + 24) / 2, 24), Size = new(-TabsWidth - 72, AnswerHeight),
            })
            {
                new Scroll(new Column { new Label(Theme.Small, Texts["Answer"], wrap: true).As(out var said) }, At.Fill(12))
                    .As(out var answer),
            },
        },
        new PointerLockComponent(PointerLockComponent.Mode.Unlock),
        new UIDebugConsole
        {
            _tabs = tabs, _options = options, _answer = answer, _answerText = said, _makeTab = Tab, _makeCategory = Category,
        },
    }.With(canvas => close.Clicked += () => canvas.Active = false);

    static Button Tab(string title) =>
        new Button(Theme.RowButton with { Text = Theme.Strong.Sized(22) }, title, at: At.Sized(h: RowHeight)) { Pad = (14, 0) }
            .With(tab => tab.Main = Side.Start);

    static Widget Category(string name, IEnumerable<ConsoleOption> options)
    {
        var isButton = options.ToLookup(option => option.ValueType is null);
        return new Column(6)
        {
            Kit.Caption(name),
            Cells(2, [.. isButton[false].Select(Value)]),
            Cells(3, [.. isButton[true].Select(Button)]),
        };
    }

    static Grid Cells(int columns, Widget[] cells) => new Grid(columns, gap: 6) { cells }.With(grid => grid.Active = cells.Length > 0);

    static Widget Button(ConsoleOption option) =>
        new Button(Theme.QuietButton with { Text = Theme.Strong.Sized(21) }, ConsoleOption.InWords(option.Name), at: At.Sized(h: RowHeight))
            .Named(option.Name)
            .With(button => button.Clicked += option.Press);

    static Widget Value(ConsoleOption option) => new Panel(Theme.Well.Edge(Theme.Ink7, 1), At.Sized(h: RowHeight), Flow.Row, 8, (12, 0))
    {
        new Label(Theme.Small, ConsoleOption.InWords(option.Name)),
        Kit.Spacer(),
        option switch
        {
            { IsReadOnly: true } => Readout(option),
            { ValueType.IsEnum: true } => Choice(option),
            { Range: { } range } => Slider(option, range),
            _ when option.ValueType == typeof(bool) => Switch(option),
            _ => Field(option),
        },
    }.Named(option.Name);

    static Widget Readout(ConsoleOption option) =>
        new Label(Theme.Strong.Sized(21)).As(out var text).Holding(new UIConsoleValue(option, value => text.Set($"{value.ToString()}")));

    static Widget Switch(ConsoleOption option)
    {
        var toggle = Kit.Toggle();
        toggle.Changed += on => option.Set(on);
        return toggle.Holding(new UIConsoleValue(option, value => toggle.On = (bool)value));
    }

    static Widget Slider(ConsoleOption option, NumberRangeAttribute range)
    {
        var slider = Kit.Slider(160);
        (slider.Max, slider.WholeNumbers) = (range.Steps, true);
        slider.Changed += steps => option.Set(range.ValueAt(steps));
        return new Row(16)
        {
            slider,
            Readout(option).With(text => text.MinWidth = 36),
            new UIConsoleValue(option, value => slider.Value = range.StepsTo(Convert.ToDouble(value))),
        };
    }

    static Widget Choice(ConsoleOption option)
    {
        var all = Enum.GetValues(option.ValueType!).Cast<object>().ToList();
        return new Row(8)
        {
            Turner(Icons.Left, all.Count - 1),
            Readout(option).With(text => text.MinWidth = 170),
            Turner(Icons.Right, 1),
        };

        Button Turner(Sprite icon, int steps) => Kit.IconButton(icon, 36)
            .With(button => button.Clicked += () => option.Set(all[(all.IndexOf(option.Value!) + steps) % all.Count]));
    }

    static Widget Field(ConsoleOption option)
    {
        var input = Kit.TextInput(maxLength: 9, w: 140, h: 36);
        input.Clicked += input.SelectAll;
        input.Ended += option.Set;
        return input.Holding(new UIConsoleValue(option, value => input.Value = $"{value}"));
    }
}
