/*
 * Registers a factory in Resources for each weapon's model, each bullet tracer and the bullet
 * hole, so that other code can fetch them by name. Guns come from the weapons list and tracers
 * from the values filed under BulletEffect, so a new entry in either needs no code here as long as
 * its model exists.
 */
namespace Zarvel.Content;

/// <summary>The guns as fighters hold them, their tracers, and the holes that they leave.</summary>
public static class WeaponTemplates
{
    public const string BulletHole = "BulletHole";

    public static void Register()
    {
        foreach (var weapon in Values.Get<WeaponsListSO>().Weapons)
            Resources.Add(new Template(CombatTemplates.WeaponModels + weapon.Model, () => Gun(weapon)));
        foreach (var name in Values.Names(nameof(BulletEffect)))
            Resources.Add(new Template(name, () => Tracer(name)));
        Resources.Add(new Template(BulletHole, Hole));
    }

    static SceneObject Gun(WeaponSettingsSO weapon)
    {
        // Bare hands have no gun model and so no muzzle; the empty object itself serves as the
        // point where bullets leave. Flash and sounds stay unset.
        if (weapon.Category == WeaponSettingsSO.WeaponCategory.NoWeapon)
        {
            var hand = new SceneObject(weapon.Model);
            return hand.Add(new WeaponModel { BulletExitTransform = hand }).SceneObject;
        }

        var gun = Models.Gun(weapon.Model);
        gun.Add(new WeaponModel
        {
            BulletExitTransform = gun.Find("Muzzle")!,
            _muzzleEffect = "MuzzleFlash",
            _shootSoundEmitter = weapon.ShootSound is { } shot ? gun.Add(new Emitter(shot)) : null,
            _reloadSoundEmitter = gun.Add(GameSounds.For("_reloadSoundEmitter", weapon.Weapon)),
        });
        return gun;
    }

    static SceneObject Tracer(string name)
    {
        var look = Values.Named<TracerLook>(name, nameof(BulletEffect));
        // The streak starts fully transparent and gains its colour along its length.
        var streak = new Line { Width = look.Width, Colour = look.Color, StartColour = look.Color.WithAlpha(0), Glow = 0.6f };
        return new SceneObject(name)
        {
            streak,
            new BulletEffect { _trail = streak, _trailLength = look.Length, _speed = look.Speed, _lifeTime = look.LifeTime },
        };
    }

    // A hole faces along the surface's normal, while an effect lies flat below its own up.
    static SceneObject Hole()
    {
        // The quarter turn sits on a child, so whoever places the hole can set the outer object's
        // rotation without undoing it.
        var mark = new SceneObject("Mark") { LocalAngles = new Vector3(90, 0, 0) };
        mark.Add(new EffectPlayer(BulletHole));
        return new SceneObject(BulletHole) { mark };
    }

    sealed record TracerLook(float Speed, float LifeTime, float Length, float Width, Colour Color);
}
