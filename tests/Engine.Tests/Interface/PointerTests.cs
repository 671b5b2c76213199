namespace Zarvel.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    static readonly Vector2 Middle = new(960, 540);

    readonly TestApp _app = new();
    readonly List<string> _heard = [];

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Rays_go_front_to_back_and_lifted_cards_stay_in_their_canvas()
    {
        Scenes.Active.Add(new Canvas("Dialogue", 102) { Button("scrim") }.As(out var dialogue));
        Scenes.Active.Add(new Canvas("Heroes", 101)
        {
            Button("103").With(b => b.Order = 103),
            Button("102").With(b => b.Order = 102),
            Button("plain"),
        });
        Assert.Equal(["scrim", "103", "102", "plain"], Hits());

        dialogue.Interactable = false;
        Click(Middle);
        Assert.Empty(_heard);

        dialogue.BlocksRays = false;
        Click(Middle);
        Assert.Equal(["103"], _heard);
    }

    [Fact]
    public void A_masked_row_is_not_hit_and_a_drag_is_no_click()
    {
        var rows = new Column { Enumerable.Range(0, 10).Select(i => Button($"row {i}")) };
        Scenes.Active.Add(new Canvas("List") { new Scroll(rows, At.Centre(100, 100)).As(out var scroll) });

        Click(Middle - new Vector2(0, 100));
        Click(Middle, to: Middle + new Vector2(0, 40));
        Assert.Empty(_heard);
        Assert.InRange(scroll.Value.Y, 0.5f, 0.96f);

        scroll.Velocity = default;
        scroll.CentreOn(rows.Children.ElementAt(7));
        Click(Middle);
        Assert.Equal(["row 7"], _heard);
    }

    [Theory]
    [InlineData(true, "close pay pay")]
    [InlineData(false, "close")]
    public void A_double_click_does_not_reach_what_its_first_click_has_uncovered(bool takesDoubleClicks, string heardAfterAMoment)
    {
        Scenes.Active.Add(new Canvas("Menu") { Button("pay").With(pay => pay.TakesDoubleClicks = takesDoubleClicks) });
        Scenes.Active.Add(new Canvas("Dialogue", 1) { Button("close").As(out var close) });
        close.Clicked += () => close.SceneObject.Active = false;

        Click(Middle);
        Click(Middle);
        Assert.Equal(["close"], _heard);

        _app.Run(0.3f);
        Click(Middle);
        Click(Middle);
        Assert.Equal(heardAfterAMoment.Split(' '), _heard);
    }

    [Fact]
    public void A_lift_clicks_before_the_finger_notices_and_a_locked_cursor_does_neither()
    {
        Scenes.Active.Add(new Canvas("Hud") { Button("click") });
        Controls.FingerDown += _ => _heard.Add("down");
        Controls.FingerTap += _ => _heard.Add("tap");
        Controls.FingerUp += _ => _heard.Add("up");

        Click(Middle);
        Cursor.Locked = true;
        Click(Middle);

        Assert.Equal(["down", "click", "tap", "up"], _heard);
    }

    [Theory]
    [InlineData(0.1f, 30, "tap", "click")]
    [InlineData(0.5f, 0, "click")]
    [InlineData(0.5f, 30)]
    public void A_slow_press_is_a_click_as_long_as_it_stays_in_place(float seconds, float pixels, params string[] heard)
    {
        Controls.FingerTap += _ => _heard.Add("tap");
        Controls.FingerClick += _ => _heard.Add("click");

        Controls.Point(0, Middle, down: true);
        _app.Run(seconds / 2);
        Controls.Point(0, Middle + new Vector2(pixels, 0), down: true);
        _app.Run(seconds / 2);
        Controls.Point(0, Middle, down: false);
        _app.Step();

        Assert.Equal(heard, _heard);
    }

    [Fact]
    public void A_grip_at_the_end_of_its_slider_can_be_grabbed_by_its_outer_half()
    {
        var slider = new Slider(new Widget(), new Panel(ButtonStyle.Bare.Rest), new Widget(At.Centre(20, 20)), At.Centre(200, 20)) { Value = 1 };
        Scenes.Active.Add(new Canvas("Settings") { slider });

        Click(Middle + new Vector2(105, 0), to: Middle);

        Assert.Equal(0.5f, slider.Value, 2);
    }

    [Fact]
    public void A_tap_between_two_frames_is_pressed_and_then_released()
    {
        Controls.Define("Ahead", new NamedAxis { Negative = "S", Positive = "W" });
        Controls.Define("Look", new NamedAxis { Mouse = "X", PerPixel = 0.5f });
        Controls.Set("S", true);
        Controls.Set("S", false);
        Controls.MoveMouse(new(4, 9));
        Controls.MoveMouse(new(2, 9));

        Assert.Equal((true, false, -1, 3), Step());
        Assert.Equal((false, true, 0, 0), Step());
        Assert.Equal((false, false, 0, 0), Step());

        (bool, bool, float, float) Step()
        {
            _app.Step();
            return (Controls.Pressed("S"), Controls.Released("S"), Controls.Axis("Ahead"), Controls.Axis("Look"));
        }
    }

    Button Button(string name) =>
        new Button(ButtonStyle.Bare, at: At.Sized(100, 100)).Named(name).With(b => b.Clicked += () => _heard.Add(name));

    static IEnumerable<string> Hits()
    {
        List<Widget> hits = [];
        Canvases.Raycast(Middle, hits);
        return hits.Select(hit => hit.SceneObject.Name);
    }

    void Click(Vector2 pixel, Vector2? to = null)
    {
        foreach (var (at, down) in new[] { (pixel, true), (to ?? pixel, true), (to ?? pixel, false) })
        {
            Controls.Point(0, at, down);
            _app.Step();
        }
    }
}
