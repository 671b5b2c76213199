using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>A match that times its frames and their pictures by the clock, to find what the player has to wait for.</summary>
sealed class TimedMatch : TestMatch
{
    const int FramesAPicture = 2;

    readonly HashSet<string> _happened = [];
    readonly Dictionary<string, (double Milliseconds, double Second)> _longest = [];
    GameWindow? _window;
    double _start;

    public TimedMatch(MatchPlan plan, Trial trial) : base(plan, trial.Seed, trial.WatchInWindow)
    {
        var self = Player.Identity.MappedNetId;
        Hear<PlayerKilledEvent>(e => e.KillerNetId == self ? "his knockout" : e.VictimNetId == self ? "his death" : "another death");
        Hear<ServerGrenadeExplosionEvent>(_ => "grenade");
        Hear<ZoneOwnershipChangedEvent>(_ => "zone");
        Hear<RoundStartedEvent>(_ => "round start");
        Hear<RoundEndedEvent>(_ => "round end");
        Hear<CanvasStateChangedEvent>(e => $"display {e.State}");
    }

    /// <summary>The longest frame for each thing that happened in one, and the longest drawing. The longest of all comes first.</summary>
    public object[] Longest =>
    [
        .. _longest.OrderByDescending(wait => wait.Value.Milliseconds)
            .Select(wait => new { with = wait.Key, milliseconds = wait.Value.Milliseconds, second = wait.Value.Second }),
    ];

    public void TimeIn(GameWindow window) => (_window, _start) = (window, Time.RealNow);

    public override void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            _happened.Clear();
            var begun = Stopwatch.GetTimestamp();
            base.Step();
            if (_window is null)
                continue;

            foreach (var what in _happened.DefaultIfEmpty("none of these"))
                Note(what, begun);
            if (Time.Frame % FramesAPicture != 0)
                continue;

            // Apart, since software that draws for a missing graphics card takes longer than most other waits.
            begun = Stopwatch.GetTimestamp();
            _window.Show();
            Note("drawing", begun);
        }
    }

    void Hear<T>(Func<T, string> nameOf) => _ = new EventLog<T>(e => _happened.Add(nameOf(e)));

    void Note(string what, long begun)
    {
        var milliseconds = Math.Round(Stopwatch.GetElapsedTime(begun).TotalMilliseconds, 1);
        if (milliseconds > _longest.GetValueOrDefault(what).Milliseconds)
            _longest[what] = (milliseconds, Math.Round(Time.RealNow - _start, 1));
    }
}
