using static Zarvel.Game.Combat.BodyPart;

namespace Zarvel.Playtest;

/// <summary>
/// Every gun against a fighter who holds still, beside what its settings promise; then a frag's preview, and a hail of shots.
/// </summary>
sealed class Range : Scenario
{
    const float Life = 150;
    const float SecondsAllowed = 12;

    static readonly float[] Distances = [5, 15, 40, 90];

    enum Posture
    {
        Standing,
        Crouched,
        Leaning,
    }

    /// <summary>What a fight came to. The damage is that of one hit on the part aimed at.</summary>
    readonly record struct Outcome(int Hits, float Damage, float? Seconds)
    {
        public override string ToString() => $"{Hits,4} {Damage,6:0.0} {Seconds?.ToString("0.00") ?? "-",6}";
    }

    public override string Name => "range";

    public override string Summary => "every gun at four distances against body and head, beside the formulas; --weapon NAME for one";

    public override void Play(Trial trial)
    {
        using var range = new FiringRange(trial.Seed, trial.Watch);
        var meter = new Meter();
        var guns = range.Get<WeaponsListSO>().Weapons
            .Where(gun => gun.MaxAmmo > 0 && (trial.Option("--weapon") ?? $"{gun.Weapon}") == $"{gun.Weapon}");
        var fights =
            from gun in guns
            from distance in Distances
            from posture in Enum.GetValues<Posture>()
            from part in new[] { BodyPartType.Chest, BodyPartType.Head }
            select (gun, distance, posture, part);

        Trial.Progress("gun        units posture  aim    rays | hits damage   kill | by the formulas, if every ray hits");
        var flawless = fights.Select(fight => Duel(trial, range, fight.gun, fight.distance, fight.posture, fight.part)).ToList();
        trial.Figure("fights", flawless.Count);
        trial.Figure("fightsWithoutAStrayRay", flawless.Count(exact => exact));
        meter.Report(trial);

        ThrowFrags(trial, range);
        HailOfShots(trial, range);
    }

    /// <summary>Tells whether every ray struck the part aimed at, so that hits and time had to match the formulas too.</summary>
    static bool Duel(Trial trial, FiringRange range, WeaponSettingsSO gun, float distance, Posture posture, BodyPartType part)
    {
        var cover = posture == Posture.Standing
            ? null
            : FiringRange.Block(new(0, 0, distance - 0.75f), new(3, 1.1f, 0.6f), GameLayers.Cover);
        var target = range.Dummy(new Vector3(0, 0, distance));
        if (posture == Posture.Leaning)
        {
            target.SceneObject.Need<PlayerStance>().SetAiming(true);
            target.SceneObject.Need<BotPlayerLeanOutController>().SetDragLeanOut(1);
        }

        range.Carry(gun.Weapon);
        range.Run(0.5f);
        range.AimAt(target.At(part));

        var fight = $"{gun.Weapon,-10} {distance,5} {posture,-8} {part,-5}";
        var factor = part == BodyPartType.Head && gun.HeadshotsEnabled ? range.Get<VitalsSettingsSO>().HeadshotDamageMultiplier : 1;
        var reach = Vector3.Distance(Camera.Main!.SceneObject.Position, target.At(part));
        var promised = Promised(gun, gun.PlayerDamage.Data.First(step => step.Distance >= reach).Damage * factor, range.App.Rate);
        var (rays, damages, seconds) = FireUntilDead(range, target, part);
        var usualDamage = damages.CountBy(damage => damage).OrderByDescending(kind => kind.Value).FirstOrDefault().Key;
        var got = new Outcome(damages.Count, usualDamage, seconds);
        Trial.Progress($"{fight} {rays,5} | {got} | {promised}");

        var flawless = rays == damages.Count && damages.All(damage => damage == damages[0]);
        if (posture == Posture.Crouched)
            trial.Expect(damages.Count == 0, $"{fight}: the cover takes every shot");
        else if (gun.PatternData is null && (posture == Posture.Standing || part == BodyPartType.Head))
            trial.Expect(damages.Contains(promised.Damage), $"{fight}: a hit does {promised.Damage}");
        if (flawless)
            trial.Expect(got.ToString() == promised.ToString(), $"{fight}: hits, damage and time as promised");

        NetworkManager.Despawn(target.SceneObject);
        cover?.Destroy();
        range.Step(2);
        return flawless;
    }

    // One click for each shot, as soon as the gun allows: a new click starts the recoil anew.
    static (int Rays, List<float> Damages, float? Seconds) FireUntilDead(FiringRange range, PlayerTeamController target, BodyPartType part)
    {
        List<float> damages = [];
        var rays = 0;
        var firstShot = -1;
        object[] listeners =
        [
            new EventLog<ServerPlayerDealDamageEvent>(hit => damages.Add(hit.DamageDealt)),
            new EventLog<ServerWeaponShootEvent>(_ =>
            {
                rays += target.Vitals.IsAlive ? 1 : 0;
                firstShot = firstShot < 0 ? Time.Frame : firstShot;
            }),
        ];

        var frame = 1 / range.App.Rate;
        for (float spent = 0; spent < SecondsAllowed && target.Vitals.IsAlive; spent += frame)
        {
            var gun = range.Weapon;
            var due = Math.Max(gun.FireRateTime, Math.Max(gun.ReloadTime, gun.TimeToStartBurstFire)) <= frame;
            Controls.Set("MouseLeft", due && !Controls.Held("MouseLeft"));
            range.MoveMouseTo(target.At(part));
            range.Step();
        }

        float? seconds = target.Vitals.IsAlive ? null : (Time.Frame - firstShot) * frame;
        Array.ForEach(listeners, UnRegister);
        Controls.Set("MouseLeft", false);
        range.Run(0.6f);
        return (rays, damages, seconds);
    }

    // Every wait lasts a whole number of frames.
    static Outcome Promised(WeaponSettingsSO gun, float damage, float rate)
    {
        var hits = (int)MathF.Ceiling(Life / damage);
        var rounds = (int)MathF.Ceiling(hits / (float)(gun.PatternData?.Recoil.Length ?? 1));
        var bursts = MaldrekUtilities.IsBurstFireMode(gun.PrimaryFireMode);
        var frames = Enumerable.Range(1, rounds - 1).Sum(fired => MathF.Ceiling(rate * WaitAfter(fired)));

        // An automatic gun fires at the press itself, and that frame then counts towards its first wait.
        if (rounds > 1 && MaldrekUtilities.IsFullAutoFireMode(gun.PrimaryFireMode))
            frames--;
        return new Outcome(hits, damage, rounds > gun.MaxAmmo ? null : frames / rate);

        float WaitAfter(int fired)
        {
            if (fired % gun.AutoFireShots == 0)
                return gun.ReloadTime;
            if (bursts)
                return fired % gun.AutoFireShots % gun.BurstRate == 0 ? gun.BurstDelayBetweenSeries : gun.BurstFireRate;
            return gun.AutoFireShotsDelaySeconds * gun.FireRateCurve.Evaluate(0);
        }
    }

    static void ThrowFrags(Trial trial, FiringRange range)
    {
        range.Player.Vitals.ServerSetInvicibility(true);
        float worst = 0;
        foreach (var button in (string[])["MouseLeft", "MouseRight"])
        {
            foreach (var lookHeight in (float[])[-2, 1.5f, 4])
            {
                range.Hold(GrenadeType.Explosion);
                Controls.Set(button, true);
                range.AimAt(FiringRange.Origin + new Vector3(0, lookHeight, 10));
                range.Run(0.5f);
                var previewed = Scenes.Find<TrajectoryVisualizer>()!.Raycaster.HitPosition;

                Controls.Set(button, false);
                range.Step();
                var frag = Scenes.Find<Granade>()!;

                // The longest throws are in the air for as long as the fuse burns.
                range.RunUntil(() => frag.Timer >= 1 || frag.SceneObject.Need<GrenadeCollisionChecker>().IsInCollision, seconds: 3);
                var off = Vector3.Distance(frag.SceneObject.Position, previewed);
                Trial.Progress($"frag by {button}: previewed {previewed.Z:0.0} units ahead, landed {off:0.00} from there");
                worst = Math.Max(worst, off);
                range.RunUntil(() => Scenes.Find<Granade>() is null);
            }
        }

        trial.Figure("fragFromPreview", worst);
        trial.Expect(worst < 0.5f, "a frag lands within 0.5 units of its preview's end");
    }

    static void HailOfShots(Trial trial, FiringRange range)
    {
        const int ShotsASecond = 1000;
        PlayerTeamController[] fighters =
        [
            range.Player,
            .. Enumerable.Range(1, 7).Select(seat => range.Dummy(new Vector3(seat % 4 * 2, 0, seat / 4 * 15), team: 1 + seat / 4)),
        ];
        range.Carry(WeaponSettingsSO.WeaponType.M4);
        var shots = 0;
        var hits = 0;
        _ = new EventLog<ServerPlayerDealDamageEvent>(_ => hits++);
        Fire(seconds: 20);

        (shots, hits) = (0, 0);
        var meter = new Meter();
        Fire(seconds: 20);
        trial.Figure("hailShots", shots);
        trial.Figure("hailHits", hits);
        trial.Figure("hailCpuMillisecondsAFrame", meter.CpuSeconds * 1000 / meter.Frames);
        trial.Figure("hailBytesAFrame", meter.BytesPerFrame);

        void Fire(int seconds)
        {
            for (var frame = 1; frame <= seconds * range.App.Rate; frame++)
            {
                for (; shots < frame * ShotsASecond / range.App.Rate; shots++)
                {
                    var (shooter, victim) = (fighters[shots % 8], fighters[(shots + 4) % 8]);
                    var aim = victim.SceneObject.Position + Vector3.Up + App.Current.Random.InsideUnitSphere * 0.6f;
                    victim.Vitals.ServerSetMaxHpAndArmor(100, 50);
                    shooter.SceneObject.Need<PlayerShootingController>()
                        .ServerShoot(shooter.WeaponController.GetBulletExitPosition(), aim, Vector2.Zero, playAnimation: true);
                }

                range.Step();
            }
        }
    }
}
