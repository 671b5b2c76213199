/*
 * Tests how ActivityManager stacks screens: which is resumed, which are hidden and what drawing
 * order each one gets. The constructor registers four templates and loads a scene with the manager
 * in it. Tests then play short scripts through Do, which performs one step and lets frames pass,
 * and Describe turns each screen that is left into text.
 */
namespace Zarvel.Game.Tests;

public sealed class ScreenStackTests : IDisposable
{
    readonly TestGame _game = new();
    /// <summary>
    /// The expected texts rely on the screens being listed in the order in which they were first
    /// opened.
    /// </summary>
    readonly Dictionary<string, Activity> _screens = [];
    readonly ActivityManager _manager;

    public ScreenStackTests()
    {
        // A and C are opaque pages, which hide what lies beneath them. B and D are dialogs, which
        // leave it visible, and D also ignores the back key.
        Resources.Add(new Template("A", () => new Page("Opaque").SceneObject));
        Resources.Add(new Template("B", () => new Dialog().SceneObject));
        Resources.Add(new Template("C", () => new Page("Opaque").SceneObject));
        Resources.Add(new Template("D", () => new Dialog(closeOnBack: false).SceneObject));
        Scenes.Register("Stack", scene => scene.Add(new CommonSceneInstaller()));
        Scenes.Load("Stack");
        _game.Step(2);
        _manager = Scenes.Active.Context.Get<ActivityManager>();
    }

    public void Dispose() => _game.Dispose();

    // +X opens, -X finishes, !X shows again, esc is the back key, a dot lets all fades end.
    [Theory]
    [InlineData("+A +B +C .", "A Paused 101 hidden, B Paused 102 hidden, C Resumed 103")]
    [InlineData("+A +B +C . -C .", "A Paused 101 hidden, B Resumed 102")]
    [InlineData("+A +B .", "A Paused 101, B Resumed 102")]
    [InlineData("+A +B . !A !B .", "A Paused 101, B Resumed 102")]
    [InlineData("+A +B +C . -B . +D .", "A Paused 101 hidden, C Paused 103, D Resumed 104")]
    [InlineData("+A +B +C . -C -B . +D .", "A Paused 101, D Resumed 102")]
    [InlineData("+B . -B !B .", "B Resumed 101")]
    [InlineData("esc +A +B . esc .", "A Resumed 101")]
    [InlineData("+A +D . esc .", "A Paused 101, D Resumed 102")]
    public void Screens_stack_hide_and_take_their_orders(string script, string expected)
    {
        // Transitions must not care that the game stands still.
        Time.Scale = 0;

        foreach (var step in script.Split(' '))
            Do(step);

        // Orders start at 101, and a new screen goes one above the highest still open. With B
        // closed under C at 103, D gets 104; with both closed, it gets 102.
        Assert.Equal(expected, string.Join(", ", _screens.Values.Where(screen => screen.Exists()).Select(Describe)));
    }

    [Fact]
    public void A_screen_that_closes_as_it_starts_goes_away()
    {
        var screen = _manager.PreCreate("B");
        // Finish is called from within the screen's own start, before it has been fully shown.
        screen.OnStart += screen.Finish;

        screen.Show();
        _game.Run(1);

        Assert.False(screen.Exists());
        Assert.Null(Scenes.Active.Context.Find<Camera>("MainCamera"));
    }

    [Fact]
    public void An_unknown_path_leaves_the_stack_alone()
    {
        Do("+A");

        Assert.Throws<KeyNotFoundException>(() => _manager.Create("Nothing"));
        // The failed Create must not have paused A.
        Assert.Equal(ActivityState.Resumed, _manager.GetTop()!.State);
    }

    [Fact]
    public void A_screen_may_open_the_next_as_it_finishes()
    {
        Do("+B");
        // D is opened while B is still being taken off the stack, and must end up resumed all the
        // same.
        _screens["B"].OnFinish += () => Do("+D");

        Do("-B");

        Assert.Equal((ActivityState.Finished, ActivityState.Resumed), (_screens["B"].State, _screens["D"].State));
    }

    void Do(string step)
    {
        var name = step[1..];
        if (step[0] == '+')
            _screens[name] = _manager.Create(name);
        if (step[0] == '-')
            _screens[name].Finish();
        if (step[0] == '!')
            _screens[name].Show();
        // Set on every step, so the key is let go again by the step after "esc".
        Controls.Set("Escape", step == "esc");
        // Twenty frames are enough for the fades to end; other steps take one, so actions can
        // overlap a running fade.
        _game.Step(step == "." ? 20 : 1);
    }

    static string Describe(Activity screen) =>
        $"{screen.SceneObject.Name} {screen.State} {screen.CanvasGroup.Order}{(screen.SceneObject.Active ? "" : " hidden")}";
}
