using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Content;

/// <summary>Behind the playback panel: a hero uses its gun or grenade on a sparring partner, seen as in a match.</summary>
sealed class WeaponDemonstration : Component
{
    const float VolleySeconds = 1.4f;
    const float RestSeconds = 1;
    const float FlightSeconds = 0.7f;

    /// <summary>The armory is smaller than a yard.</summary>
    const float BlastScale = 0.4f;

    public required WeaponDetailsPlaybackPanel _panel;

    /// <summary>The page that gives way to it.</summary>
    public required Widget _covered;

    public required Label _titleText;
    public required Label _useText;
    [Inject] WeaponsListSO _weapons = null!;
    [Inject] GrenadeListSO _grenades = null!;
    SceneObject _stage = null!;
    Animator _hero = null!;
    Vector3 _targetFeet;

    protected override void OnEnabled()
    {
        var (item, primary) = _panel.Subject;
        var words = ModeWords.Of(item, primary);
        (_titleText.Text, _useText.Text) = ($"{item.NameIn(_weapons, _grenades)}: {words.Name}", words.Use);
        _covered.Alpha = 0;
        _stage = SceneObject.Add(new SceneObject("Stage"));
        _hero = Enter("Shooter", "skiim").Need<Animator>();

        var target = Enter("Target", "montana");
        target.Need<Figure>().Friendly = false;
        _targetFeet = target.Position;
        Run(item.IsGrenade
            ? Throwing(_grenades.GetGrenadeSettings(item.GrenadeType)!)
            : Firing(_weapons.GetWeaponSO(item.WeaponType)!, primary));
    }

    protected override void OnDisabled()
    {
        _covered.Alpha = 1;
        _stage.Destroy();
    }

    SceneObject Enter(string spot, string look) => _stage.Add(ArmoryRoom.Room.Spot(spot).Create()).Add(HeroModels.Puppet(look));

    VirtualCamera LookOverShoulder()
    {
        var camera = ArmoryRoom.Camera("Playback", blendSeconds: 0.6f);
        _stage.Add(camera.SceneObject);
        return camera;
    }

    SceneObject Hand(SceneObject thing, string? poses)
    {
        _hero.Controller = AnimatorControllers.Named(poses) ?? _hero.Controller;
        return _hero.Bone(nameof(HumanBone.Grip)).Add(thing);
    }

    IEnumerator<Wait> Firing(WeaponSettingsSO gun, bool primary)
    {
        var muzzle = Hand(Models.Gun(gun.Model, Detail.Close), gun.TppAnimatorOverrideController).Find("Muzzle")!;
        var camera = LookOverShoulder();
        var (wide, aimed) = (gun.CamerasSettings.PrimaryFov, primary ? gun.CamerasSettings.PrimaryFov : gun.CamerasSettings.SecondaryFov);
        camera.Fov = wide;
        while (true)
        {
            yield return Wait.Seconds(RestSeconds);
            _hero.SetBool(Param.IsAiming, true);
            yield return Wait.For(Zoom(aimed));
            for (var (shots, end) = (1, Time.Now + VolleySeconds); Time.Now < end; shots++)
            {
                Shoot(gun, muzzle);
                yield return Wait.Seconds(SecondsAfter(shots, gun));
            }

            _hero.SetBool(Param.IsAiming, false);
            Zoom(wide);
        }

        Tween Zoom(float fov) => Tween.To(() => camera.Fov, value => camera.Fov = value, fov, 0.3f, camera);
    }

    static float SecondsAfter(int shots, WeaponSettingsSO gun) =>
        gun.PrimaryFireMode != FireMode.Burst ? gun.AutoFireShotsDelaySeconds
        : shots % gun.BurstRate == 0 ? gun.BurstDelayBetweenSeries
        : gun.BurstFireRate;

    void Shoot(WeaponSettingsSO gun, SceneObject muzzle)
    {
        _hero.SetTrigger(Param.IsShoot);
        Effects.Play("MuzzleFlash", muzzle.Position, muzzle.Forward);
        if (gun.ShootSound is { } sound)
            Sounds.Play(sound, muzzle.Position);

        var chest = _targetFeet + Vector3.Up * 1.3f;
        var tracer = new Line { Points = { muzzle.Position, chest }, Width = 0.02f, Colour = Theme.Volt, StartColour = Colour.Clear };
        _stage.Add(new SceneObject("Tracer") { tracer }).Destroy(after: 0.05f);
        Effects.Play("BodyHit", chest, -muzzle.Forward);
    }

    IEnumerator<Wait> Throwing(GranadeSO grenade)
    {
        LookOverShoulder();
        while (true)
        {
            var thing = Hand(Models.InHand(grenade.GrenadeInHandTemplate), grenade.TppAnimatorOverrideController);
            _hero.SetBool(Param.HoldingGrenade, true);
            yield return Wait.Seconds(RestSeconds);
            _hero.SetTrigger(Param.Throw);
            _hero.SetBool(Param.HoldingGrenade, false);
            yield return Wait.Seconds(0.15f);

            thing.SetParent(_stage, keepWorldPose: true);
            var (from, to) = (thing.Position, Vector3.Lerp(_targetFeet, thing.Position with { Y = 0 }, 0.1f));
            void Fly(float share) => thing.Position = Vector3.Lerp(from, to, share) + Vector3.Up * float.SinPi(share);
            yield return Wait.For(Tween.Progress(Fly, FlightSeconds, thing).With(Ease.Linear));

            thing.Destroy();
            Explode(grenade, to);
            yield return Wait.Seconds(2 * RestSeconds);
        }
    }

    void Explode(GranadeSO grenade, Vector3 at)
    {
        if (grenade.ExplosionSound is { } sound)
            Sounds.Play(sound, at);
        if (grenade.ExplosionEffect is not { } effect)
            return;

        var blast = _stage.Add(new SceneObject("Blast") { LocalPosition = at, LocalScale = new(BlastScale) });
        blast.Add(new EffectPlayer(effect));
        blast.Destroy(after: 3 * RestSeconds);
    }
}
