using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>
/// What a hero, a perk, a gun or armour is worth to a person: the stand-in plays the same matches with and without it,
/// against bots whose skill stays as it is.
/// </summary>
sealed class Worth : Scenario
{
    const float LongestMatchSeconds = 1200;

    public override string Name => "worth";

    public override string Summary =>
        "the stand-in's wins with a gift in every life [--matches 16] [--skill decent] [--preset 32 of the bots, against whom he wins about half] "
        + "[--thrifty] [--idle] [--alone] [--hero ID] [--level N] [--perk NAME] [--gun NAME] [--armour]";

    public override void Play(Trial trial)
    {
        var outcomes = Enumerable.Range(trial.Seed, trial.Number("--matches", 16)).Select(seed => PlayOne(trial, seed)).ToList();
        trial.Figure("matches", outcomes.Count);
        trial.Figure("wins", outcomes.Count(one => one.Won));
        trial.Figure("knockoutsADeath", outcomes.Sum(one => one.Kills) / (float)Math.Max(outcomes.Sum(one => one.Deaths), 1));
        trial.Figure("fame", outcomes.Average(one => one.Fame));
        trial.Figure("coins", outcomes.Average(one => one.Coins));
        trial.Figure("seconds", outcomes.Average(one => one.Seconds));
    }

    static Outcome PlayOne(Trial trial, int seed)
    {
        var plan = new MatchPlan
        {
            Arena = Arena.All[seed % Arena.All.Count].Name, Team = 1 + seed / Arena.All.Count % 2, Bots = !trial.Flag("--alone"),
        };
        using var match = new TestMatch(plan, seed, trial.Watch);
        var record = new MatchRecord(match.Mode, match.Get<TeamManager>());
        var player = new StandIn(match, StandIn.Skill.ByName[trial.Option("--skill") ?? "decent"])
        {
            BuysNothing = trial.Flag("--thrifty") || trial.Flag("--idle"), StandsStill = trial.Flag("--idle"),
        };
        var gift = new Gift(trial, match, player);
        while (record.Result is null && Time.RealNow < LongestMatchSeconds)
        {
            gift.Give(record.Fighting);
            player.Step();
        }

        var result = record.Result ?? throw new TimeoutException($"The match of seed {seed} does not end.");
        var stats = match.Get<MatchData>().GetUserData(UserRepresentation.Instance.User.Id).Stats;
        var coins = Values.Get<CoinsSettings>().CoinsFor(match.Player.SceneObject.Need<PlayerMoneyManager>().ForCoins);
        var outcome = new Outcome(
            plan.Team == 1 ? result.TeamBlueZones : result.TeamRedZones, plan.Team == 1 ? result.TeamRedZones : result.TeamBlueZones,
            Time.RealNow, stats.Kills, stats.Deaths, stats.Fame, coins);
        Trial.Progress($"seed {seed,3} {plan.Arena,-10} {outcome}");
        return outcome;
    }

    sealed record Outcome(int Points, int EnemyPoints, double Seconds, int Kills, int Deaths, int Fame, int Coins)
    {
        public bool Won => Points > EnemyPoints;

        public override string ToString() =>
            $"{Points}:{EnemyPoints} after {Seconds,3:0} s, {Kills,2} knockouts, {Deaths,2} deaths, {Fame,3} fame, {Coins,4} coins";
    }

    /// <summary>Sees to it that the player has what the command line names, and that no bot learns.</summary>
    sealed class Gift(Trial trial, TestMatch match, StandIn player)
    {
        /// <summary>A request needs a moment to be answered.</summary>
        const int FramesBetweenRequests = 20;

        readonly BotsDifficultySettingsSO _skills = match.Get<BotsDifficultySettingsSO>();
        readonly PerkManager _perks = match.Player.SceneObject.Need<PerkManager>();
        readonly PlayerHeroClassController _hero = match.Player.SceneObject.Need<PlayerHeroClassController>();
        readonly Perk? _perk = trial.Option("--perk") is { } name ? Enum.Parse<Perk>(name) : null;
        readonly WeaponType? _gun = trial.Option("--gun") is { } name ? Enum.Parse<WeaponType>(name) : null;
        bool _given;

        public void Give(bool fighting)
        {
            var frame = Time.Frame % FramesBetweenRequests;
            Controls.Set("LeftShift", _perk is Perk.ActiveArmor or Perk.Mine && player.Target is not null && frame < 2);
            if (frame > 0)
                return;

            foreach (var bot in Scenes.Live<BotParameters>())
                bot.SkillPreset = _skills.SkillPresets[trial.Number("--preset", 32)];
            if (_perk is { } perk && _perks.EquippedPerks != perk)
                _perks.EquipRequest(perk);
            var (hero, level) = (trial.Option("--hero") ?? _hero.SelectedHeroId, trial.Number("--level", 1));
            if ((hero, level) != (_hero.SelectedHeroId, _hero.SelectedHeroLevel))
                _hero.Set(hero, level, null);

            var lives = fighting && match.Player.Vitals.IsAlive;
            if (lives && !_given)
                Equip();
            _given = lives;
        }

        void Equip()
        {
            var guns = match.Get<WeaponsListSO>();
            if (_gun is { } gun)
                Post(new SetEquippedWeaponsEvent([guns.GetIndexOfWeaponSo(gun), guns.GetIndexOfWeaponSo(WeaponType.Glock)]));
            if (!trial.Flag("--armour"))
                return;
            match.Player.Vitals.PutOnArmor(ArmorType.armor1);
            match.Player.Vitals.PutOnArmor(ArmorType.armor2);
        }
    }
}
