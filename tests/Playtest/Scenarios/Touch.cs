using static Zarvel.Game.Player.PlayerStance;
using static Zarvel.Testing.Thumbs;

namespace Zarvel.Playtest;

/// <summary>Makes every move with fingers alone, under the scheme of gestures and then under that of buttons.</summary>
sealed class Touch : Scenario
{
    static readonly NavigationType[] Schemes = [NavigationType.Buttonless, NavigationType.Classic];

    Trial _trial = null!;
    TestMatch _match = null!;
    GameWindow? _window;
    Pilot _pilot = null!;
    Thumbs _thumbs = null!;
    PlayerTeamController _enemy = null!;
    int _moves;

    public override string Name => "touch";

    public override string Summary => "every move and a match with fingers alone, under both touch schemes [--window: a picture of each]";

    static bool Classic => NavigationManager.CurrentNavigationType == NavigationType.Classic;

    Weapon Weapon => _match.Player.WeaponController.CurrentWeapon!;
    CoverMoveData WayAhead => _pilot.Fighter.Need<CoverSearch>().CoverMoveFront;

    public override void Play(Trial trial)
    {
        MakeMoves(trial);
        trial.Figure("schemes", Schemes.Length);
        trial.Figure("moves", _moves);
        trial.Figure("shotsInWholeMatches", Schemes.Sum(scheme => RestlessFingers.PlayMatch(trial, scheme)));
    }

    void MakeMoves(Trial trial)
    {
        var inWindow = trial.Flag("--window");
        var plan = new MatchPlan { Bots = false, Settings = TestMatch.Quick };
        using var match = new TestMatch(plan, trial.Seed, inWindow ? trial.WatchInWindow : trial.Watch);
        using var window = inWindow ? trial.OpenWindow(match.App) : null;
        (_trial, _match, _window, _pilot, _thumbs) = (trial, match, window, new Pilot(match), new Thumbs(match));
        _pilot.WaitForTheFight();
        match.Mode.Enabled = false;
        match.Get<DebugOptionsManager>().SetValue(DebugOption.DisableInventoryWheel, false);
        match.Run(4);

        foreach (var scheme in Schemes)
        {
            NavigationManager.ChangeNavigationType(scheme);
            foreach (var move in (Action[])[Run, Chain, Lean, FireBlind, Reload, Aim, Kill, PickFromWheel, Throw, UseAbility])
            {
                move();
                match.Run(1);
            }
        }
    }

    void Run()
    {
        GoWhere(() => IsOpenAhead(6));
        var start = _pilot.Position;
        _thumbs.Put(Left, OnStick);
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(new Vector2(0, 12), frames: 12, Left);
        _thumbs.Move(new Vector2(0.5f, 0), frames: 30, Right);
        Shown("run", _pilot.Position.Z > start.Z + 1.5f && _pilot.Position.X > start.X && !Cursor.Locked);
        _thumbs.Lift(Left);
        _thumbs.Lift(Right);
    }

    void Chain()
    {
        _pilot.Equip(Perk.Combo);
        GoWhere(() => LeadsToCover(WayAhead) && Vector3.Distance(WayAhead.Destination, _pilot.Position) > 5);
        var (slides, runs) = (new EventLog<SlideStartedEvent>(), new EventLog<StartedFreeRunEvent>());
        _thumbs.Flick(Left, OnStick, Vector2.UnitY);
        _match.Run(0.1f);
        _thumbs.Flick(Left, OnStick, Vector2.UnitY);
        var queued = slides.Count == 1 && _pilot.Sliding;
        _match.RunUntil(() => slides.Count == 2, seconds: 5);
        _match.Run(0.25f);
        Shown("chain", queued && runs.Count == 0 && _pilot.Sliding);
        _pilot.FinishSlide();
    }

    void Lean()
    {
        TakeCover(point => point.Face.Height >= 1.8f && point.CoverSide == CoverSide.Right && point.Face.GetCorner(CoverSide.Right).Active);
        var leans = new EventLog<CurrentLeanOutChangedEvent>();
        _thumbs.Put(Right, Classic ? On<UIClassicNavigationLeanOutButton>() : OnPanel);
        if (!Classic)
            _thumbs.Move(new Vector2(0, 4), frames: 15, Right);
        _match.Run(0.6f);
        Shown("lean", leans is [.., { NormalizedLeanOut: > 0.9f }]);
        _thumbs.Lift(Right);
    }

    void FireBlind()
    {
        TakeCover(point => point.Face.Height < 1.8f);
        var shots = new EventLog<ShootEvent>();
        _thumbs.Put(Left, OnPanel - new Vector2(100, 0));
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(new Vector2(0, 12), frames: 4, Left, Right);
        _match.Run(0.7f);
        Shown("blind-fire", _pilot.Stance.Has(Stance.BlindShooting) && shots.Count >= 2);
        _thumbs.Lift(Left);
        _thumbs.Lift(Right);
        _trial.Expect(!_pilot.Stance.Has(Stance.BlindShooting), "blind fire to end with a lifted finger");
    }

    void Reload()
    {
        _thumbs.Tap(On<UIClassicNavigationReloadButton>());
        _match.Run(0.4f);
        Shown("reload", Weapon.Reloading);
        _match.RunUntil(() => Weapon.Reloaded, seconds: 5);
    }

    // The same slow drag across an enemy turns less with the assist, which only the scheme of gestures has.
    void Aim()
    {
        GoWhere(() => IsOpenAhead(9));
        _enemy = _match.SpawnDummy(_pilot.Position + new Vector3(0.7f, 0, 8), yaw: 180, team: 2);
        var (assist, options) = (_match.Get<AimAssist>(), _match.Get<DebugOptionsManager>());
        options.SetValue(DebugOption.AimAssist, false);
        var unassisted = TurnOfADrag();
        options.SetValue(DebugOption.AimAssist, true);
        var assisted = TurnOfADrag();
        var asItShould = Classic ? Math.Abs(assisted - unassisted) < 0.01f : assist.TargetInArea && assisted < unassisted * 0.8f;
        Shown("aim", unassisted > 1 && asItShould);
    }

    float TurnOfADrag()
    {
        _pilot.Look(0);
        _match.Run(0.4f);
        _thumbs.Put(Right, OnPanel);
        _thumbs.Move(new Vector2(0.5f, 0), frames: 12, Right);
        _thumbs.Lift(Right);
        return Maths.DeltaAngle(0, _pilot.Fighter.Need<LocalPlayerCameraController>().CameraContainer.Angles.Y);
    }

    // No finger lifts: the weapon fires by itself while the crosshair rests on him.
    void Kill()
    {
        _thumbs.Put(Right, Classic ? On<UIClassicNavigationShootButton>() : OnPanel);
        if (!Classic)
            _thumbs.Move(new Vector2(0, 6), frames: 4, Right);
        _thumbs.AimAt(Right, _enemy.At(BodyPart.BodyPartType.Chest), frames: 30);
        Picture("on-target");
        for (var frame = 0; frame < 400 && _enemy.Vitals.IsAlive; frame++)
            _thumbs.AimAt(Right, _enemy.At(BodyPart.BodyPartType.Chest), frames: 1);
        _match.Run(0.2f);
        Shown("kill", !_enemy.Vitals.IsAlive);
        _thumbs.Lift(Right);
    }

    void PickFromWheel()
    {
        _pilot.Fighter.Need<Inventory>().ForceEquipGrenades(GrenadeType.Smoke, amount: 2, slot: 0);
        _thumbs.Tap(OnPanel);
        _thumbs.Put(Right, OnPanel);
        _match.Run(0.4f);
        var wheel = _match.Get<UIInventoryWheel>();
        _thumbs.MoveTo(Right, wheel._firstGrenadeSlot.Widget.ScreenRect.Centre);
        Picture("wheel-open");
        _thumbs.Lift(Right);
        _match.Run(0.4f);
        Shown("wheel-picked", _match.Get<UIGrenadeInputPanel>().IsLive && !wheel.Visible);
    }

    void Throw()
    {
        var thrown = new EventLog<LocalGrenadeUsedEvent>();
        _thumbs.Put(Right, Classic ? On<UIClassicNavigationThrowButton>(button => button._throwHigh) : OnPanel);
        if (!Classic)
            _thumbs.Move(new Vector2(0, 14), frames: 12, Right);
        _match.Run(0.3f);
        _thumbs.Lift(Right);
        _match.Run(0.2f);
        Shown("throw", thrown is [{ Grenade: GrenadeType.Smoke }]);
        _match.Run(20);
    }

    void UseAbility()
    {
        _pilot.Equip(Perk.Shield);
        GoWhere(() => IsOpenAhead(4));
        _thumbs.Tap(On<UIClassicNavigationShieldButton>());
        _match.Run(0.8f);
        Shown("ability", _pilot.Stance.Has(Stance.CarryingShield));
        _thumbs.Tap(On<UIClassicNavigationShieldButton>());
        _match.Run(0.5f);
        Scenes.Find<Shield>()!.SceneObject.Position += Vector3.Left * 2.5f;
    }

    void TakeCover(Func<CoverPointPosition, bool> fits)
    {
        GoWhere(() => LeadsToCover(WayAhead) && fits(WayAhead.CoverPointPosition));
        _thumbs.Flick(Left, OnStick, Vector2.UnitY);
        _pilot.FinishSlide();
        _pilot.Look((-_pilot.Fighter.Need<PlayerStance>().ObstacleNormal).Yaw);
        _match.Run(0.5f);
    }

    /// <summary>Tries the places of the arena, from the own base on, until one fits.</summary>
    void GoWhere(Func<bool> fits)
    {
        foreach (var place in from z in Enumerable.Range(-34, 60) from x in Enumerable.Range(-7, 15) select new Vector3(x, 0, z))
        {
            if (Physics.Touches(place + new Vector3(0.3f, 1, -0.8f), 1.8f, BodyWatch.Solids))
                continue;
            _pilot.Place(place);
            if (fits())
                return;
        }

        throw new InvalidOperationException($"The arena has no place for move {_moves + 1}.");
    }

    bool IsOpenAhead(float metres) =>
        !Physics.Cast(_pilot.Position + new Vector3(0.4f, 0.9f, 0), Vector3.Forward, metres, BodyWatch.Solids, radius: 0.8f).Found;

    static bool LeadsToCover(CoverMoveData move) => move.CoverPointPosition.Face.Normal.Z < -0.7f;

    void Shown(string move, bool made)
    {
        _moves += made ? 1 : 0;
        _trial.Expect(made, $"{move} under {NavigationManager.CurrentNavigationType}, but the stance is {_pilot.Stance}");
        Picture(move);
    }

    void Picture(string name) => _window?.Show(_trial.PicturePath($"touch-{(Classic ? "classic" : "gestures")}-{name}"));
}
