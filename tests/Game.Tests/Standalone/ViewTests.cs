/*
 * Runs UIViewLoader and UIViewController with small views that write each hook call into Heard.
 * Loading registers a view, after which it is shown and hidden by its type; the expected lists
 * therefore check both the order of the hooks and which of several views is reached.
 */
using Zarvel.Game.Standalone.Views;

namespace Zarvel.Game.Tests;

public class ViewTests
{
    [Fact]
    public void The_first_loaded_view_of_exactly_a_type_is_shown_with_its_last_data()
    {
        using var test = new TestApp();
        Note derived = new FancyNote(), first = new(), second = new();
        Resources.Add(new Template("UI/Note", () => new SceneObject { first }));
        Scenes.Active.Add(derived);
        UIViewLoader.LoadViewFromScene<FancyNote>();
        // The async load ends only in the next step, and its callback loads second after first.
        // Calls for Note thus reach first, and neither second nor the derived view that was loaded
        // before both.
        UIViewLoader.LoadViewFromResources<Note>("UI/Note", derived.SceneObject, async: true, () => UIViewController.LoadView(second));
        Assert.Empty(first.Heard);
        test.Step();

        UIViewController.ShowView<Note>(new Words("hello"));
        UIViewController.HideView<Note>();
        UIViewController.ShowView<Note>();
        // Unloaded before HideAllViews, first hears "removed" and no further "hidden".
        UIViewController.UnloadView(first);
        UIViewController.HideAllViews();
        Assert.Equal(["added", "hello", "hidden", "hello", "removed"], first.Heard);
        Assert.All([derived, second], view => Assert.Equal(["added", "hidden"], view.Heard));
    }

    [Fact]
    public void Mistakes_are_logged_and_reach_no_hook()
    {
        using var test = new TestApp();
        string[] errors = ["isn't loaded", "is already loaded", "Invalid data type", "No view of type", "from scene", "from UI/None"];
        test.Expect(errors);
        var note = new Note();

        UIViewController.UnloadView(note);
        UIViewController.LoadView(note);
        UIViewController.LoadView(note);
        Assert.Throws<InvalidCastException>(() => UIViewController.ShowView<Note>(new Other()));
        UIViewController.HideView<FancyNote>();
        UIViewLoader.LoadViewFromScene<Note>();
        // Were note.Show called despite the failed load, Heard would gain a null entry.
        UIViewLoader.LoadViewFromResources<Note>("UI/None", null, async: true, note.Show);
        test.Step();
        // Compares pair by pair, so the errors must agree in number and order, though each only by
        // a part of its text.
        Assert.Equal(errors, test.Errors, (expected, logged) => logged.Contains(expected));
        Assert.Equal(["added"], note.Heard);
    }

    sealed record Words(string Text) : IViewData;

    sealed record Other : IViewData;

    class Note : UIViewBase<Words>
    {
        public List<string?> Heard { get; } = [];

        protected override void OnShow() => Heard.Add(ViewData?.Text);
        protected override void OnHide() => Heard.Add("hidden");
        protected override void OnAdded() => Heard.Add("added");
        protected override void OnRemoved() => Heard.Add("removed");
    }

    sealed class FancyNote : Note;
}
