/*
 * Steps an app through tweens of `_value` and checks loops, callbacks and pauses. Every tween
 * comes from `To`, which reads and writes that field, runs linearly and is tied to `_target`, so
 * killing by target, destroying or hiding the object reaches it.
 */
namespace Zarvel.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly TestApp _test = new();
    readonly SceneObject _target = Scenes.Active.Add(new SceneObject());
    float _value;

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(1, LoopType.Restart, 0.5f, 1.5f)]
    [InlineData(1, LoopType.Restart, 9, 1)]
    [InlineData(-1, LoopType.Restart, 0.7f, 0.5f)]
    [InlineData(-1, LoopType.BackAndForth, 0.9f, 1.5f)]
    [InlineData(2, LoopType.BackAndForth, 9, 0)]
    public void A_sequence_reads_each_start_value_in_its_turn(int loops, LoopType type, float seconds, float expected)
    {
        // One pass lasts 0.6 s: up to 2, then down to 1. After 0.7 s a restarted pass is 0.1 s old
        // and gives 0.5; after 0.9 s a reversed one has gone back to 2 and down to 1.5.
        Tween.Sequence().Append(To(2, 0.4f)).Append(To(1, 0.2f)).Loops(loops, type);
        // Rounding keeps a float product just off a whole number from adding a step.
        for (var i = 0; i < MathF.Round(seconds * 10); i++)
            _test.App.Step(0.1f);
        Assert.Equal(expected, _value, 1e-3f);
    }

    [Theory]
    [InlineData("kill", "ended", 0.5f)]
    [InlineData("complete", "done ended", 1)]
    [InlineData("destroy", "ended", 0.5f)]
    [InlineData("hide", "done ended", 1)]
    public void Done_comes_only_at_the_end(string ending, string calls, float value)
    {
        List<string> heard = [];
        To(1, 1).OnDone(() => heard.Add("done")).OnEnded(() => heard.Add("ended"));
        _test.App.Step(0.5f);

        if (ending == "destroy")
            _target.Destroy();
        else if (ending == "hide")
            _target.Active = false;
        else
            Tween.Kill(_target, complete: ending == "complete");
        // A step of no time leaves the value alone; the full second after it would expose a tween
        // that is still running.
        _test.App.Step(0);
        _test.App.Step(1);
        Assert.Equal((calls, value), (string.Join(' ', heard), _value));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Only_real_time_goes_on_in_a_pause(bool real, float expected)
    {
        Time.Scale = 0;
        To(1, 0.15f).InRealTime(real);
        _test.Run(0.2f);
        Assert.Equal(expected, _value);
    }

    Tween To(float end, float seconds) => Tween.To(() => _value, value => _value = value, end, seconds, _target).With(Ease.Linear);
}
