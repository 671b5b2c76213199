/*
 * Gathers checks of helpers that need little or no game around them. Pure functions sit in the
 * Cases table, as pairs of the expected and the computed value. The tests after it cover screen
 * markers, saved settings, layer numbers, messages about faulty data, object pooling and time
 * scale, and those that need an app start a TestApp of their own. Tuning and Sample are small
 * assets made for these tests.
 */
namespace Zarvel.Game.Tests;

public class UtilityTests
{
    /// <summary>
    /// The helpers run while this table is being built, so one that throws spoils all rows at once.
    /// Some rows pin edge cases: 7 lies beyond the 5 end of the range 5 to 0 and is clamped to 10.
    /// ProjectPointLine stops at the end of the segment, (4, 0, 0), and gives the start if both
    /// ends are the same, whereas DistancePointLine measures to the endless line and gives 3.
    /// </summary>
    public static TheoryData<object, object> Cases => new()
    {
        {
            "1st 2nd 3rd 4th 11th 13th 21st 111st 0th",
            string.Join(' ', new[] { 1, 2, 3, 4, 11, 13, 21, 111, 0 }.Select(Numericals.EnglishOrdinalNumber))
        },
        { "-1,234", StringFormat.FormatWithCommas(-1234) },
        { "1  234  567", StringFormat.FormatWithSpace(1234567) },
        { "Sunday", DaysOfTheWeek.GetName(7) },
        { "(0, 2, 2)", Utilities.ConvertToVectorInt(new Vector3(0.4f, 1.4f, 2.4f)).ToString() },
        { -90, Maths.RoundToInt(MaldrekUtilities.AngleToNormal(Vector3.UnitZ, -Vector3.UnitX)) },
        { false, MaldrekUtilities.IsCrouchingHeight(0.9f) || MaldrekUtilities.IsCrouchingHeight(1.8f) },
        { true, Utilities.VectorAngleInArc(new(-0.1f, 1), 10, 40) },
        { false, Utilities.VectorAngleInArc(new(1, 0), 0, 170) },
        { 10f, 7f.RemapClamped(5, 0, 10, 20) },
        { "<1, 0, -2>", Whole(Utilities.RotatePointAroundPivot(new(3, 0, 0), Vector3.UnitX, new(0, 90, 0))) },
        { "<4, 0, 0>", Whole(Utilities.ProjectPointLine(new(9, 3, 0), Vector3.UnitX, new(4, 0, 0))) },
        { "<1, 0, 0>", Whole(Utilities.ProjectPointLine(new(9, 3, 0), Vector3.UnitX, Vector3.UnitX)) },
        { 3f, Utilities.DistancePointLine(new(9, 3, 0), Vector3.UnitX, new(4, 0, 0)) },
        { -1, Utilities.AngleDir(Vector3.Forward, Vector3.Left, Vector3.Up) },
        { "<2, 0, 5>", Whole(Utilities.ShiftLine(Vector3.Zero, new(0, 0, 5), 2).P2) },
        {
            "<1, 0, 1>",
            Whole(Utilities.CheckSpacesInRange([new(1, 0, 1), new(2, 0, 1), Vector3.Back], default, Vector3.UnitZ, 41).Single())
        },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Helpers_give_what_callers_rely_on(object expected, object given) => Assert.Equal(expected, given);

    /// <summary>
    /// The screen is 1920 by 1080 and the margin 40 by 30, so a point far to the right stops at
    /// 1920 - 40 = 1880. A point behind the camera goes to the bottom edge, and with snapToSides to
    /// the side as well. Z keeps the depth, negative if behind.
    /// </summary>
    [Theory]
    [InlineData(0, 10, false, 960, 540)]
    [InlineData(90, 10, false, 1880, 540)]
    [InlineData(0, -10, false, 960, 30)]
    [InlineData(-1, -10, true, 40, 30)]
    public void A_marker_stays_on_the_screen(float x, float z, bool snapToSides, float left, float bottom)
    {
        using var test = new TestApp();
        var camera = Scenes.Active.Add(new Camera());
        Assert.Equal(new Vector3(left, bottom, z), Utilities.ScreenWorldPosition(camera, new(x, 0, z), new(40, 30), snapToSides));
        Assert.Equal(camera.ToScreen(new(1, 0, 10)).X - 960, Utilities.PixelsPerUnit(camera, 10), 0.01f);
    }

    [Fact]
    public void Saved_settings_come_back_and_keep_their_first_values()
    {
        using var test = new TestApp();
        var first = new Tuning { Speed = 1 };
        // The first Init stores 1 as the default. The second instance has the same name, so its
        // Init loads the saved 2, and LoadDefault brings back 1 and not its own 3.
        first.Init();
        first.Speed = 2;
        first.Save();

        var next = new Tuning { Speed = 3 };
        next.Init();
        Assert.Equal(2, next.Speed);
        next.LoadDefault();
        Assert.Equal(1, next.Speed);
    }

    /// <summary>
    /// GetRawConstantValue works on constants only, so every public field of GameLayers must be a
    /// const. A layer that is missing on either side fails too.
    /// </summary>
    [Fact]
    public void Layers_have_the_numbers_that_the_data_gives_them() => Assert.Equal(
        Values.Get<Dictionary<string, int>>("Layers"),
        typeof(GameLayers).GetFields().ToDictionary(layer => layer.Name, layer => (int)layer.GetRawConstantValue()!));

    /// <summary>
    /// Row and Direction come from the base record and are accepted as fields, so the first row
    /// complains of "Sped" alone. Places[1] counts from zero and names the second entry.
    /// </summary>
    [Theory]
    [InlineData("""{"Row": "b2", "Sped": 1}""", "Sample: Sample has no field Sped.")]
    [InlineData("""{"Speed": "fast"}""", """Sample.Speed: expected a number, found "fast".""")]
    [InlineData("""{"Places": [[1, 2, 3], [1, 2]]}""", "Sample.Places[1]: expected 3 numbers.")]
    [InlineData("""{"Direction": "Up"}""", """Sample.Direction: expected one of Vertical, Horizontal, found "Up".""")]
    [InlineData("{\n\"Speed\" 1}", "line 2: this is no JSON.")]
    public void A_mistake_in_the_data_is_told_with_its_place(string json, string message)
    {
        var reader = new ValueReader("sample.json");
        var error = Assert.Throws<DataException>(() => reader.Read(typeof(Sample), DataFiles.Parse(json, "sample.json"), "Sample"));
        Assert.StartsWith($"Data/sample.json, {message}", error.Message);
    }

    [Fact]
    public void An_object_released_by_hand_is_not_taken_from_its_next_user()
    {
        using var test = new TestApp();
        var template = new Template("Hole", () => new SceneObject());
        var first = PoolManager.SpawnObject(template);
        PoolManager.ScheduleRelease(first, 1);
        // The release planned for one second later is still pending here. It must lapse, because
        // the same object is handed out again at once.
        PoolManager.ReleaseObject(first);

        Assert.Same(first, PoolManager.SpawnObject(template));
        var second = PoolManager.SpawnObject(template);
        // The counterpart: a planned release that nobody forestalls does take effect, so second is
        // inactive after two seconds.
        PoolManager.ScheduleRelease(second, 1);
        test.Run(2);
        Assert.Equal((true, false), (first.Active, second.Active));
    }

    [Fact]
    public void Slow_motion_waits_for_the_end_of_a_pause()
    {
        using var test = new TestApp();
        new TimeScaleController().Initialize();
        TimeManager.Pause("tutorial");
        // The round summary asks for slow motion during the pause. The scale must stay 0 until
        // Unpause, which then applies 0.25 at once, without another frame.
        Post(new GamePhaseChangedEvent(GamePhase.RoundSummary));
        test.Run(1);
        Assert.Equal(0, Time.Scale);

        TimeManager.Unpause("tutorial");
        Assert.Equal(0.25f, Time.Scale);
    }

    /// <summary>
    /// Rounds away small errors of calculation. Adding zero turns -0 into 0, which would otherwise
    /// be printed as "-0".
    /// </summary>
    static string Whole(Vector3 point) => (Vector3.Round(point) + Vector3.Zero).ToString();

    sealed class Tuning() : SettingsAssetSaveAble("Tuning")
    {
        public int Speed { get; set; }
    }

    sealed record Sample : GoogleSheetSettingsObject
    {
        public float Speed { get; init; }

        public Vector3[] Places { get; init; } = [];
    }
}
