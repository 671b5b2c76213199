namespace Zarvel.Testing;

/// <summary>Works the developer console as a person does: by its key, its tabs and the pointer.</summary>
public sealed class ConsoleHand(TestApp game)
{
    public DebugConsole Console => game.App.Context.Get<DebugConsole>();

    /// <summary>What the last option has logged, as the console shows it.</summary>
    public string Answer => Panel._answerText.Text;

    static UIDebugConsole Panel => Scenes.Find<UIDebugConsole>()!;

    public void Open(DebugConsolePage page)
    {
        if (!Console.IsOpen)
            game.Tap(DebugConsole.Key);

        var tab = Panel._tabs.Children.OfType<Button>().Single(tab => tab.Text.Text == UIDebugConsole.TitleOf(page));
        if (!tab.Selected)
            game.Click(tab);
    }

    public void Close()
    {
        if (Console.IsOpen)
            game.Tap(DebugConsole.Key);
    }

    public void Press(string option) => game.Click(Reach(option));

    /// <summary>Flips a switch, turns a choice on, moves a slider to another place or types a number.</summary>
    public void Change(string option, string typed = "2")
    {
        var row = Reach(option);
        if (row.Get<Slider>(In.Children) is { } slider)
        {
            var (bar, share) = (slider.ScreenRect, slider.Normalised < 0.5f ? 0.7f : 0.3f);
            game.Click(bar.Min + bar.Size * new Vector2(share, 0.5f));
            return;
        }

        var button = row.SceneObject.GetAll<Button>(In.Children)[^1];
        game.Click(button);
        if (button is not TextInput)
            return;

        typed.ToList().ForEach(Controls.Type);
        game.Tap("Enter");
    }

    public string Shown(string option) => Reach(option).SceneObject.GetAll<Label>(In.Children)[^1].Text;

    Widget Reach(string option)
    {
        Open(Console.Pages.Single(page => ConsoleOption.Of(page).Exists(each => each.Name == option)));
        var widget = Panel._options.SceneObject.GetAll<Widget>(In.Children).Single(widget => widget.SceneObject.Name == option);
        Panel._options.CentreOn(widget);
        return widget;
    }
}
