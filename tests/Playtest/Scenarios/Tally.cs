using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Playtest;

/// <summary>
/// Bots against bots, with heroes, levels and money as the command line gives them: who wins, and by which guns and classes.
/// </summary>
sealed class Tally : Scenario
{
    const float LongestMatchSeconds = 1200;

    readonly Dictionary<string, Row> _guns = [];
    readonly Dictionary<string, Row> _classes = [];
    readonly List<float> _distances = [];

    public override string Name => "tally";

    public override string Summary =>
        "wins of two teams of bots, and knockouts by gun and class [--matches 20] [--arena NAME] [--mode NAME] "
        + "[--heroes jackson,kite:grit] [--levels 1:10] [--preset N] [--rich]";

    public override void Play(Trial trial)
    {
        List<(int Winner, int? FirstScorer, int Points, bool Overtime, double Seconds)> matches = [];
        for (var seed = trial.Seed; seed < trial.Seed + trial.Number("--matches", 20); seed++)
        {
            using var match = new BotMatch(seed, trial.Option("--arena"), trial.Watch, trial.Mode);
            var (points, overtimes) = (new EventLog<RoundEndedEvent>(), new EventLog<OverTimeStartedEvent>());
            var count = new Count(this, match, new Kit(trial, match));
            while (match.Record.Result is null && Time.RealNow < LongestMatchSeconds)
            {
                match.Step();
                count.Observe();
            }

            var result = match.Record.Result ?? throw new TimeoutException($"The match of seed {seed} does not end.");
            var scored = points.Where(point => point.RoundEndReason == RoundEndReason.Score).ToList();
            matches.Add((result.WinnerTeamId, scored.FirstOrDefault().WinnerTeamId, scored.Count, overtimes.Count > 0, Time.RealNow));
            Trial.Progress($"seed {seed} {match.Arena.Name,-10} {result.TeamBlueZones}:{result.TeamRedZones} after {Time.RealNow:0} s");
        }

        Report("gun", _guns);
        Report("class", _classes);
        _distances.Sort();
        var decided = matches.Where(one => one.FirstScorer > 0).ToList();
        trial.Figure("wins", new[] { matches.Count(one => one.Winner == 1), matches.Count(one => one.Winner == 2) });
        trial.Figure("secondsAMatch", matches.Average(one => one.Seconds));
        trial.Figure("secondsOfTheLongest", matches.Max(one => one.Seconds));
        trial.Figure("pointsAMatch", matches.Average(one => one.Points));
        trial.Figure("winsOfTheFirstScorer", decided.Count(one => one.FirstScorer == one.Winner) / (float)Math.Max(decided.Count, 1));
        trial.Figure("suddenDeaths", matches.Count(one => one.Overtime));
        trial.Figure("knockoutDistance", _distances.Count > 0 ? _distances[_distances.Count / 2] : 0);
    }

    static void Report(string what, Dictionary<string, Row> rows)
    {
        Trial.Progress($"\n{what,-10} minutes  rounds hit %  knockouts a minute  a death");
        foreach (var (name, row) in rows.OrderByDescending(entry => entry.Value.Kills / (float)Math.Max(entry.Value.Deaths, 1)))
        {
            Trial.Progress($"{name,-10} {row.Seconds / 60,7:0} {row.Shots,7} {100 * row.Hits / Math.Max(row.Shots, 1),5} "
                + $"{row.Kills,10} {60 * row.Kills / row.Seconds,8:0.00} {row.Kills / (float)Math.Max(row.Deaths, 1),8:0.00}");
        }
    }

    sealed class Row
    {
        public float Seconds { get; set; }
        public int Shots { get; set; }
        public int Hits { get; set; }
        public int Kills { get; set; }
        public int Deaths { get; set; }
    }

    /// <summary>Gives each bot what the command line says, once, as the first fight begins.</summary>
    sealed class Kit(Trial trial, BotMatch match)
    {
        const int Riches = 20_000;

        readonly Dictionary<int, int> _given = [];

        public void Give(PlayerTeamController bot)
        {
            var (team, seat) = (bot.TeamId - 1, _given.GetValueOrDefault(bot.TeamId));
            _given[bot.TeamId] = seat + 1;
            var skills = match.Get<BotsDifficultySettingsSO>().SkillPresets;
            if (trial.Option("--preset") is not null)
                bot.SceneObject.Need<BotParameters>().SkillPreset = skills[trial.Number("--preset", 0)];
            if (trial.Flag("--rich"))
                Post(new AddMoneyEvent { MappedId = bot.Identity.MappedNetId, Money = Riches });

            var hero = bot.SceneObject.Need<BotHeroClassController>();
            var (heroes, level) = (OfTeam(team, "--heroes")?.Split(','), OfTeam(team, "--levels"));
            if (heroes is not null || level is not null)
                hero.Set(heroes?[seat % heroes.Length] ?? hero.SelectedHeroId, int.Parse(level ?? "1"), null);
        }

        /// <summary>What stands on the team's side of the colon; without one it is for both.</summary>
        string? OfTeam(int team, string option) =>
            trial.Option(option)?.Split(':') is { } sides ? sides[Math.Min(team, sides.Length - 1)] : null;
    }

    sealed class Count
    {
        readonly Tally _tally;
        readonly BotMatch _match;
        readonly Kit _kit;
        readonly Dictionary<uint, PlayerTeamController> _fighters = [];
        readonly Dictionary<uint, DamageSource> _lastHits = [];

        public Count(Tally tally, BotMatch match, Kit kit)
        {
            (_tally, _match, _kit) = (tally, match, kit);
            Register(this);
        }

        [Subscribe]
        public void OnShot(ServerWeaponShootEvent e) => Gun(e.Shooter.MappedNetId)?.Shots += 1;

        [Subscribe]
        public void OnDamage(ServerPlayerDealDamageEvent e)
        {
            _lastHits[e.VictimNetId] = e.DamageSource;
            if (e.DamageSource == DamageSource.Weapon)
                Gun(e.KillerNetId)?.Hits += 1;
        }

        /// <summary>A grenade's knockout is its thrower's, but not his gun's.</summary>
        [Subscribe]
        public void OnKilled(ServerPlayerKilledEvent e)
        {
            Gun(e.VictimNetId)?.Deaths += 1;
            Class(e.VictimNetId)?.Deaths += 1;
            if (e.KillerNetId == e.VictimNetId)
                return;

            Class(e.KillerNetId)?.Kills += 1;
            if (_lastHits.GetValueOrDefault(e.VictimNetId) != DamageSource.Weapon)
                return;
            if (!_fighters.TryGetValue(e.KillerNetId, out var killer) || !_fighters.TryGetValue(e.VictimNetId, out var victim))
                return;
            Gun(e.KillerNetId)!.Kills++;
            _tally._distances.Add(Vector3.Distance(killer.SceneObject.Position, victim.SceneObject.Position));
        }

        /// <summary>To be called after every frame.</summary>
        public void Observe()
        {
            if (!_match.Record.Fighting)
                return;
            foreach (var (id, fighter) in _match.Get<TeamManager>().Players)
            {
                if (_fighters.TryAdd(id, fighter))
                    _kit.Give(fighter);
                if (!fighter.Vitals.IsAlive)
                    continue;
                Gun(id)!.Seconds += Time.Delta;
                Class(id)!.Seconds += Time.Delta;
            }
        }

        Row? Gun(uint id) => RowOf(id, _tally._guns, fighter => $"{fighter.WeaponController.CurrentSettings?.Weapon}");

        Row? Class(uint id) => RowOf(id, _tally._classes, fighter =>
            $"{_match.Get<HeroList>().GetById(fighter.SceneObject.Need<BotHeroClassController>().SelectedHeroId)?.HeroType}");

        Row? RowOf(uint id, Dictionary<string, Row> rows, Func<PlayerTeamController, string> nameOf)
        {
            if (!_fighters.TryGetValue(id, out var fighter))
                return null;
            var name = nameOf(fighter);
            return rows.TryGetValue(name, out var row) ? row : rows[name] = new Row();
        }
    }
}
