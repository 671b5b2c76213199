namespace Zarvel.Game.Tests;

public class ScreenFitTests
{
    public static TheoryData<Home> Homes => [.. Enum.GetValues<Home>()];

    [Theory]
    [MemberData(nameof(Homes))]
    public void Every_screen_opens_in_its_home_and_fits_every_screen_size(Home home)
    {
        using var tour = new ScreenTour(home);

        Assert.All(tour.Stations(), _ =>
        {
            Assert.NotEmpty(((Canvas)tour.Game.Get<ActivityManager>().GetTop()!.CanvasGroup).BackToFront.OfType<Label>());
            Assert.All(LayoutFaults.Find(), Assert.Fail);
        });
    }

    [Fact]
    public void The_rooms_of_the_career_fit_every_screen_size()
    {
        using var tour = new RoomTour();

        Assert.All(tour.Stations(), _ => Assert.All(LayoutFaults.Find(), Assert.Fail));
    }

    [Fact]
    public void Every_screen_that_the_game_names_has_its_row()
    {
        var named =
            from type in typeof(Activity).Assembly.GetTypes()
            from method in type.GetMethods(BindingTests.Declared)
            from word in MethodWords.Of(method)
            where word.StartsWith("\"UI/Activities/") && !word.EndsWith("/\"")
            select word.Trim('"');

        Assert.Contains(ConfirmationActivity.Path, named);
        Assert.All(named.Except(Screens.All.Select(screen => screen.Path)), path => Assert.Fail($"Add {path} to the table in Screens.cs."));
    }

    [Fact]
    public void A_second_row_for_a_screen_is_refused() => Assert.Contains(
        Screens.All[0].Path, Assert.Throws<InvalidOperationException>(() => Screens.Distinct([.. Screens.All, Screens.All[0]])).Message);

    [Fact]
    public void The_proof_reader_sees_each_kind_of_fault()
    {
        using var game = new TestGame();
        Scenes.Active.Add(new Canvas("Bad")
        {
            new Label(Theme.Body, "too long for this", At.TopLeft(0, 0, 40)),
            new Label(Theme.Body, "gone", At.TopRight(-20)),
            new Panel(Theme.Card, At.Bottom(100, 20, 20)) { new Label(Theme.Body, "spills") },
            new Label(Theme.Body, "one"),
            new Label(Theme.Body, "two"),
        });

        Assert.Equal(
            ["\"too long for this\" is cut", "\"gone\" is off the screen", "\"spills\" is off its plate", "\"two\" lies on \"one\""],
            LayoutFaults.Find().Select(fault => fault.Split(": ")[1]).Distinct());
    }

    [Theory]
    [InlineData("Bad D 1 2", "a number, found nothing")]
    [InlineData("Bad D 1 2 3 | D 1 2 3 - D 1 1 1", "the same operator as before")]
    [InlineData("Bad (D 1 2 3", "a closing bracket")]
    public void A_mistake_in_an_icon_names_its_line(string recipe, string expected)
    {
        var message = Assert.Throws<DataException>(() => IconRecipe.ReadAll("icons.txt", ["# head", recipe]).ToList()).Message;

        Assert.StartsWith("Data/icons.txt, line 2: expected", message);
        Assert.Contains(expected, message);
    }
}
