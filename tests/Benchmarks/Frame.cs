namespace Zarvel.Benchmarks;

/// <summary>A whole headless frame of a fight of eight bots. Each iteration plays the same minute of the same match.</summary>
[MemoryDiagnoser]
public class Frame
{
    const int Frames = 45 * 60;

    BotMatch _match = null!;

    [IterationSetup]
    public void Host()
    {
        _match = new BotMatch(seed: 1);
        _match.RunUntil(() => _match.Mode.Phase == GamePhase.Attack);
    }

    [IterationCleanup]
    public void End() => _match.Dispose();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Fight()
    {
        for (var i = 0; i < Frames; i++)
            _match.App.Step(1f / 45);
    }
}
