using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Playtest;

/// <summary>What lies between a host and each of his guests.</summary>
readonly record struct SlowLine(int Milliseconds, int PercentLost)
{
    /// <summary>With the random part of the delay, and the wait for the next frame.</summary>
    public float RoundTrip => 2 * Milliseconds / 1000f * 1.125f + 1 / 45f;

    public override string ToString() => $"{Milliseconds} ms{(PercentLost > 0 ? $", {PercentLost} % lost" : "")}";
}

/// <summary>A guest who shoots at whom he sees move on an empty floor, with a wall at its side.</summary>
sealed class SlowDuel : IDisposable
{
    const int FramesBetweenShots = 11;
    const int FramesBetweenBursts = 3;
    const float Distance = 10;
    const float HalfTrack = 4;

    readonly RemoteMatch _network = new();
    readonly SlowLine _line;
    readonly Trial _trial;
    readonly TestGame _shooter;
    readonly PlayerTeamController _self;
    Action? _hit;

    public SlowDuel(SlowLine line, Trial trial)
    {
        (_line, _trial) = (line, trial);
        Host = _network.Add(new FiringRange(trial.Seed, trial.Watch));
        Host.Do(() => new EventLog<ServerPlayerDealDamageEvent>(_ => _hit?.Invoke()));
        (_shooter, Runner) = (Join(), Join());
        _self = RemoteMatch.FighterOf(_shooter)!;
        _shooter.Do(() => _self.Respawn(FiringRange.Origin, Vector3.Zero));
    }

    public FiringRange Host { get; }

    public TestGame Runner { get; }

    public void Dispose() => _network.Dispose();

    public int PercentOfHits(TestGame victim, float speed, int shots)
    {
        var hits = 0;
        _hit = () => hits++;
        var (runner, seen) = Place(victim, x: 0);
        for (var frame = 1; frame <= shots * FramesBetweenShots; frame++)
        {
            if (Math.Abs(X(runner)) > HalfTrack)
                speed = -Math.Sign(X(runner)) * Math.Abs(speed);
            Run(victim, runner, speed);
            if (frame % FramesBetweenShots == 0)
                ShootAt(seen);
        }

        _network.Run(1);
        return 100 * hits / shots;
    }

    /// <summary>For how long after the host saw him vanish a runner was still hit, at the worst.</summary>
    public float SecondsHitBehindCover(int dives)
    {
        const float Edge = HalfTrack;
        const float Speed = 8;
        foreach (var game in (ReadOnlySpan<TestGame>)[Host, Runner, _shooter])
            game.Do(() => FiringRange.Block(new Vector3(Edge + 5, 0, Distance - 1), new Vector3(10, 3, 0.2f), GameLayers.Wall));

        var worst = 0f;
        for (; dives > 0; dives--)
        {
            var (runner, seen) = Place(Runner, x: -2);
            var atHost = RemoteMatch.TwinAt(Host, runner);
            double? hidden = null;
            _hit = () => worst = Math.Max(worst, (float)(Time.RealNow - (hidden ?? Time.RealNow)));
            for (var frame = 0; frame < 90; frame++)
            {
                Run(Runner, runner, X(runner) < Edge + 3 ? Speed : 0);
                if (!Host.Do(() => IsVisible(atHost)))
                    hidden ??= Host.Do(() => Time.RealNow);
                if (frame % FramesBetweenBursts == 0 && _shooter.Do(() => IsVisible(seen)))
                    ShootAt(seen);
            }
        }

        return worst;
    }

    /// <summary>By how much either of two who run into each other is thrown back in a frame, at the worst.</summary>
    public float UnitsThrownBack()
    {
        const float Speed = 5;
        var (left, right) = (_self, RemoteMatch.FighterOf(Runner)!);
        _shooter.Do(() => left.Respawn(FiringRange.Origin + new Vector3(-HalfTrack, 0, Distance), Vector3.Zero));
        Runner.Do(() => right.Respawn(FiringRange.Origin + new Vector3(HalfTrack, 0, Distance), Vector3.Zero));
        _network.Run(1);

        var worst = 0f;
        for (var frame = 0; frame < 135; frame++)
        {
            var (leftWas, rightWas) = (X(left), X(right));
            _shooter.Do(() => left.SceneObject.Need<PlayerMovementController>().SetMotion(Vector3.UnitX * Speed));
            Run(Runner, right, -Speed);
            worst = Math.Max(worst, Math.Max(leftWas - X(left), X(right) - rightWas));
        }

        return worst;
    }

    static float X(PlayerTeamController fighter) => fighter.SceneObject.Position.X - FiringRange.Origin.X;

    TestGame Join()
    {
        var relay = _network.AddRelay(RemoteMatch.PortOf(Host), _line.Milliseconds / 1000f, _line.PercentLost / 100f);
        var guest = _network.Join(relay.Port, _trial.Watch);
        _network.EnterPlay(guest);
        guest.Do(FiringRange.LayFloor);
        return guest;
    }

    (PlayerTeamController Runner, PlayerTeamController Seen) Place(TestGame victim, float x)
    {
        Put(Host, new Vector3(5, 0, -5));
        Put(Runner, new Vector3(-5, 0, -5));
        var runner = Put(victim, new Vector3(x, 0, Distance));
        _network.Run(1);
        return (runner, RemoteMatch.TwinAt(_shooter, runner));

        static PlayerTeamController Put(TestGame game, Vector3 place)
        {
            var fighter = RemoteMatch.FighterOf(game)!;
            game.Do(() => fighter.Respawn(FiringRange.Origin + place, Vector3.Zero));
            return fighter;
        }
    }

    void Run(TestGame victim, PlayerTeamController runner, float speed)
    {
        victim.Do(() => runner.SceneObject.Need<PlayerMovementController>().SetMotion(Vector3.UnitX * speed));
        _network.Step();
    }

    void ShootAt(PlayerTeamController seen)
    {
        Host.Do(() => RemoteMatch.TwinAt(Host, seen).Vitals.ServerSetMaxHpAndArmor(100, 50));
        _shooter.Do(() => _self.SceneObject.Need<PlayerShootingController>()
            .Shoot(Muzzle, seen.At(BodyPartType.Chest), Vector2.Zero, playAnimation: true, incrementShotsInSerie: true));
    }

    Vector3 Muzzle => _self.WeaponController.GetBulletExitPosition();

    bool IsVisible(PlayerTeamController fighter) =>
        fighter.SceneObject.Need<PlayerCollidersController>().Colliders.Exists(part =>
            !Physics.Line(Muzzle, part.Bounds.Centre, LayerMask.Of(GameLayers.Wall)).Found);
}
