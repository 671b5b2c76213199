namespace Zarvel.Playtest;

/// <summary>Lets new players of three skills play their first matches, to see how the game treats them and where it leads them.</summary>
sealed class Newcomer : Scenario
{
    const float LongestMatchSeconds = 1200;

    /// <summary>The pace at which an average career climbs.</summary>
    const int MatchesALeague = 9;

    /// <summary>The share of wins in fewer matches is mostly luck.</summary>
    const int TellingCareer = 24;

    public override string Name => "newcomer";

    public override string Summary =>
        "a beginner, a decent and a good player in their first matches [--matches 8 in a row] [--league N, and no climb] [--skill NAME]";

    public override void Play(Trial trial)
    {
        Dictionary<string, List<Outcome>> careers = [];
        foreach (var (name, skill) in StandIn.Skill.ByName.Where(entry => entry.Key == (trial.Option("--skill") ?? entry.Key)))
        {
            var career = careers[name] = [];
            for (var i = 0; i < trial.Number("--matches", 8); i++)
            {
                career.Add(PlayOne(trial, skill, trial.Seed + i, trial.Number("--league", i / MatchesALeague), career.LastOrDefault()));
                Trial.Progress($"{name,-9}{career[^1]}");
            }
            Report(trial, name, career);
        }

        if (careers.Count < StandIn.Skill.ByName.Count)
            return;
        trial.Expect(careers["beginner"][^1].Difficulty < careers["good"][^1].Difficulty, "a better player ends with better bots");
        trial.Expect(2 * careers["decent"].Count(one => one.Won) > careers["decent"].Count, "a decent player wins more than he loses");
        if (careers["beginner"].Count >= TellingCareer)
            ExpectAFairCareer(trial, careers["beginner"], careers["good"]);
    }

    static void ExpectAFairCareer(Trial trial, List<Outcome> beginner, List<Outcome> good)
    {
        trial.Expect(beginner.Average(one => one.Won ? 1.0 : 0) is > 0.45 and < 0.72, "a beginner wins about half to two thirds");
        trial.Expect(good.Average(one => one.Won ? 1.0 : 0) is > 0.5 and < 0.95, "a good player mostly wins, and is beaten now and then");
    }

    /// <summary>
    /// Each match is a game of its own, which is given what the one before has saved. The first is the one that follows the onboarding.
    /// </summary>
    static Outcome PlayOne(Trial trial, StandIn.Skill skill, int seed, int step, Outcome? before)
    {
        var leagues = Values.Get<LeagueGameSettingsListSO>().Leagues;
        var league = leagues[Math.Min(step, leagues.Length - 1)];
        var first = before is null ? Values.Get<FirstTimeUserExperienceSO>().FakeGame : null;
        var plan = new MatchPlan
        {
            Arena = Arena.All[seed % Arena.All.Count].Name,
            FightersATeam = first?.PlayerCountPerTeam ?? league.PlayerCountPerTeam,
            Settings = first?.LocalYardModeSettingsOverride,
            BeforeStart = launch =>
            {
                launch.BotsDifficultySettings = first?.BotsDifficultySettings ?? league.BotsDifficultySettings;
                if (before is null)
                    return;
                Preferences.Set(GameplayBotsDifficultyManager.DifficultySaveKey, before.Difficulty);
                Preferences.Set(LastMatchKillDeathRatioTracker.LastMatchKillDeathRatioSaveKey, before.KillsADeath);
            },
        };
        using var match = new TestMatch(plan, seed, trial.Watch);
        var record = new MatchRecord(match.Mode, match.Get<TeamManager>());
        var player = new StandIn(match, skill);
        while (record.Result is null && Time.RealNow < LongestMatchSeconds)
            player.Step();

        var result = record.Result ?? throw new TimeoutException($"The match of seed {seed} does not end.");
        var own = match.Get<KillDeathRatioTracker>();
        var mates = match.Get<KillSystemManager>().PlayerSystems.Values.Where(ledger => ledger.Data.TeamId == plan.Team);
        return new Outcome(
            plan.Arena, result.TeamBlueZones, result.TeamRedZones, record.Ending, Time.RealNow, own.TotalKills, own.TotalDeaths,
            mates.Sum(ledger => ledger.Data.Stats.Kills) - own.TotalKills,
            Preferences.Get(GameplayBotsDifficultyManager.DifficultySaveKey, 0));
    }

    static void Report(Trial trial, string name, List<Outcome> career) => trial.Figure(name, new
    {
        wins = career.Count(one => one.Won),
        winsOfTheFirstTwo = career.Take(2).Count(one => one.Won),
        overtimes = career.Count(one => one.Ending == RoundEndReason.WholeTeamEliminated),
        points = new[] { career.Sum(one => one.Points), career.Sum(one => one.EnemyPoints) },
        kills = career.Sum(one => one.Kills),
        deaths = career.Sum(one => one.Deaths),
        matesKills = career.Sum(one => one.MatesKills),
        difficulty = career[^1].Difficulty,
    });

    sealed record Outcome(
        string Arena, int Points, int EnemyPoints, RoundEndReason Ending, double Seconds,
        int Kills, int Deaths, int MatesKills, int Difficulty)
    {
        public bool Won => Points > EnemyPoints;

        public float KillsADeath => KillDeathRatioTracker.GetKillDeathRatio(Kills, Deaths);

        public override string ToString() =>
            $"{Arena,-10} {Points}:{EnemyPoints} {Ending,-19} {Seconds,4:0} s, {Kills} kills, {Deaths} deaths, "
            + $"{MatesKills} kills by his team mates, difficulty {Difficulty} at the end";
    }
}
