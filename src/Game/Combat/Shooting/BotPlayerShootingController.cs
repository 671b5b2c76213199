namespace Zarvel.Game.Combat;

/// <summary>A bot's aim on the server: turns to a target, takes its time to react, and fires a burst with some spread.</summary>
public sealed class BotPlayerShootingController : PlayerShootingController, IFrameStep
{
    const float TurnSpeed = 10;

    // The cosine of about 20 degrees.
    const float FacingTarget = 0.94f;

    static readonly RangedFloat UnknownWeaponSeries = new(1, 1);

    public required LayerMask _wallsMask;

    [Inject] BotParameters _botParameters = null!;
    [Inject] BotsWeaponsSettingsSO _botsWeaponsSettings = null!;

    bool _shooting;
    SceneObject? _target;
    PlayerVitals? _targetVitals;

    public static float ReactionTimeMultiplier
    {
        get => App.Current.One<Handicap>().ReactionTime;
        set => App.Current.One<Handicap>().ReactionTime = Handicap.Limit(value);
    }

    public static float SpreadMultiplier
    {
        get => App.Current.One<Handicap>().Spread;
        set => App.Current.One<Handicap>().Spread = Handicap.Limit(value);
    }

    public bool Aiming { get; private set; }

    /// <summary>From the order to shoot until the burst and the reload after it are over.</summary>
    public bool Engaged { get; private set; }

    PlayerCharacterContainer Body => field ??= Get<PlayerCharacterContainer>(In.Children, inactive: true)!;

    protected override void OnStartServer()
    {
        Register(this);
        WeaponController.WeaponFiredEvent += OnWeaponFired;
        Run(ShootCoroutine());
    }

    protected override void OnStopServer()
    {
        UnRegister(this);
        WeaponController.WeaponFiredEvent -= OnWeaponFired;
    }

    /// <summary>Without a target he also lets be who he has only begun to aim at.</summary>
    [Subscribe]
    public void OnRoundEnd(RoundEndedEvent e) => (_shooting, _target) = (false, null);

    public void FrameStep()
    {
        if (!IsServer || !Aiming || !_target.Exists() || _targetVitals is { IsAlive: false } || !Vitals.IsAlive)
            return;

        var target = FindTargetPosition(_target);
        Body.SmoothRotate(target, TurnSpeed);

        // The body turns only sideways, so a near chest's height must not count.
        if (_shooting && Vector3.Dot((target - SceneObject.Position).Flat.Normalized, Body.SceneObject.Forward) >= FacingTarget)
            WeaponController.TryToShoot(autoFire: WeaponController.CurrentWeapon!.UsingFullAutoFireMode);
    }

    /// <summary>Begins an engagement, unless one is under way. It always runs to its end, which lowers the weapon.</summary>
    public void Engage(SceneObject target)
    {
        if (Engaged)
            return;

        _target = TryToGetChest(target);
        _targetVitals = target.Get<PlayerVitals>();
        Engaged = true;
    }

    public static SceneObject TryToGetChest(SceneObject target) => target.Get<PlayerTeamController>()?.Body.Chest ?? target;

    public static Vector3 FindTargetPosition(SceneObject target) => target.Position;

    /// <summary>Turns a direction by chance, up to the angle in degrees about the world's up and right axes.</summary>
    public static Vector3 AngleDirectionOffset(Vector3 direction, float angle)
    {
        var limit = new RangedFloat(float.DegreesToRadians(-angle), float.DegreesToRadians(angle));
        var pitch = Quaternion.CreateFromAxisAngle(Vector3.UnitX, limit.Draw());
        var yaw = Quaternion.CreateFromAxisAngle(Vector3.Up, limit.Draw());
        return Vector3.Transform(Vector3.Transform(direction, yaw), pitch);
    }

    // One routine serves all engagements, so that a burst leaves no garbage behind.
    IEnumerator<Wait> ShootCoroutine()
    {
        var reloaded = Wait.Until(() => !WeaponController.Reloading);
        while (true)
        {
            while (!Engaged || WeaponController.CurrentWeapon is null)
                yield return Wait.Frame;
            if (Reload())
                yield return reloaded;

            SetAiming(true);
            yield return Wait.Seconds(_botParameters.SkillPreset.ReactionTime.Draw() * ReactionTimeMultiplier);

            _shooting = true;
            yield return Wait.Seconds(SeriesDuration());

            ResetShotsInSerie();
            SetAiming(false);
            _shooting = false;
            (_target, _targetVitals) = (null, null);
            if (Reload())
                yield return reloaded;
            Engaged = false;
        }
    }

    float SeriesDuration() =>
        (_botsWeaponsSettings.Find(WeaponController.CurrentSettings!.Weapon)?.SeriesShootingDuration ?? UnknownWeaponSeries).Draw();

    /// <summary>Starts to reload an empty magazine, and answers whether there is a reload to wait for.</summary>
    bool Reload()
    {
        if (WeaponController.CurrentWeapon is { Bullets: < 1 } weapon)
            weapon.RequestReload();
        return WeaponController.Reloading;
    }

    void SetAiming(bool aiming)
    {
        Aiming = aiming;
        Stance.SetAiming(aiming);
        if (aiming)
            Stance.SetShoulderStance();
    }

    void OnWeaponFired()
    {
        if (!_target.Exists())
            return;

        var weapon = WeaponController.CurrentSettings!;
        var from = ShotOrigin();
        var toTarget = FindTargetPosition(_target) - from;
        var spread = _botParameters.SkillPreset.GetAimSpreadAngle(toTarget.Length()) * SpreadMultiplier;
        var aim = AngleDirectionOffset(toTarget.Normalized, spread);
        var distance = WeaponController.GetWeaponTargetRecoil();

        var pellets = Ballistics.Pellets(weapon);
        for (var i = 0; i < pellets.Length; i++)
        {
            var way = Ballistics.OffsetDirectionWithRecoilAndPattern(
                aim, ShotsInSerie, distance, weapon.RecoilData, BlindShooting, pellets[i]);

            // A miss ends its tracer at the far point, which must therefore lie beyond the target.
            Shoot(from, from + way * Ballistics.Range, Vector2.Zero, playAnimation: i == 0, incrementShotsInSerie: i == pellets.Length - 1);
        }
    }

    // A muzzle that pokes into a wall would fire from its other side.
    Vector3 ShotOrigin()
    {
        var muzzle = WeaponController.GetBulletExitPosition();
        var neck = Body.SceneObject.Position with { Y = muzzle.Y };
        return Physics.Line(neck, muzzle, _wallsMask).Found ? neck : muzzle;
    }

    /// <summary>The factors with which a developer slows down or scatters all bots at once.</summary>
    sealed class Handicap
    {
        public float ReactionTime { get; set; } = 1;
        public float Spread { get; set; } = 1;

        public static float Limit(float factor) => Math.Clamp(factor, 0.1f, 20);
    }
}
