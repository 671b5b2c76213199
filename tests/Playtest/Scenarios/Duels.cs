using static Zarvel.Game.Combat.BodyPart;
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>Every gun in a practised hand against somebody who steps from side to side in the open.</summary>
sealed class Duels : Scenario
{
    const float LongestSeconds = 15;

    static readonly float[] Distances = [2, 4, 8, 14, 25];

    public override string Name => "duels";

    public override string Summary =>
        "seconds to a knockout by gun, distance and class, then in bought armour "
        + "[--duels 10] [--wobble 7 tenths of a degree] [--weapon NAME]";

    public override void Play(Trial trial)
    {
        using var range = new FiringRange(trial.Seed, trial.Watch);
        range.Player.Vitals.ServerSetInvicibility(true);
        var victims = Victim.OfEveryClass();
        var (duels, wobble) = (trial.Number("--duels", 10), trial.Number("--wobble", 7) / 10f);
        var guns = range.Get<WeaponsListSO>().Weapons
            .Where(gun => gun.MaxAmmo > 0 && (trial.Option("--weapon") ?? $"{gun.Weapon}") == $"{gun.Weapon}");
        Trial.Progress("gun        units" + string.Concat(victims.Select(victim => $"{victim.Name,12}")));
        foreach (var gun in guns)
        {
            foreach (var distance in Distances)
            {
                var means = victims.ConvertAll(victim =>
                    Enumerable.Range(0, duels).Average(_ => Duel(range, gun.Weapon, distance, victim, wobble)));
                Trial.Progress($"{gun.Weapon,-10} {distance,5}" + string.Concat(means.Select(seconds => $"{seconds,12:0.00}")));
                trial.Figure($"{gun.Weapon} at {distance}", means.Select(seconds => Math.Round(seconds, 2)));
            }
        }
    }

    static float Duel(FiringRange range, WeaponType gun, float distance, Victim victim, float wobble)
    {
        var target = range.Dummy(new Vector3(0, 0, distance));
        target.Vitals.ServerSetMaxHpAndArmor(victim.Hp, victim.Armour);
        range.Carry(gun);
        range.Run(0.5f);
        range.AimAt(target.At(BodyPartType.Chest));

        var (steps, marksman) = (new SideSteps(target.SceneObject), new Marksman(range, distance, wobble));
        var start = Time.Now;
        while (target.Vitals.IsAlive && Time.Now < start + LongestSeconds)
        {
            steps.Take(1 / range.App.Rate);
            marksman.Follow(target.At(BodyPartType.Chest));
            range.Step();
        }

        var seconds = Time.Now - start;
        Controls.Set("MouseLeft", false);
        range.Run(0.6f);
        NetworkManager.Despawn(target.SceneObject);
        range.Step(2);
        return seconds;
    }

    sealed record Victim(string Name, float Hp, float Armour)
    {
        /// <summary>The first hero of each class as he starts, then in all the armour that money buys.</summary>
        public static List<Victim> OfEveryClass()
        {
            var levels = Values.Get<HeroParametersListSO>();
            var bought = 1 + PlayerVitals.ShareOf(ArmorType.armor1) + PlayerVitals.ShareOf(ArmorType.armor2);
            var bare = Values.Get<HeroList>().Heroes.DistinctBy(hero => hero.HeroType).Select(hero =>
            {
                var life = levels.GetParametersForHero(hero.Id).GetHeroParametersForLevel(1);
                return new Victim($"{hero.HeroType}", life.Hp, life.Armor);
            }).ToList();
            return [.. bare, .. bare.Select(victim => victim with { Name = $"{victim.Name}+", Armour = victim.Armour * bought })];
        }
    }

    /// <summary>Turns back after a moment, or where his ground ends.</summary>
    sealed class SideSteps(SceneObject fighter)
    {
        const float Speed = 3.7f;
        const float HalfGround = 2.5f;

        float _side = 1;
        float _until;

        public void Take(float seconds)
        {
            var off = (fighter.Position - FiringRange.Origin).X;
            if (Time.Now > _until || Math.Abs(off) > HalfGround)
                (_side, _until) = (Math.Abs(off) > HalfGround ? -Math.Sign(off) : -_side, Time.Now + App.Current.Random.Range(0.4f, 1));
            fighter.Position += new Vector3(_side * Speed * seconds, 0, 0);
        }
    }

    /// <summary>Follows a chest, and pulls the trigger a moment after the eye has said so.</summary>
    sealed class Marksman(FiringRange range, float distance, float wobble)
    {
        const float FingerSeconds = 0.12f;

        /// <summary>He fires once the crosshair is this near to the chest, in units.</summary>
        const float FiringWidth = 0.35f;

        readonly Queue<bool> _seen = [];

        // From afar he keeps his series short, since each round strays more than the last.
        readonly Hand _hand = new(range, range.Player, wobble)
        {
            Rhythm = distance switch { < 10 => (0.5f, 0.12f), < 20 => (0.4f, 0.22f), _ => (0.25f, 0.25f) },
        };

        public void Follow(Vector3 chest)
        {
            var off = _hand.Follow(chest);
            _seen.Enqueue(MathF.Tan(float.DegreesToRadians(off.Length())) * distance < FiringWidth);
            _hand.Trigger(_seen.Count > FingerSeconds * range.App.Rate && _seen.Dequeue());
        }
    }
}
