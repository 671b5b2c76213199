/*
 * Runs small behaviour trees, written as text, in a `TestApp` and compares what their `Job` tasks
 * logged with an expected story. `Read` puts the nodes under a fixed preamble, `Start` adds a
 * runner with that tree to the active scene, and each step of the app lets the runner go on.
 * `Story` joins the logged lines with spaces. The last test never runs a tree but checks the
 * messages with which the reader refuses bad text.
 */
namespace Zarvel.Engine.Tests;

public sealed class TreeTests : IDisposable
{
    static readonly TreeVocabulary Vocabulary = new([typeof(Job)]);

    readonly TestApp _game = new();

    /// <summary>Logs "+name" as it starts and "-name" as it ends, after so many ticks.</summary>
    sealed class Job : TreeAction
    {
        /// <summary>
        /// Values without a name in the tree text fill these fields in the order of declaration, so
        /// `Job b 1 Failure` sets name, ticks and result. Reordering or renaming them breaks the
        /// trees below and the field list in an expected error.
        /// </summary>
        readonly Shared<string> _name = new();
        readonly Shared<int> _ticks = 1;
        [TreeValue] readonly TreeStatus _result = TreeStatus.Success;
        readonly Shared<bool> _disables = new();
        int _left;

        protected override void OnStart()
        {
            // Reloaded at each start, since a repeated job counts its ticks afresh.
            _left = _ticks.Value;
            Log.Info($"+{_name.Value}");
            if (_disables.Value)
                SceneObject.Need<TreeRunner>().Enabled = false;
        }

        /// <summary>
        /// The count drops before the test, so a job of 1 tick ends in its first update and one of
        /// 2 ticks runs once and ends in the second.
        /// </summary>
        protected override TreeStatus OnUpdate() => --_left > 0 ? TreeStatus.Running : _result;

        protected override void OnEnd() => Log.Info($"-{_name.Value}");
    }

    public void Dispose() => _game.Dispose();

    string Story => string.Join(' ', _game.Logged);

    static BehaviourTree Read(string nodes) => BehaviourTree.Read(
        "variable int Mode\nblock Twice Name\n Sequence\n  Job @Name\n  Job _name=@Name\ntree Test\n " + nodes.Replace("|", "\n "),
            "test", Vocabulary)["Test"];

    static TreeRunner Start(string nodes) => Scenes.Active.Add(new TreeRunner { Tree = Read(nodes) });

    /// <summary>
    /// A sequence starts its next child in the tick in which the last one ended, while a repeated
    /// branch waits for the next tick. `Forever Job a 2` therefore starts in ticks 1 and 3 and ends
    /// in ticks 2 and 4.
    /// </summary>
    [Theory]
    [InlineData("Sequence| Job a 2| Job b 1 Failure| Job c", "+a -a +b -b")]
    [InlineData("Selector| Job a 2 Failure| Job b| Job c", "+a -a +b -b")]
    [InlineData("Parallel| Job a 3| Job b", "+a +b -b -a")]
    [InlineData("Parallel| Job a 9| Job b 2 Failure", "+a +b -b -a")]
    [InlineData("Sequence| Race|  Job a 9|  Job b 2| Job c", "+a +b -b -a +c -c")]
    [InlineData("Sequence| Not Job a 1 Failure| Succeed Job b 1 Failure| Twice c", "+a -a +b -b +c -c +c -c")]
    [InlineData("Until| Job a| Job b 2 Failure", "+a -a +b -b +a -a +b -b")]
    [InlineData("Forever Job a 2", "+a -a +a -a")]
    [InlineData("Sequence| CopyInt 3 $Mode| Job a $Mode| Job b 9", "+a -a +b")]
    [InlineData("Parallel| Job a 9| Job b 9 _disables=true", "+a +b -a -b")]
    public void Four_ticks_tell_this_story(string nodes, string story)
    {
        Start(nodes);
        _game.Step(4);
        Assert.Equal(story, Story);
    }

    [Fact]
    public void A_watched_branch_takes_over_while_its_conditions_hold()
    {
        // Both jobs last 99 ticks, far longer than the test, so each "-" in the story is an abort
        // caused by a change of `Mode`.
        var runner = Start("Forever Selector| While \"alarm\"|  Not SameInt $Mode 0|  Job run 99| Job rest 99");
        _game.Step(2);
        runner.Set("Mode", 1);
        _game.Step(2);
        Assert.Equal("alarm > Job", runner.Doing);
        runner.Set("Mode", 0);
        _game.Step(2);

        Assert.Equal("+rest -rest +run -run +rest", Story);
    }

    [Fact]
    public void Stopping_aborts_the_tasks_and_keeps_the_variables()
    {
        var runner = Start("Job a 99");
        runner.Set("Mode", 5);
        _game.Step();
        runner.Enabled = false;
        // A restart of a disabled runner must start nothing, so the story still ends with the
        // abort of a.
        runner.Restart();
        _game.Step();
        Assert.Equal("+a -a", Story);

        runner.Enabled = true;
        _game.Step();
        // The new tree declares `Mode` too, yet the 5 set on the runner must outlive the exchange.
        runner.Tree = Read("Job b 99");
        _game.Step();
        Assert.Equal("+a -a +a -a +b", Story);
        Assert.Equal(5, runner.Variable<int>("Mode").Value);
    }

    [Theory]
    [InlineData("job a", "line 7: No task or block is called \"job\".")]
    [InlineData("Sequence| Job _nam=a", "line 8: Job has no field for _nam=a; it has: _name, _ticks, _result, _disables.")]
    [InlineData("Job a $Mood", "line 7: No variable is called \"Mood\".")]
    [InlineData("Job $Mode", "line 7: The variable Mode does not fit the field _name.")]
    [InlineData("Job a many", "line 7: \"many\" is no Int32.")]
    [InlineData("Not| Job a| Job b", "line 7: Not cannot have 2 children.")]
    public void What_the_reader_does_not_know_is_refused(string nodes, string reason) =>
        Assert.Equal("test, " + reason, Assert.Throws<InvalidDataException>(() => Read(nodes)).Message);
}
