using static Zarvel.Game.Combat.BodyPart;
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>
/// A person's first life, with real keys and a real mouse: a picture of each state, and the event that each key must cause.
/// </summary>
sealed class PlayerAtDesk : Scenario
{
    static readonly Vector3 RunUp = new(0, 0, 5);

    Trial _trial = null!;
    TestMatch _match = null!;
    Desk _desk = null!;

    public override string Name => "player";

    public override string Summary => "joins, runs, slides, shoots, throws, dies and respawns in a window, through xdotool";

    PlayerTeamController Me => _match.Player;

    Weapon Weapon => Me.WeaponController.CurrentWeapon!;

    static Button? ExitButton => TestProgram.Reachable("To the yard") ?? TestProgram.Reachable("Done");

    public override void Play(Trial trial)
    {
        var plan = new MatchPlan { Bots = false, Settings = TestMatch.Quick with { IntroductionTime = 1, WarmUpTime = 3 } };
        using var match = new TestMatch(plan, trial.Seed, trial.WatchInWindow);
        using var desk = new Desk(trial, match);
        (_trial, _match, _desk) = (trial, match, desk);

        Join();
        Look();
        Pause();
        RunAndSlide();
        Shoot(Enemy());
        ReloadAndSwap();
        Throw();
        StepOutOfCover();
        DieAndRespawn(Enemy());
    }

    void Join()
    {
        _desk.Wait(0.3f);
        _desk.Picture("join");
        _desk.Until(() => ExitButton != null);

        // The pointer is set free in the middle, over a gun for sale, and must be moved from there first.
        _desk.Wait(0.5f);
        _desk.Click(Scenes.Live<UIHeroCard>().ToArray().Last(card => card._availableView.Active || card._selectedView.Active)._button);
        _desk.Picture("hero");
        CloseHeroSelection();
        _desk.Until(() => _match.Mode.Phase == GamePhase.Attack);

        // The shop's screen is not there to buy them.
        var inventory = Me.SceneObject.Need<Inventory>();
        inventory.ForceEquipWeapons([WeaponType.M4, WeaponType.Glock]);
        inventory.ForceEquipGrenades(GrenadeType.Explosion, amount: 2, slot: 0);
        _desk.Wait(0.3f);
    }

    void CloseHeroSelection()
    {
        _desk.Until(() => ExitButton != null);
        _desk.Click(ExitButton!);
        WaitForControl();
    }

    void WaitForControl()
    {
        _desk.Until(() => _match.Get<PhysicalInput>().IsActive && Cursor.Locked);
        _desk.Wait(0.3f);
    }

    void Look()
    {
        var frame = Time.Frame;
        var before = File.ReadAllBytes(_desk.Picture("ready"));
        _desk.Send("mousemove_relative -- 200 0");
        var turned = !before.SequenceEqual(File.ReadAllBytes(_desk.Picture("look")));
        var lead = Camera.Main!.Lead!(Controls.PendingMouseMotion).X;
        _trial.Figure("degreesTurnedBeforeTheNextFrame", lead);
        _trial.Expect(turned && lead > 1 && Time.Frame == frame, "the view answers the mouse before the next frame");
        _desk.Wait(0.1f);
        _desk.Expect<AimEvent>("mousemove_relative -- -200 0", aim => aim.CrosshairMoveDelta.X < 0);

        _desk.Send("key u");
        _desk.Until(() => TestProgram.Reachable("Done") != null);
        _desk.Wait(0.3f);
        _desk.Picture("mouse-speed");
        _desk.Click(TestProgram.Reachable("Done")!);
        _desk.Until(() => Cursor.Locked);
    }

    void Pause()
    {
        _desk.Send("key Escape");
        _desk.Until(() => TimeManager.IsPaused && !Cursor.Locked);
        _desk.Wait(0.3f);
        _trial.Expect(Vector2.Distance(Cursor.Position, Screen.Size / 2) < 2, "the pointer is free in the middle, and so are its clicks");
        _desk.Picture("menu");
        _desk.Send("key l");
        _desk.Wait(0.4f);
        _desk.Picture("leave");
        _desk.Click(TestProgram.Reachable("Stay")!);
        _desk.Send("key Escape");
        _desk.Until(() => !TimeManager.IsPaused && Cursor.Locked);

        _desk.Expect<MovePointerEvent>("keydown s");
        _desk.WorkElsewhere("keyup s");
        _trial.Expect(TimeManager.IsPaused && !Controls.Held("S"), "another window's focus stops the match and lets go of the keys");
        _desk.Send("key Escape");
        _desk.Until(() => Cursor.Locked);
        _desk.Wait(0.3f);
    }

    void RunAndSlide()
    {
        var start = Me.SceneObject.Position.X;
        var (key, inwards) = start > 0 ? ("a", -1) : ("d", 1);
        _desk.Expect<MovePointerEvent>($"keydown {key}", stick => stick.Movement.X == inwards);
        _desk.Until(() => (Me.SceneObject.Position.X - start) * inwards > 1);
        _desk.Picture("run");
        _desk.Expect<StoppedFreeRunEvent>($"keyup {key}");

        var cover = NearestLowCover();
        List<Vector3> corners = [];
        Navigation.Path(Me.SceneObject.Position, cover - RunUp, corners);
        corners.ForEach(RunTo);
        _desk.AimAt(cover + Vector3.Up * 1.2f);
        _desk.Wait(0.2f);
        _desk.Expect<SlideStartedEvent>("key space", slide => slide.MoveDestination.MoveType == CoverMoveType.SlideFront);
        _desk.Wait(0.3f);
        _desk.Picture("slide");
        _desk.Until(() => Me.SceneObject.Need<PlayerStance>().IsInCover() && !_match.Get<PlayerStanceInformer>().Sliding());
        _desk.Wait(0.5f);
        _desk.Picture("cover");

        _desk.Expect<ChangeShoulderRequestEvent>("key q", side => side.Direction < 0);
        _desk.Expect<ChangeShoulderRequestEvent>("key e", side => side.Direction > 0);
        _desk.Expect<SwapShoulderRequestEvent>("key v");
        _desk.Expect<SwapShoulderRequestEvent>("key v");
        _desk.Expect<CurrentLeanOutChangedEvent>("keydown c");
        _desk.Expect<SetDragLeanOutEvent>("keyup c", lean => lean.LeanOut == 0);
    }

    /// <summary>The foot of a cover to crouch behind, with open ground before and beyond it.</summary>
    Vector3 NearestLowCover()
    {
        var solids = _match.Get<PhysicsSO>().CollisionDetectionMask;
        var covers = new List<BoxCover>();
        Scenes.FindAll(covers);
        var feet =
            from box in covers.Select(cover => cover.SceneObject.Need<Collider>().Bounds)
            let foot = box.Centre with { Y = 0, Z = box.Min.Z }
            where box is { Max.Y: < 1.35f, Half.X: > 0.9f } && (foot - RunUp).Z > Me.SceneObject.Position.Z
            where !Physics.Touches(foot - RunUp + Vector3.Up, 0.9f, solids)
            where !Physics.Cast(foot - RunUp + Vector3.Up, RunUp, RunUp.Length() - 1, solids, radius: 0.8f).Found
            where !Physics.Cast(foot + Vector3.Up * 1.7f, RunUp, 9, solids, radius: 0.3f).Found
            select foot;
        return feet.MinBy(foot => Vector3.Distance(foot, Me.SceneObject.Position));
    }

    void RunTo(Vector3 place)
    {
        var way = (place - Me.SceneObject.Position).Flat;
        if (way.Length() < 1)
            return;

        _desk.AimAt(place + way.Normalized * 100);
        _desk.Expect<MovePointerEvent>("keydown w", stick => stick.Movement.Y > 0);
        _desk.Until(() => Vector3.Dot(place - Me.SceneObject.Position, way.Normalized) < 0.4f);
        _desk.Send("keyup w");
        _desk.Wait(0.2f);
    }

    /// <summary>A bot on open ground ahead, who waits to be shot or to be told to shoot.</summary>
    PlayerTeamController Enemy()
    {
        var eye = Camera.Main!.SceneObject;
        var solids = _match.Get<PhysicsSO>().CollisionDetectionMask;
        var places =
            from turn in (float[])[0, 10, -10, 20, -20, 35, -35]
            from distance in (float[])[9, 7, 11, 5]
            let place = Me.SceneObject.Position + Quaternion.Euler(0, turn, 0) * eye.Forward.Flat.Normalized * distance
            where !Physics.Touches(place + Vector3.Up * 1.2f, 1.1f, solids)
            where !Physics.Line(eye.Position, place + Vector3.Up * 1.1f, solids).Found
            let way = place - Me.SceneObject.Position
            where !Physics.Cast(Me.SceneObject.Position + Vector3.Up * 1.8f, way, way.Length(), solids, radius: 0.4f).Found
            select place;
        return _match.SpawnDummy(places.First(), eye.Angles.Y + 180, team: 2);
    }

    void Shoot(PlayerTeamController enemy)
    {
        // Down and up again before the next picture, as a touchpad's tap is.
        _desk.Expect<ServerWeaponShootEvent>("click 1", shot => shot.Shooter == Me.Identity);
        _desk.Wait(0.5f);
        _desk.Expect<WeaponFireModeChangedEvent>("mousedown 3", mode => !mode.UsingPrimaryFireMode);
        _desk.Wait(0.5f);
        _desk.AimAt(enemy.At(BodyPartType.Chest));
        _desk.Picture("aim");

        // Slowly, so that every frame gets its picture.
        _desk.Window.Speed = 0.2f;
        var frames = _desk.Expect<ServerWeaponShootEvent>("mousedown 1");
        _trial.Figure("framesFromClickToShot", frames);
        _trial.Expect(frames <= 2, "a click is a shot within two frames");
        var markers = new EventLog<UIBulletShootEvent>();
        _desk.Until(() => markers.Count > 0);
        _desk.Picture("shot");
        _desk.Window.Speed = 1;

        _desk.Until(() => !enemy.Vitals.IsAlive, seconds: 3);
        _desk.Wait(0.2f);
        _desk.Picture("kill");
        _desk.Expect<AimingFingerUpEvent>("mouseup 1");
        _desk.Expect<WeaponFireModeChangedEvent>("mouseup 3", mode => mode.UsingPrimaryFireMode);
    }

    void ReloadAndSwap()
    {
        _desk.Expect<ReloadStartedEvent>("key r");
        _desk.Wait(0.7f);
        _desk.Picture("reload");
        _desk.Until(() => Weapon.Bullets == Weapon.Settings.AutoFireShots);

        _desk.Expect<LocalPlayerWeaponChangedEvent>("key 2", swap => swap.Weapon.Settings.Weapon == WeaponType.Glock);
        _desk.Wait(0.5f);
        _desk.Picture("swap");
        _desk.Expect<LocalPlayerWeaponChangedEvent>("key Tab", swap => swap.Weapon.Settings.Weapon == WeaponType.M4);
        _desk.Wait(0.4f);
    }

    void Throw()
    {
        _desk.Expect<GrenadeInputEnabledEvent>("key 3");
        _desk.Send("mousemove_relative -- 0 330");
        _desk.Expect<StartThrowingInputEvent>("mousedown 1");
        _desk.Expect<ThrowingTimerToggledEvent>("key g");
        _desk.Wait(0.4f);
        _desk.Picture("grenade");

        var blasts = new EventLog<LocalGranadeExplosionEvent>();
        _desk.Expect<LocalGrenadeUsedEvent>("mouseup 1");
        _desk.Wait(0.25f);
        _desk.Picture("thrown");
        _desk.Send("mousemove_relative -- 0 -330");
        _desk.Until(() => blasts.Count > 0);
        _desk.Wait(0.1f);
        _desk.Picture("blast");
    }

    void StepOutOfCover()
    {
        _desk.Expect<MovePointerEvent>("keydown s", stick => stick.Movement.Y < 0);
        _desk.Wait(0.3f);
        _desk.Send("keyup s");
        _desk.Wait(0.3f);
    }

    void DieAndRespawn(PlayerTeamController enemy)
    {
        BotPlayerShootingController.SpreadMultiplier = 0;
        enemy.SceneObject.Need<BotPlayerWeaponController>().EquipWeapon(WeaponType.M4);
        var states = new EventLog<CanvasStateChangedEvent>();
        UnderFireUntil(() => Me.Vitals.CurrentHealth < Me.Vitals.MaxHealth);
        _desk.Picture("hurt");
        UnderFireUntil(() => !Me.Vitals.IsAlive);
        _desk.Wait(1);
        _desk.Picture("death");

        _desk.Until(() => ExitButton != null);
        _desk.Wait(0.5f);
        _desk.Picture("wait");
        _desk.Click(ExitButton!);
        _desk.Until(() => states.Exists(change => change.State == CanvasManager.CanvasState.PlayerSpectator));
        _desk.Wait(0.4f);
        _desk.Picture("watch");
        _desk.Until(() => Me.Vitals.IsAlive, seconds: 30);
        WaitForControl();
        _desk.Expect<ServerWeaponShootEvent>("mousedown 1", shot => shot.Shooter == Me.Identity);
        _desk.Send("mouseup 1");
        _desk.Wait(0.15f);
        _desk.Picture("respawn");

        void UnderFireUntil(Func<bool> done) => _desk.Until(seconds: 30, what: "the bot hits", holds: () =>
        {
            enemy.SceneObject.Need<BotPlayerShootingController>().Engage(Me.SceneObject);
            return done();
        });
    }
}
