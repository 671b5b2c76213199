/*
 * Turns the list of pages that the console hands over into tabs, and the chosen page into one
 * widget group per category. While the panel is hidden, List only stores the pages; enabling the
 * panel draws the tabs. Each use of an option is bracketed by Listen and ShowOutcome, which
 * collect the log lines written in between, while a page's PropertyChanged rereads a single value.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's panel: a tab for each page, the chosen page's options, and what the last of them has logged.</summary>
public sealed class UIDebugConsole : Component
{
    public required Widget _tabs;
    public required Scroll _options;
    public required Scroll _answer;
    public required Label _answerText;
    public required Func<string, Button> _makeTab;
    public required Func<string, IEnumerable<ConsoleOption>, Widget> _makeCategory;

    readonly List<string> _logged = [];
    readonly List<UIConsoleValue> _values = [];
    IReadOnlyList<DebugConsolePage> _pages = [];
    DebugConsolePage? _shown;

    /// <summary>"DebugConsoleLootBoxOptions" is called "Loot Box".</summary>
    public static string TitleOf(DebugConsolePage page) =>
        ConsoleOption.InWords(page.GetType().Name.Replace("DebugConsole", "").Replace("Options", "").Replace("Manager", ""));

    public void List(IReadOnlyList<DebugConsolePage> pages)
    {
        _pages = pages;

        // A page that has gone must not keep its scene alive while the console is closed.
        if (!pages.Contains(_shown))
            ShowPage(null);
        if (IsLive)
            ShowTabs();
    }

    protected override void OnEnabled()
    {
        Controls.PointerForced = true;
        ShowTabs();
    }

    protected override void OnDisabled() => Controls.PointerForced = false;

    void ShowTabs()
    {
        // Pages without options get no tab, and the page with the most options comes first.
        List<DebugConsolePage> pages =
        [
            .. from page in _pages
               let count = ConsoleOption.Of(page).Count
               where count > 0
               orderby count descending
               select page,
        ];
        _tabs.SceneObject.DestroyChildren();
        foreach (var page in pages)
        {
            var tab = _makeTab(TitleOf(page));
            tab.Clicked += () => Choose(page);
            _tabs.Add(tab);
        }

        // Keeps the shown page when the tabs are rebuilt; otherwise the fullest page opens, or
        // none if the list is empty.
        Choose(_shown ?? pages.FirstOrDefault());
    }

    void Choose(DebugConsolePage? page)
    {
        // Rebuilt tabs need marking even if the page is the same, but its options are only rebuilt
        // when it changes.
        foreach (var tab in _tabs.Children.OfType<Button>())
            tab.Selected = page is not null && tab.Text.Text == TitleOf(page);
        if (page != _shown)
            ShowPage(page);
    }

    void ShowPage(DebugConsolePage? page)
    {
        _options.Content.Position = default;
        // Must come before _shown is replaced, or the old page would go on calling this panel. The
        // options need no such step, as each showing makes new ones.
        _shown?.PropertyChanged -= Refresh;
        _shown = page;
        _options.Content.SceneObject.DestroyChildren();
        _values.Clear();
        if (page is null)
            return;

        page.PropertyChanged += Refresh;
        var options = ConsoleOption.Of(page);
        foreach (var option in options)
        {
            option.Using += Listen;
            option.Used += ShowOutcome;
        }

        foreach (var category in options.GroupBy(option => option.Category))
        {
            var group = _makeCategory(category.Key, category);
            _options.Content.Add(group);
            _values.AddRange(group.SceneObject.GetAll<UIConsoleValue>(In.Children, inactive: true));
        }
    }

    void Refresh(string property) => _values.Find(value => value.Name == property)?.Refresh();

    void Listen()
    {
        _logged.Clear();
        // Attached only for the length of one use, so lines logged later are not shown as its
        // answer.
        App.Current.Log.Written += Hear;
    }

    void Hear(LogEntry entry) => _logged.Add(entry.IsError ? $"<color=red>{Label.Plain(entry.Text)}</color>" : entry.Text);

    /// <summary>One option often changes what another shows, so all are read again.</summary>
    void ShowOutcome()
    {
        App.Current.Log.Written -= Hear;
        _answerText.SetMarkup(string.Join('\n', _logged));
        _answer.Value = Vector2.UnitY;
        // An option may have hidden the console itself; the value widgets then reread when they
        // are enabled again.
        if (IsLive)
            _values.ForEach(value => value.Refresh());
    }
}
