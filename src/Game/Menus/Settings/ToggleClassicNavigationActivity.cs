namespace Zarvel.Game.Menus;

/// <summary>Switches groups of on-screen buttons on and off, until the game ends or the scheme changes.</summary>
public sealed class ToggleClassicNavigationActivity : Component
{
    public const string Path = "UI/Activities/ToggleClassicNavigationActivity";

    public required Button _allButton;
    public required Button _noneButton;

    /// <summary>A row with a label and a toggle.</summary>
    public required Template<Widget> _itemTemplate;

    public required Widget _itemContainer;
    public required ToggleClassicNavigationItem[] _toggleItems;

    readonly List<Toggle> _toggles = [];

    protected override void OnStarted()
    {
        _allButton.Clicked += () => SetAll(true);
        _noneButton.Clicked += () => SetAll(false);
        foreach (var item in _toggleItems)
        {
            var row = _itemTemplate.Create(_itemContainer.SceneObject).SceneObject;
            row.Need<Label>(In.Children).Text = item.Name;
            var toggle = row.Need<Toggle>(In.Children);
            toggle.On = item.ToggleTypes.All(NavigationManager.ButtonIsActive);
            toggle.Changed += on => Apply(item, on);
            _toggles.Add(toggle);
        }
    }

    void SetAll(bool on)
    {
        _toggles.ForEach(toggle => toggle.On = on);
        Array.ForEach(_toggleItems, item => Apply(item, on));
    }

    static void Apply(ToggleClassicNavigationItem item, bool on) =>
        Array.ForEach(item.ToggleTypes, type => NavigationManager.SetButtonActive(type, on));

    /// <summary>The kinds of button that one switch stands for.</summary>
    public sealed record ToggleClassicNavigationItem(string Name, ClassicNavigationButtonType[] ToggleTypes);
}
