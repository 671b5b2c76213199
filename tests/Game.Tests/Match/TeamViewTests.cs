namespace Zarvel.Game.Tests;

public class TeamViewTests
{
    [Theory]
    [InlineData(1, "layer 0, blue, shown, BLUE 24, same controller, goal at 25")]
    [InlineData(2, "layer 30, red, hidden, RED 34, other controller, goal at -25")]
    public void Every_kind_of_view_shows_the_local_side_alike(int team, string expected)
    {
        using var game = new TestGame();
        var controllers = Values.Names("AnimatorOverrides").Take(2).Select(name => AnimatorControllers.Named(name)!).ToArray();
        var (layered, shown) = (new SceneObject("Layered"), new SceneObject("Shown") { new TeamObjectView() });
        var (mesh, label, animator) = (new Renderer(), new Label(Theme.Strong), new Animator { Enabled = false });
        var theirs = new SceneObject("Theirs") { LocalPosition = new(0, 0, 25) };
        var ours = new SceneObject("Ours") { LocalPosition = new(0, 0, -25) };
        Scenes.Active.Add(new SceneObject("Views")
        {
            layered, shown, theirs, ours, label, new SceneObject("Others") { mesh, animator },
            new LayerTeamView { Objects = [layered] },
            new TeamMeshView { MeshRenderer = mesh, Team1Materials = [new("blue")], Team2Materials = [new("red")] },
            new TeamSign { _text = label, Team2 = new("RED", Colour.Red, Theme.H2) },
            new TeamViewAnimator { Animator = animator, Team1Controller = controllers[0], Team2Controller = controllers[1] },
            new ScoreLineController { Team1ScoreLine = theirs, Team2ScoreLine = ours },
        });
        Scenes.Active.Add(new TeamViewController());

        // Being told twice changes nothing more.
        Post(new LocalPlayerSetToTeamEvent(team, null!));
        Post(new LocalPlayerSetToTeamEvent(team, null!));

        Assert.Equal(expected, string.Join(", ",
            $"layer {layered.Layer}", mesh.SharedMaterials[0].Name, shown.Active ? "shown" : "hidden", $"{label.Text} {label.Style.Size}",
            animator.Controller == controllers[0] ? "same controller" : "other controller", $"goal at {theirs.Position.Z}"));
    }

    [Fact]
    public void A_teams_points_change_two_seconds_after_they_come_into_view()
    {
        using var test = new TestApp();
        var plate = new Panel(Theme.Hi) { new Label(Theme.Score).As(out var points) };
        plate.Add(new UIEndRoundTeamPointItem
        {
            _points = points, _background = plate, _teamBlueColor = Theme.Blue, _teamRedColor = Theme.Red, _team = Ownership.Team2,
        });
        Scenes.Active.Add(new Canvas("HUD", 0) { plate });
        Post(new YardPointsUpdatedEvent(1, 3));

        test.Run(1.9f);
        Assert.Equal("0", points.Text);
        test.Run(0.2f);
        Assert.Equal("3", points.Text);
    }
}
