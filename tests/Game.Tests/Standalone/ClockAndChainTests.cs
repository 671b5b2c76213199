/*
 * Drives the static TimeProgression with hand-made frames, and loads and unloads scenes through
 * ScenesLoader. Callbacks write into _runs or a list of words, so the order of events can be
 * compared as well as their values. xUnit makes a new instance for each test, which therefore
 * starts with its own TestApp and an empty _runs.
 */
using Zarvel.Game.Standalone.ScenesManagement;
using Zarvel.Game.Standalone.TimeSystem;

namespace Zarvel.Game.Tests;

public sealed class ClockAndChainTests : IDisposable
{
    readonly TestApp _test = new();
    readonly List<long> _runs = [];

    /// <summary>
    /// A takes its scene path from the description; Cellar has none and is still found as
    /// Scenes/Cellar.
    /// </summary>
    enum Place { [System.ComponentModel.Description("Scenes/Hall")] A, Cellar, Nowhere }

    [Fact]
    public void A_callback_gets_all_the_time_since_its_last_run_also_that_of_a_pause()
    {
        // A tick is 400 ms, so the interval of 1000 is passed at the third tick, with 1200. The
        // five ticks of the pause and the one after it arrive together as 2400. After the quit the
        // callback runs no more, yet elapsed time goes on: the 17 ticks since the first Start make
        // 6800.
        TimeProgression.Register(_runs.Add, 1000);
        Tick(5);
        TimeProgression.Start();
        Tick(6);
        TimeProgression.OnApplicationPause(true);
        Tick(5);
        TimeProgression.OnApplicationPause(false);
        Tick(1);
        TimeProgression.OnApplicationQuit();
        TimeProgression.Start();
        Tick(5);
        Assert.Equal([1200, 1200, 2400], _runs);
        Assert.Equal(6800, TimeProgression.ElapsedTime);
    }

    /// <summary>
    /// 16.5 goes to 16 and 17.5 to 18, as halves round to the even number.
    /// </summary>
    [Theory]
    [InlineData(1 / 60f, 17)]
    [InlineData(0.0165f, 16)]
    [InlineData(0.0175f, 18)]
    public void A_frame_counts_as_whole_milliseconds(float seconds, long counted)
    {
        TimeProgression.Start();
        TimeProgression.UpdateTime(seconds);
        Assert.Equal(counted, TimeProgression.ElapsedTime);
    }

    [Fact]
    public void A_catch_up_hands_over_the_time_since_a_date_and_may_not_change_the_registry()
    {
        _test.App.UtcNow = new DateTime(2030, 1, 15, 12, 0, 0, DateTimeKind.Utc);
        TimeProgression.RegisterForceUpdate(_runs.Add, 1000, default);
        TimeProgression.ForceUpdateFromLastDateActions(_test.App.UtcNow.ToLocalTime().AddSeconds(-90));
        Assert.Equal([0, 90_000], _runs);

        // Unregistering from within a callback changes the registry while it is being walked,
        // hence the exception.
        TimeProgression.Register(_ => TimeProgression.UnRegister(_runs.Add), 1);
        Assert.Throws<InvalidOperationException>(() => TimeProgression.ForceUpdateFromLastDateActions(default));
    }

    [Fact]
    public void Scenes_come_and_go_one_after_another_and_an_unknown_one_ends_the_chain()
    {
        List<string> course = [];
        Scenes.Register("Scenes/Hall", _ => course.Add("building hall"));
        Scenes.Register("Scenes/Cellar", _ => course.Add("building cellar"));
        ScenesLoader.LoadScenes([Place.A, Place.Cellar], () => course.Add("all there"), place => course.Add($"{place} there"));
        _test.Step(3);
        Assert.Equal("Hall", ScenesLoader.GetScene(Place.A)?.Name);

        // When unloading, Nowhere is only logged and the others still go; when loading, it ends
        // the chain before Cellar is built and without the final callback.
        ScenesLoader.UnloadScenes([Place.Nowhere, Place.A, Place.Cellar], () => course.Add("all gone"));
        _test.Step(3);
        _test.Expect("'Nowhere' cannot be loaded");
        ScenesLoader.LoadScenes([Place.Nowhere, Place.Cellar], () => course.Add("never"));
        _test.Step(3);
        Assert.Equal(["building hall", "A there", "building cellar", "Cellar there", "all there", "all gone"], course);
        Assert.Contains("Scene Nowhere is not loaded", _test.Logged);
        Assert.False(ScenesLoader.SceneIsLoaded(Place.Cellar));
    }

    public void Dispose() => _test.Dispose();

    static void Tick(int times)
    {
        for (var i = 0; i < times; i++)
            TimeProgression.UpdateTime(0.4f);
    }
}
