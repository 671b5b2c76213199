using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Playtest;

/// <summary>Makes every move by the keyboard in a real arena, and saves a picture of each to look at.</summary>
sealed class Moves : Scenario
{
    const int FramesAPicture = 4;

    Trial _trial = null!;
    TestMatch _match = null!;
    GameWindow _window = null!;
    Pilot _pilot = null!;
    int _pictures;

    public override string Name => "moves";

    public override string Summary =>
        "a picture of each of the fighter's moves, from his own camera [--arena NAME] [--aside: from his left] [--film: slides as series]";

    CoverSearch Search => _pilot.Fighter.Need<CoverSearch>();

    public override void Play(Trial trial)
    {
        var plan = new MatchPlan { Arena = trial.Option("--arena") ?? "Saltcrane", Bots = false, Settings = TestMatch.Quick };
        using var match = new TestMatch(plan, trial.Seed, trial.WatchInWindow);
        using var window = trial.OpenWindow(match.App, "High");
        (_trial, _match, _window, _pilot) = (trial, match, window, new Pilot(match));
        _pilot.WaitForTheFight();
        match.Mode.Enabled = false;
        match.Run(4);
        var watch = _pilot.Fighter.Add(new BodyWatch());

        Run();
        Slide();
        Chain();
        RollAndDodge();
        LowCover();
        HighCover();
        Die();

        trial.Figure("pictures", _pictures);
        watch.Report(trial);
    }

    void Run()
    {
        (string Name, string Key, Vector3 Way)[] runs =
        [
            ("run", "W", Vector3.Forward), ("strafe-left", "A", Vector3.Left),
            ("strafe-right", "D", Vector3.Right), ("run-back", "S", Vector3.Back),
        ];
        foreach (var (name, key, way) in runs)
        {
            GoWhere(() => IsClear(_pilot.Position + way * 4.5f));
            Pilot.Hold(key);
            _match.Run(0.4f);
            Picture(name, _pilot.Fighter.Need<PlayerMovementController>().MovementMagnitude > 4);
            Pilot.Release(key);
        }
    }

    void Slide()
    {
        (string Name, string Key, Func<CoverMoveData> Move)[] slides =
        [
            ("slide-front", "W", () => Search.CoverMoveFront),
            ("slide-left", "A", () => Search.CoverMoveLeft),
            ("slide-right", "D", () => Search.CoverMoveRight),
            ("slide-back", "S", () => Search.CoverMoveBack),
        ];
        foreach (var (name, key, move) in slides)
        {
            GoWhere(() => LeadsToCover(move()));
            _pilot.Slide(key);
            if (_trial.Flag("--film"))
                Film(name);
            else
                PictureOnTheGround(name);
            _pilot.FinishSlide();
            Picture($"{name}-arrived", _pilot.Stance.HasAny(Stance.Crouching | Stance.StandingInCover));
        }
    }

    void Chain()
    {
        _pilot.Equip(Perk.Combo);
        GoWhere(() => LeadsToCover(Search.CoverMoveFront));
        var slides = new EventLog<SlideStartedEvent>();
        for (var press = 0; press < 3; press++)
        {
            _pilot.Slide();
            _match.Run(0.2f);
        }

        _match.RunUntil(() => slides.Count == 2, seconds: 5);
        PictureOnTheGround("chain");
        _pilot.FinishSlide();
    }

    void RollAndDodge()
    {
        GoWhere(() => Search.CoverMoveFront.MoveType == CoverMoveType.RollFront && IsClear(Search.CoverMoveFront.Destination));
        _pilot.Slide();
        PictureOnTheGround("roll");
        _pilot.FinishSlide();

        _pilot.Equip(Perk.Dodges);
        GoWhere(() => IsClear(_pilot.Position + Vector3.Right * 4.5f));
        _pilot.Slide("D");
        _match.Step(2);
        Picture("dodge", _pilot.Stance.Has(Stance.Dodging));
        _match.Run(0.5f);
    }

    void LowCover()
    {
        TakeCover(point => point.Face.Height < 1.8f);
        Picture("low-cover", _pilot.Stance.Has(Stance.Crouching));
        Pilot.Hold("MouseRight", "C");
        _match.Run(0.7f);
        PictureOfTarget("low-cover-aim");
        Pilot.Release("MouseRight", "C");
        _match.Run(1.5f);
        Pilot.Hold("MouseLeft");
        _match.Run(0.5f);
        PictureOfTarget("low-cover-shoot");
        Pilot.Release("MouseLeft");
        _match.Run(1.5f);
        _pilot.Press(0.03f, "V");
        _match.Run(0.6f);
        Picture("low-cover-left-shoulder", _pilot.Stance.Has(Stance.Crouching | Stance.LeftShoulder));
    }

    void HighCover()
    {
        foreach (var (name, key, side) in new[] { ("right", "E", CoverSide.Right), ("left", "Q", CoverSide.Left) })
        {
            TakeCover(point => point.Face.Height >= 1.8f && point.CoverSide == side && point.Face.GetCorner(side).Active);
            _pilot.Press(0.03f, key);
            _match.Run(0.6f);
            Picture($"high-cover-{name}", _pilot.Stance.Has(Stance.StandingInCover | Stance.CanLeanOut));
            Pilot.Hold(key);
            _match.Run(0.8f);
            Picture($"peek-{name}", _pilot.Fighter.Need<PlayerLeanOutController>().NormalizedLeanOut > 0.9f);
            Pilot.Hold("MouseLeft");
            _match.Run(0.8f);
            PictureOfTarget($"lean-out-{name}");
            Pilot.Release(key, "MouseLeft");
            _match.Run(1.5f);
        }

        _pilot.Look(180);
        _match.Run(0.6f);
        Picture("back-to-the-wall", _pilot.Stance.Has(Stance.NearObstacle));
    }

    void Die()
    {
        _match.Mode.Enabled = true;
        _match.Player.Vitals.Suicide();
        _match.Run(1.5f);
        Picture("death", _pilot.Stance.Has(Stance.Dead));
        _match.Run(2.2f);
        Picture("spectating", _pilot.Fighter.Need<LocalPlayerManager>().PlayerMode == PlayerSpawnType.Spectator);
    }

    void TakeCover(Func<CoverPointPosition, bool> fits)
    {
        GoWhere(() => LeadsToCover(Search.CoverMoveFront) && fits(Search.CoverMoveFront.CoverPointPosition));
        _pilot.Slide();
        _pilot.FinishSlide();
        _pilot.Look((-_pilot.Fighter.Need<PlayerStance>().ObstacleNormal).Yaw);
        _match.Run(0.5f);
    }

    /// <summary>Tries the places of the arena, from the own base on, until one fits.</summary>
    void GoWhere(Func<bool> fits)
    {
        for (var z = -38; z < 30; z++)
        {
            for (var x = -7; x <= 7; x++)
            {
                if (Physics.Touches(new(x, 0, z), 1.1f, BodyWatch.Solids))
                    continue;
                _pilot.Place(new(x, 0, z));
                if (fits())
                    return;
            }
        }

        throw new InvalidOperationException($"The arena has no place for the move after picture {_pictures}.");
    }

    /// <summary>The way back always leads round its cover.</summary>
    bool LeadsToCover(CoverMoveData move) =>
        move.CoverPointPosition.Face.Normal.Z < -0.7f &&
        (IsClear(move.Destination) || (move.MoveType == CoverMoveType.SlideBack && IsFar(move.Destination)));

    bool IsFar(Vector3 end) => MaldrekUtilities.ZeroYDistance(_pilot.Position, end) > 4.2f;

    bool IsClear(Vector3 end)
    {
        var way = (end - _pilot.Position).Flat;
        return IsFar(end) && !Physics.Cast(_pilot.Position + Vector3.Up * 0.5f, way, way.Length(), BodyWatch.Solids, 0.2f).Found;
    }

    void PictureOnTheGround(string name)
    {
        _match.RunUntil(() => !_pilot.Stance.Has(Stance.RunningDuringSlide), seconds: 3);
        var follower = _pilot.Fighter.Need<PlayerPathFollower>();
        var halfWay = follower.RemainingDistance / 2;
        _match.RunUntil(() => follower.RemainingDistance <= halfWay, seconds: 3);
        Picture(name, _pilot.Sliding);
    }

    void Film(string name)
    {
        for (var frame = 0; _pilot.Sliding; frame++)
        {
            if (frame % FramesAPicture == 0)
                _window.Show(_trial.PicturePath($"film-{name}-{frame:000}"));
            _match.Step();
        }
    }

    void PictureOfTarget(string name)
    {
        var (origin, direction) = Camera.Main!.Ray(Screen.Size / 2);
        var inTheWay = Physics.Cast(origin, direction, 10, BodyWatch.Solids).Collider;
        Picture(name, _pilot.Stance.Has(Stance.Aiming) && inTheWay != _pilot.Fighter.Need<ObstacleDetection>().ObstacleCollider);
    }

    void Picture(string name, bool shown)
    {
        _trial.Expect(shown, $"{name} to be shown, but the stance is {_pilot.Stance}");
        var head = Camera.Main!.ToViewport(_match.Player.Body.Head!.Position);
        _trial.Expect(head is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"the fighter in the picture of {name}");
        var camera = Camera.Main.SceneObject;
        var own = camera.Pose;
        if (_trial.Flag("--aside"))
        {
            camera.Position = _pilot.Position + new Vector3(-2.6f, 1.4f, -1);
            camera.LookAt(_pilot.Position + Vector3.Up * 0.8f);
        }

        _window.Show(_trial.PicturePath($"move-{++_pictures:00}-{name}"));
        camera.Pose = own;
    }
}
