/*
 * Turns the grenade settings into templates. Register stores the flying, held and exploding forms
 * by path, and Spawnable lists what can be spawned: the flying grenades and the puddle. InFlight
 * assembles body, collision, sound and the fuse for the kind; the fuse of a speed bump points to
 * the Puddle template, and smoke gets a Cloud where other kinds get a plain Blast. The grenade
 * list must be loaded before this class is first used, because the static fields read it.
 */
namespace Zarvel.Content;

/// <summary>Grenades in the hand and in flight, their blasts, and the cloud and the puddle that two of them leave.</summary>
public static class GrenadeTemplates
{
    /// <summary>
    /// The same instance goes into Spawnable and into the speed bump's fuse, so both refer to one
    /// template. Register does not add it to the resources.
    /// </summary>
    static readonly Template Puddle = new("Puddle", MakePuddle);

    // A throw of the ball launches the match ball, so nothing is spawned for it.
    static readonly Template[] Thrown =
    [
        .. Kinds.Where(kind => kind.GranadeType != GrenadeType.Ball)
            .Select(kind => new Template(CombatTemplates.Grenades + kind.GranadeTemplate, () => InFlight(kind))),
    ];

    public static IEnumerable<Template> Spawnable => [.. Thrown, Puddle];

    static GranadeSO[] Kinds => Values.Get<GrenadeListSO>().Grenades;

    /// <summary>
    /// Held models are registered for all kinds, the ball included, while flying ones exist only
    /// for the rest. A kind without an explosion effect gets no effect template.
    /// </summary>
    public static void Register()
    {
        foreach (var template in Thrown)
            Resources.Add(template);
        foreach (var kind in Kinds)
        {
            var held = kind.GrenadeInHandTemplate;
            Resources.Add(new Template(CombatTemplates.Hands + held, () => Models.InHand(held)));
            if (kind.ExplosionEffect is { } effect)
                Resources.Add(new Template(effect, () => kind.GranadeType == GrenadeType.Smoke ? Cloud(effect) : Blast(effect)));
        }
    }

    static SceneObject InFlight(GranadeSO kind)
    {
        var grenade = Models.Thing(kind.GranadeTemplate);
        grenade.Layer = GameLayers.Grenade;
        grenade.Add(new Collider { Radius = kind.ColliderRadius });

        // Only the server's throw frees the body; the clients' copies follow it.
        grenade.Add(new RigidBody { Kinematic = true, Bounce = 0.25f, Friction = 0.7f, RollResistance = 6 });
        // Carries the server's movement to the copies, whose own bodies stay kinematic.
        grenade.Add(new NetworkTransform { AllAxes = true });
        grenade.Add(new GrenadeCollisionChecker
        {
            _floor = Values.Mask("GrenadeCollisionChecker.floor"),
            _bounceSoundEmitter = grenade.Add(GameSounds.For("_bounceSoundEmitter")),
        });
        // The bang belongs to the grenade and sounds as it is destroyed, so the effect template
        // needs no explosion sound of its own.
        if (kind.ExplosionSound is { } bang)
            grenade.Add(new Emitter(bang) { PlaysWhenDestroyed = true });

        var fuse = grenade.Add(Fuse(kind));
        // A kind that activates after landing is left without a countdown sound.
        if (!kind.ActivateAfterLanding)
            fuse._countdownSoundEmitter = grenade.Add(GameSounds.For("_countdownSoundEmitter"));
        return grenade;
    }

    /// <summary>
    /// Runs when a grenade is made, not when its template is registered, so an unsupported kind
    /// throws only at that point. A new kind needs a case here.
    /// </summary>
    static GranadeBase Fuse(GranadeSO kind) => kind.GranadeType switch
    {
        GrenadeType.Explosion => new Granade { Settings = kind, _damageSettings = Values.Get<DamageSO>() },
        GrenadeType.Flash => new GranadeFlash { Settings = kind },
        GrenadeType.Scan => new GranadeScan { Settings = kind, _damageSettings = Values.Get<DamageSO>() },
        GrenadeType.Smoke => new GranadeSmoke { Settings = kind, _damageSettings = Values.Get<DamageSO>() },
        GrenadeType.ElectromagneticPulse => new GrenadeElectromagneticPulse { Settings = kind },
        GrenadeType.SpeedBump => new GrenadeSpeedBump { Settings = kind, _slowdownTemplate = Puddle },
        _ => throw new DataException("*.json", $"{kind.GranadeType}", "it has no fuse, so it cannot be spawned as a grenade."),
    };

    static SceneObject Blast(string effect) => new(effect) { new EffectPlayer(effect) };

    /// <summary>
    /// Extends the plain blast with a sphere that has its own object, so that the Smoke layer
    /// applies to the collider and not to the effect.
    /// </summary>
    static SceneObject Cloud(string effect)
    {
        var life = Values.Get<CloudLife>(nameof(SmokeGrenadeSmoke));
        var cloud = Blast(effect);
        var sphere = cloud.Add(new SceneObject("Smoke") { Layer = GameLayers.Smoke });
        // A radius of 0.5 makes the sphere one unit across before any scaling.
        sphere.Add(new Collider { Radius = 0.5f });
        cloud.Add(new SmokeGrenadeSmoke
        {
            _smokeSphere = sphere,
            _duration = life.Duration,
            _size = life.Size,
            _sizeOverLifetime = life.SizeOverLifetime,
            _effectSoundEmitter = cloud.Add(GameSounds.For("_effectSoundEmitter")),
        });
        return cloud;
    }

    static SceneObject MakePuddle()
    {
        var trigger = new SceneObject("Trigger") { Layer = GameLayers.Trigger };
        // The slowing area takes its radius from the speed bump's explosion radius, so the two
        // change together. The settings must hold such an entry, or making a puddle fails here.
        var radius = Values.Get<GrenadeListSO>().GetGrenadeSettings(GrenadeType.SpeedBump)!.ExplosionRadius;
        trigger.Add(new Collider { Radius = radius, Trigger = true });
        trigger.Add(new SlowdownTrigger());
        var shape = Blast("Puddle");
        // Shape and trigger share one container, so whatever is done to it affects the look and
        // the slowing alike.
        var container = new SceneObject("Container") { shape, trigger };
        return new SceneObject("Puddle")
        {
            container,
            new SpeedBumpGrenadeSlowdown
            {
                _layerMaskSo = Values.Mask("SpeedBumpGrenadeSlowdown._layerMaskSo"),
                _duration = Values.Named<float>("_duration", nameof(SpeedBumpGrenadeSlowdown)),
                _puddlesContainer = container,
                _puddles = [shape],
            },
        };
    }

    /// <summary>
    /// Read as one value under the name of SmokeGrenadeSmoke, then copied field by field into that
    /// component by Cloud.
    /// </summary>
    sealed record CloudLife(float Duration, float Size, Curve SizeOverLifetime);
}
