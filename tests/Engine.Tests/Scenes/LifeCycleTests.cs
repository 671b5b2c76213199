namespace Zarvel.Engine.Tests;

public sealed class LifeCycleTests : IDisposable
{
    readonly TestApp _test = new();
    readonly List<string> _heard = [];

    public void Dispose() => _test.Dispose();

    [Fact]
    public void A_copy_can_be_set_up_between_its_creation_and_its_start()
    {
        var template = new Template<Probe>("Pair", () =>
            new SceneObject { new Probe("a", _heard), new SceneObject { new Probe("b", _heard) } });
        var probe = template.Create(active: false);
        Assert.Equal("", Heard());

        probe.SceneObject.Active = true;
        Assert.Equal("a created, b created, a enabled, b enabled", Heard());

        _test.Step();
        Assert.Equal("a started, b started, a step, b step", Heard());

        probe.SceneObject.Active = false;
        probe.SceneObject.Active = true;
        _test.Step();
        Assert.Equal("a disabled, b disabled, a enabled, b enabled, a step, b step", Heard());
    }

    [Fact]
    public void What_is_destroyed_leaves_at_once_and_ends_with_the_frame()
    {
        var list = Scenes.Active.Add(new SceneObject());
        var row = list.Add(new SceneObject()).Add(new Probe("row", _heard));
        Assert.Single(Scenes.Live<Probe>().ToArray());
        Heard();

        list.DestroyChildren();
        Assert.Empty(list.Children);
        Assert.Null(Scenes.Find<Probe>());
        Assert.True(Scenes.Live<Probe>().IsEmpty && row.Exists());

        _test.Step();
        Assert.Equal("row disabled, row destroyed", Heard());
        Assert.False(row.Exists());
    }

    [Fact]
    public void A_step_that_throws_leaves_the_others_running_in_the_order_of_their_creation()
    {
        _test.Expect(nameof(InvalidOperationException));
        var first = Scenes.Active.Add(new Probe("first", _heard) { Enabled = false, Throws = true });
        Scenes.Active.Add(new Probe("second", _heard));
        _test.Step();
        first.Enabled = true;
        Heard();

        _test.Step(2);
        Assert.Equal("first started, first step, second step, first step, second step", Heard());
        Assert.Equal(2, _test.Errors.Count());
    }

    [Fact]
    public void A_held_load_lets_the_old_scene_run_and_ends_it_before_the_new_one_is_built()
    {
        Scenes.Register("Scenes/Next", scene => scene.Add(new Probe("new", _heard)));
        Scenes.Active.Add(new Probe("old", _heard));
        var kept = Scenes.Active.Add(new Probe("kept", []));
        kept.SceneObject.Keep();
        var load = Scenes.Load("Next");
        load.Hold = true;
        _test.Step(300);
        Assert.Equal((0.9f, "old step"), (load.Progress, _heard[^1]));
        Heard();

        load.Hold = false;
        _test.Step();
        Assert.Equal("old disabled, old destroyed, new created, new enabled, new started, new step", Heard());
        Assert.True(load.IsDone && kept.IsLive && Scenes.Active.Path == "Scenes/Next");
    }

    [Fact]
    public void A_scene_that_was_to_join_the_old_one_does_not_join_the_new()
    {
        Scenes.Register("Next", _ => { });
        Scenes.Register("Room", _ => { });

        Scenes.Load("Next");
        Scenes.Load("Room", LoadMode.Add);
        _test.Step(2);

        Assert.Equal((true, false), (Scenes.IsLoaded("Next"), Scenes.IsLoaded("Room")));
    }

    [Theory]
    [InlineData(1f, 45, 45)]
    [InlineData(0.25f, 180, 45)]
    [InlineData(0f, 0, 45)]
    public void Routines_wait_in_scaled_or_real_time(float scale, int scaledFrames, int realFrames)
    {
        var probe = Scenes.Active.Add(new Probe("", []));
        Time.Scale = scale;
        var (scaled, real) = (0, 0);
        probe.Run(After(Wait.Seconds(1), () => scaled = Time.Frame));
        probe.Run(After(Wait.RealSeconds(1), () => real = Time.Frame));
        probe.Enabled = false;

        _test.Step(200);
        Assert.Equal((scaledFrames, realFrames), (scaled, real));
    }

    [Theory]
    [InlineData(null, new[] { 5, 10, 15, 20 })]
    [InlineData(0f, new[] { 1, 6, 11, 16 })]
    [InlineData(0.3f, new[] { 14, 19 })]
    public void An_interval_may_begin_with_another_wait(float? first, int[] dueFrames)
    {
        var interval = first is { } seconds ? new Interval(seconds) : default;
        var due = new List<int>();
        for (var frame = 1; frame <= 20; frame++)
        {
            _test.Step();
            if (interval.IsDue(every: 0.1f))
                due.Add(frame);
        }

        Assert.Equal(dueFrames, due);
    }

    [Fact]
    public void A_routine_ends_with_its_object_and_who_waits_for_it_goes_on()
    {
        var inner = Scenes.Active.Add(new Probe("", []));
        var cut = inner.Run(After(Wait.Seconds(0), () => _heard.Add("cut")));
        Scenes.Active.Add(new Probe("", [])).Run(After(Wait.For(cut), () => _heard.Add("waiter")));

        inner.SceneObject.Active = false;
        inner.SceneObject.Active = true;
        _test.Step(3);
        Assert.Equal("waiter", Heard());
    }

    [Fact]
    public void A_child_follows_its_parent_and_can_keep_its_place_when_it_leaves()
    {
        var parent = new SceneObject { Position = new(1, 0, 0), LocalScale = new(2) };
        var child = parent.Add(new SceneObject { LocalPosition = Vector3.Forward });
        Assert.Equal(new(1, 0, 2), child.Position);

        parent.Angles = new(0, 90, 0);
        child.SetParent(null, keepWorldPose: true);
        Assert.True(child.LocalPosition.Same(new(3, 0, 0)) && child.Forward.Same(Vector3.Right));
    }

    static IEnumerator<Wait> After(Wait wait, Action then)
    {
        yield return wait;
        then();
    }

    string Heard()
    {
        var heard = string.Join(", ", _heard);
        _heard.Clear();
        return heard;
    }

    sealed class Probe(string name, List<string> heard) : Component, IFrameStep
    {
        public bool Throws { get; init; }

        public void FrameStep()
        {
            heard.Add($"{name} step");
            if (Throws)
                throw new InvalidOperationException();
        }

        protected override void OnCreated() => heard.Add($"{name} created");

        protected override void OnEnabled() => heard.Add($"{name} enabled");

        protected override void OnStarted() => heard.Add($"{name} started");

        protected override void OnDisabled() => heard.Add($"{name} disabled");

        protected override void OnDestroyed() => heard.Add($"{name} destroyed");
    }
}
