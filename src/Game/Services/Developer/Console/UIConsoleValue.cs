namespace Zarvel.Game.Services;

/// <summary>Shows one value of the console in the widget that suits it.</summary>
public sealed class UIConsoleValue(ConsoleOption option, Action<object> show) : Component
{
    public string Name => option.Name;

    public void Refresh()
    {
        if (option.Value is { } value)
            show(value);
    }

    protected override void OnEnabled() => Refresh();
}
