namespace Zarvel.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    static readonly TextStyle Type = new(Face.Strong, 20, Colour.White) { LineHeight = 1 };

    readonly TestApp _app = new();

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData(1920, 1080, 1580, 976, 300)]
    [InlineData(1280, 720, 1053.33f, 650.67f, 200)]
    [InlineData(1600, 1200, 1316.67f, 1113.33f, 250)]
    public void Corners_keep_their_distance_on_every_screen(float width, float height, float left, float bottom, float pixelsWide)
    {
        Show(new Widget(At.TopRight(40, 24, 300, 80)).As(out var box));
        Screen.Size = new(width, height);

        Assert.Equal(left, box.ScreenRect.Min.X, 0.01f);
        Assert.Equal(bottom, box.ScreenRect.Min.Y, 0.01f);
        Assert.Equal(pixelsWide, box.ScreenRect.Size.X, 0.01f);
    }

    [Fact]
    public void A_row_follows_every_change_of_its_children_in_the_same_frame()
    {
        Show(new Row(10, At.BottomLeft(), pad: 5) { Box(100).As(out var a), Box(50).As(out var b), Box(20).As(out var c) }.As(out var row));
        (float, float) Seen() => (row.Extent.X, c.ScreenRect.Min.X);

        Assert.Equal((200, 175), Seen());
        b.Active = false;
        Assert.Equal((140, 115), Seen());
        row.Reverse = true;
        Assert.Equal((140, 5), Seen());
        a.SceneObject.Destroy();
        Assert.Equal((30, 5), Seen());
        row.Size = new(300, At.Auto);
        row.Add(Box(0).Grown());
        Assert.Equal((300, 275), Seen());
    }

    [Fact]
    public void Text_set_while_hidden_has_its_size_when_shown_and_wraps_at_its_column()
    {
        Show(new Column(at: At.Centre(120), pad: 10) { new Label(Type, "a", wrap: true).Hidden().As(out var label) }.As(out var column));
        Assert.Equal(20, column.Extent.Y);

        label.Text = "several words several words several words";
        label.Active = true;

        Assert.InRange(column.Extent.Y, 3 * 20 + 20, 6 * 20 + 20);
        Assert.All(label.Lines.ToArray(), line => Assert.InRange(line.Width, 1, 100));
        Assert.DoesNotContain(label.Lines.ToArray().Skip(1), line => label.Letters[line.First - 1].Code != ' ');
    }

    [Fact]
    public void Whole_numbers_in_a_label_have_their_thousands_apart()
    {
        var label = new Label(Type);
        label.Set(999);
        Assert.Equal("999", label.Text);
        label.Set($"{-12500} / {1234567L}, {1500.5f}");
        Assert.Equal("-12,500 / 1,234,567, 1500.5", label.Text);
    }

    [Fact]
    public void A_placed_widget_stands_on_its_pixel_under_any_parent()
    {
        Screen.Size = new(1280, 720);
        Show(new Widget(At.Centre(400, 400)) { Box(10).As(out var mark) }.With(parent => (parent.Rotation, parent.Scale) = (30, new(2))));

        mark.PlaceAt(new(100, 650));
        mark.Reanchor(Vector2.One);

        Assert.Equal(0, Vector2.Distance(new(100, 650), mark.ScreenRect.Centre), 0.01f);
    }

    [Theory]
    [InlineData("a<b>b</b>c", "abc", "20 20 20")]
    [InlineData("<size=50%>a<size=40>b</size>c</size>d", "abcd", "10 40 10 20")]
    [InlineData("a</color></b>b", "ab", "20 20")]
    [InlineData("1<2 <x>", "1<2 <x>", "20 20 20 20 20 20 20")]
    [InlineData("<color=#FF000080>a<sprite=\"unknown\" index=0>", "a", "20")]
    public void Tags_are_read(string markup, string letters, string sizes)
    {
        var label = new Label(Type, markup);
        _ = label.Extent;

        Assert.Equal(letters, string.Concat(label.Letters.ToArray().Select(letter => letter.Code)));
        Assert.Equal(sizes, string.Join(' ', label.Letters.ToArray().Select(letter => letter.Size)));
    }

    [Fact]
    public void Values_bring_no_tags()
    {
        var label = new Label(Type);
        var name = "<size=900>x";

        label.Set($"<b>{name}</b>");

        Assert.Equal(20, label.Extent.Y);
        Assert.Equal(name, string.Concat(label.Letters.ToArray().Select(letter => letter.Code)));
    }

    [Fact]
    public void Only_changes_that_show_cost_a_new_draw_list()
    {
        Show(new Row { new Label(Type, "12").As(out var shown), new Label(Type).Hidden().As(out var hidden) });
        var drawList = new InterfaceDrawList();
        Assert.True(drawList.Update());

        shown.Set(12);
        hidden.Set(7);
        Assert.False(drawList.Update());

        shown.Set(123);
        Assert.True(drawList.Update());
        Assert.Equal(3, drawList.Lists[0].Quads.Length);
    }

    static Widget Box(float width) => new(At.Sized(width, 10));

    static void Show(Widget widget) => Scenes.Active.Add(new Canvas("Test") { widget });
}
