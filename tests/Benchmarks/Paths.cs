namespace Zarvel.Benchmarks;

/// <summary>What a bot's questions about the walkable ground cost in a real arena.</summary>
[MemoryDiagnoser]
public class Paths
{
    const int Samples = 256;

    readonly PathFinder _finder = new(ArenaGround.MeshOf(Arena.Named("Saltcrane")));
    readonly List<Vector3> _corners = new(64);
    readonly Vector3[] _spots = new Vector3[Samples];
    int _next;

    public Paths()
    {
        var dice = new Dice(1);
        for (var i = 0; i < Samples; i++)
            _spots[i] = new Vector3(dice.Range(-10f, 10), 0, dice.Range(-45f, 45));
    }

    Vector3 Spot => _spots[_next++ % Samples];

    [Benchmark]
    public bool NearestPoint() => _finder.Mesh.Nearest(Spot, 5, out _);

    [Benchmark]
    public PathResult PathAcrossTheArena() => _finder.Find(Spot, Spot, _corners);
}
