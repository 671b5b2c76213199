namespace Zarvel.Benchmarks;

/// <summary>What one question to the physics costs in a real arena.</summary>
[MemoryDiagnoser]
public class Query : IDisposable
{
    const int Samples = 256;

    readonly (Vector3 From, Vector3 Direction)[] _rays = new (Vector3, Vector3)[Samples];
    readonly Hit[] _hits = new Hit[16];
    readonly Collider[] _found = new Collider[16];
    readonly LayerMask _mask = LayerMask.Of(GameLayers.Floor, GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);
    TestGame _game = null!;
    CharacterController _walker = null!;
    int _next;

    (Vector3 From, Vector3 Direction) Ray => _rays[_next++ % Samples];

    [GlobalSetup]
    public void BuildArena()
    {
        _game = new TestGame();
        var arena = Arena.Named("Saltcrane");
        Scenes.Active.Add(ArenaSolids.Create(arena));
        _walker = Scenes.Active.Add(new SceneObject { Layer = GameLayers.Player }).Add(new CharacterController());
        var dice = _game.App.Random;
        for (var i = 0; i < Samples; i++)
            _rays[i] = (new Vector3(dice.Range(-9f, 9), 0.8f, dice.Range(-40f, 40)), dice.OnUnitCircle.OnFloor);
        _game.Step();
    }

    [GlobalCleanup]
    public void Dispose()
    {
        _game.Dispose();
        GC.SuppressFinalize(this);
    }

    [Benchmark]
    public float NearestRay() => Cast(radius: 0);

    [Benchmark]
    public float SphereCast() => Cast(radius: 0.25f);

    [Benchmark]
    public int AllHits()
    {
        var (from, direction) = Ray;
        return Physics.CastAll(from, direction, 40, _mask, _hits);
    }

    [Benchmark]
    public int SphereOverlap() => Physics.Overlap(Ray.From, 1, _mask, _found);

    [Benchmark]
    public int BoxOverlap() => Physics.Overlap(new Box(Ray.From, Vector3.One), Quaternion.Euler(0, 30, 0), _mask, _found);

    [Benchmark]
    public void CharacterMove() => _walker.Move(Ray.Direction * 0.14f);

    float Cast(float radius)
    {
        var (from, direction) = Ray;
        return Physics.Cast(from, direction, 40, _mask, radius).Distance;
    }
}
