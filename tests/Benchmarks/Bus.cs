namespace Zarvel.Benchmarks;

/// <summary>One event to eight handlers.</summary>
[MemoryDiagnoser]
public class Bus
{
    TestApp _test = null!;

    [GlobalSetup]
    public void Subscribe()
    {
        _test = new TestApp();
        for (var i = 0; i < 8; i++)
            Register(new Listener());
    }

    [GlobalCleanup]
    public void End() => _test.Dispose();

    [Benchmark]
    public void PostToEight() => Post(new YardPointsUpdatedEvent(1, 2));

    public sealed class Listener
    {
        public int Points { get; private set; }

        [Subscribe]
        public void OnPoints(YardPointsUpdatedEvent e) => Points += e.BlueTeamPoints;
    }
}
