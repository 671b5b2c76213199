using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Benchmarks;

/// <summary>What one frame's posing of eight fighters costs, from parameters to bones and the places of their hit boxes.</summary>
[MemoryDiagnoser]
public class Poses : IDisposable
{
    const float Frame = 1f / 45;

    TestGame _game = null!;
    Puppet[] _fighters = [];
    float _way = 1;

    [GlobalSetup]
    public void MakeFighters()
    {
        _game = new TestGame();
        _fighters = [.. Values.Get<HeroList>().GetIds()[..8].Select((hero, index) =>
            new Puppet(hero).With(Param.IsAiming, index % 2).With(Param.IsCrouching, index / 6).With(Param.LookPitch, 5))];
    }

    [GlobalCleanup]
    public void Dispose()
    {
        _game.Dispose();
        GC.SuppressFinalize(this);
    }

    [Benchmark]
    public void EightStanding() => Pose(speed: 0);

    [Benchmark]
    public void EightRunning() => Pose(speed: 5);

    /// <summary>The first query after posing also writes the 96 hit boxes into the physics.</summary>
    [Benchmark]
    public bool EightRunningAndShotAt()
    {
        Pose(speed: 5);
        return Physics.Cast(new Vector3(0, 1, -50), Vector3.Forward, 100, LayerMask.All).Found;
    }

    void Pose(float speed)
    {
        if (_fighters[0].Model.LocalPosition.Z * _way > 20)
            _way = -_way;
        foreach (var fighter in _fighters)
            fighter.Play(Frame, ahead: speed * _way);
    }
}
