using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Playtest;

/// <summary>What lies between a host and each of his guests.</summary>
readonly record struct SlowLine(int Milliseconds, int PercentLost)
{
    /// <summary>With the random part of the delay, and the wait for the next frame.</summary>
    public float RoundTrip => 2 * Milliseconds / 1000f * 1.125f + 1 / 45f;

    public override string ToString() => $"{Milliseconds} ms{(PercentLost > 0 ? $", {PercentLost} % lost" : "")}";
}

/// <summary>One guest's line stands still for a moment, again and again.</summary>
readonly record struct Hiccup(Hiccup.Guest Whose, int Milliseconds, float SecondsBetween)
{
    public enum Guest { Shooter, Runner, Bystander }

    public override string ToString() => $"{Whose}'s line pauses for {Milliseconds} ms every {SecondsBetween:0.##} s";
}

/// <summary>Two guests and their host on an empty floor. The first guest shoots; who is shot at moves across his view.</summary>
sealed class SlowDuel : IDisposable
{
    const float Distance = 10;
    const float HalfTrack = 4;
    const float RunningSpeed = 5;
    const int FramesBetweenShots = 11;
    const int FramesASlide = 60;
    const int FramesASecond = 45;

    readonly RemoteMatch _network = new();
    readonly SlowLine _line;
    readonly Trial _trial;
    readonly TestGame _shooter;
    readonly PlayerTeamController _self;
    readonly Dictionary<TestGame, LossyRelay> _lines = [];
    Action? _hit;
    Action<int>? _eachFrame;

    public SlowDuel(SlowLine line, Trial trial)
    {
        (_line, _trial) = (line, trial);
        Host = _network.Add(new FiringRange(trial.Seed, trial.Watch));
        Host.Do(() => new EventLog<ServerPlayerDealDamageEvent>(_ => _hit?.Invoke()));
        (_shooter, Runner) = (Join(), Join());
        _self = RemoteMatch.FighterOf(_shooter)!;

        // Slides look for their way.
        var floor = new NavMeshBuilder().Build([WalkSurface.Rectangle(FiringRange.Origin, new Vector2(60, 60))], []);
        foreach (var game in (ReadOnlySpan<TestGame>)[Host, Runner])
            game.Do(() => Scenes.Active.Add(new NavGround(floor)));
    }

    public enum Gait { Walking, Running, Sliding }

    public FiringRange Host { get; }

    public TestGame Runner { get; }

    Vector3 Muzzle => _self.WeaponController.GetBulletExitPosition();

    public void Dispose() => _network.Dispose();

    /// <summary>By how much either of two who run into each other is thrown back in a frame, at the worst.</summary>
    public float UnitsThrownBack()
    {
        var other = Put(Runner, HalfTrack, Distance);
        Put(_shooter, -HalfTrack, Distance);
        _network.Run(1);

        var worst = 0f;
        for (var frame = 0; frame < 135; frame++)
        {
            var (selfWas, otherWas) = (X(_self), X(other));
            Run(_shooter, RunningSpeed);
            Run(Runner, -RunningSpeed);
            _network.Step();
            worst = Math.Max(worst, Math.Max(selfWas - X(_self), X(other) - otherWas));
        }

        return worst;
    }

    /// <summary>Of shots at the running guest. A bystander runs about too, as only those who move are shown late.</summary>
    public int PercentOfHits(Hiccup hiccup, int shots)
    {
        var bystander = hiccup.Whose == Hiccup.Guest.Bystander ? Join() : null;
        var line = _lines[bystander ?? (hiccup.Whose == Hiccup.Guest.Runner ? Runner : _shooter)];
        var framesBetween = (int)(hiccup.SecondsBetween * FramesASecond);
        _eachFrame = frame =>
        {
            if (frame % framesBetween == 0)
                line.Pause(hiccup.Milliseconds / 1000f);
            if (bystander is not null)
                Run(bystander, frame / FramesASlide % 2 == 0 ? RunningSpeed : -RunningSpeed);
        };
        return PercentOfHits(Runner, Gait.Running, shots);
    }

    public int PercentOfHits(TestGame victim, Gait gait, int shots)
    {
        var hits = 0;
        _hit = () => hits++;
        var (runner, seen) = LineUp(victim, -HalfTrack);
        var side = 1;
        for (var frame = 0; frame < shots * FramesBetweenShots; frame++)
        {
            if (gait == Gait.Sliding && frame % FramesASlide == 0)
                Slide(victim, (frame / FramesASlide % 2 == 0 ? 1 : -1) * HalfTrack);
            if (gait != Gait.Sliding)
            {
                side = Math.Abs(X(runner)) > HalfTrack ? -Math.Sign(X(runner)) : side;
                Run(victim, side * (gait == Gait.Running ? RunningSpeed : RunningSpeed / 2));
            }

            _eachFrame?.Invoke(frame);
            _network.Step();
            if (frame % FramesBetweenShots == 0)
                ShootAt(seen);
        }

        _network.Run(1);
        return 100 * hits / shots;
    }

    /// <summary>For how long after the host saw him vanish a runner was still hit, at the worst.</summary>
    public float SecondsHitBehindCover(int dives)
    {
        const float Speed = 8;
        foreach (var game in (ReadOnlySpan<TestGame>)[Host, Runner, _shooter])
            game.Do(() => FiringRange.Block(new Vector3(HalfTrack + 5, 0, Distance - 1), new Vector3(10, 3, 0.2f), GameLayers.Wall));

        var worst = 0f;
        for (; dives > 0; dives--)
        {
            var (runner, seen) = LineUp(Runner, -dives / 4f);
            var atHost = RemoteMatch.TwinAt(Host, runner);
            double? hidden = null;
            _hit = () => worst = Math.Max(worst, (float)(Time.RealNow - (hidden ?? Time.RealNow)));
            for (var frame = 0; frame < 90; frame++)
            {
                Run(Runner, X(runner) < HalfTrack + 3 ? Speed : 0);
                _network.Step();
                if (!Host.Do(() => IsVisible(atHost)))
                    hidden ??= Host.Do(() => Time.RealNow);
                if (frame % 3 == 0 && _shooter.Do(() => IsVisible(seen)))
                    ShootAt(seen);
            }
        }

        return worst;
    }

    static float X(PlayerTeamController fighter) => fighter.SceneObject.Position.X - FiringRange.Origin.X;

    static PlayerTeamController Put(TestGame game, float x, float z)
    {
        var fighter = RemoteMatch.FighterOf(game)!;
        game.Do(() => fighter.Respawn(FiringRange.Origin + new Vector3(x, 0, z), Vector3.Zero));
        return fighter;
    }

    static void Run(TestGame game, float speed) => game.Do(() =>
        LocalPlayerTeamController.LocalController!.SceneObject.Need<PlayerMovementController>().SetMotion(Vector3.UnitX * speed));

    static void Slide(TestGame game, float x) => game.Do(() => Post(new RequestSlideEvent(
        new CoverMoveData(FiringRange.Origin + new Vector3(x, 0, Distance), x > 0 ? CoverMoveType.SlideRight : CoverMoveType.SlideLeft))));

    TestGame Join()
    {
        var relay = _network.AddRelay(RemoteMatch.PortOf(Host), _line.Milliseconds / 1000f, _line.PercentLost / 100f);
        var guest = _network.Join(relay.Port, _trial.Watch);
        _lines.Add(guest, relay);
        _network.EnterPlay(guest);
        guest.Do(FiringRange.LayFloor);
        return guest;
    }

    /// <summary>The victim before the shooter's eyes, and the third out of the way.</summary>
    (PlayerTeamController Runner, PlayerTeamController Seen) LineUp(TestGame victim, float x)
    {
        Put(_shooter, 0, 0);
        Put(victim == Host ? Runner : Host, 0, -5);
        var runner = Put(victim, x, Distance);
        _network.Run(1);
        return (runner, RemoteMatch.TwinAt(_shooter, runner));
    }

    void ShootAt(PlayerTeamController seen)
    {
        Host.Do(() => RemoteMatch.TwinAt(Host, seen).Vitals.ServerSetMaxHpAndArmor(100, 50));
        _shooter.Do(() => _self.SceneObject.Need<PlayerShootingController>()
            .Shoot(Muzzle, seen.At(BodyPartType.Chest), Vector2.Zero, playAnimation: true, incrementShotsInSerie: true));
    }

    bool IsVisible(PlayerTeamController fighter) =>
        fighter.SceneObject.Need<PlayerCollidersController>().Colliders.Exists(part =>
            !Physics.Line(Muzzle, part.Bounds.Centre, LayerMask.Of(GameLayers.Wall)).Found);
}
