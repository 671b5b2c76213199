namespace Zarvel.Playtest;

/// <summary>
/// A player's first weeks: each day he starts the program, plays three matches, and runs every <see cref="Errand"/> after each.
/// </summary>
sealed class WholeCareer : Scenario
{
    const int MatchesADay = 3;
    const float LongestMatchSeconds = 1200;
    const float LongestErrandsSeconds = 900;

    /// <summary>For so long, each day is to bring something new; then at least every other day.</summary>
    const int DaysFullOfNews = 21;

    static readonly DateTime FirstEvening = new(2031, 3, 3, 18, 0, 0, DateTimeKind.Utc);

    readonly Books _books = new();
    Errand[] _errands = [];
    int _matches;
    (string Kind, int Count)[] _treasures = [];
    int _dayOfTheLast;

    public override string Name => "career";

    public override string Summary => "three matches a day and all that waits after them, headless [--days 14] [--skill decent]";

    public override void Play(Trial trial)
    {
        var folder = TestApp.NewFolder();
        try
        {
            PlayDays(trial, folder, trial.Number("--days", 14));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>A little later each day, so that yesterday's league day and daily missions are over.</summary>
    public static DateTime EveningOf(int day) => FirstEvening + (day - 1) * new TimeSpan(1, 0, 10, 0);

    public void PlayDays(Trial trial, string folder, int days)
    {
        _errands = Errand.All();
        _books.Fame = Values.Get<LeagueSimulationSettings>().InitFameForLocalPlayer;
        for (var number = 1; number <= days; number++)
            PlayDay(trial, folder, number);
    }

    void PlayDay(Trial trial, string folder, int number)
    {
        var evening = EveningOf(number);
        using var game = new TestProgram(
            folder, 100 * trial.Seed + number, setup => trial.Watch(setup) with { DevelopmentBuild = false }, evening, tutorials: true);
        var day = new CareerDay(number, game, trial, _books, _errands);
        Array.ForEach(_errands, errand => errand.Begin(day));

        if (number > 1)
            RunErrands(day, after: "the start");
        for (var match = 0; match < MatchesADay + _errands.Sum(errand => errand.ExtraMatches); match++)
        {
            PlayMatch(day, match);
            RunErrands(day, after: $"match {_matches}");
        }

        Trial.Progress($"day {number}: {_books.Fame} fame, {_books.Coins} of {_books.CoinsEarned} coins, {_books.Tickets} tickets");
        trial.Figure("days", number);
        trial.Figure("matches", _matches);
        day.Pace("fame", _books.Fame, 1_800, 3_900, 8_700, 18_300);
        day.Pace("coinsEarned", _books.CoinsEarned, 2_900, 7_900, 18_200, 36_400);
        Array.ForEach(_errands, errand => errand.Report(day));
        CheckNews(day);
    }

    void CheckNews(CareerDay day)
    {
        (string Kind, int Count)[] treasures = [.. _errands.Select(errand => errand.Treasures)];
        var news = treasures.Except(_treasures).Where(kind => kind.Count > 0).ToList();
        Trial.Progress($"  more than yesterday: {string.Join(", ", news.Select(kind => $"{kind.Count} {kind.Kind}"))}");
        (_treasures, _dayOfTheLast) = (treasures, news is [] ? _dayOfTheLast : day.Number);
        var patience = day.Number > DaysFullOfNews ? 1 : 0;
        day.Trial.Expect(day.Number - _dayOfTheLast <= patience, $"day {day.Number} brings something new, as day {_dayOfTheLast} did");
    }

    void RunErrands(CareerDay day, string after)
    {
        day.Game.Deadline = Time.RealNow + LongestErrandsSeconds;
        day.ReachMenu();
        day.CheckBooks(after);
        foreach (var errand in _errands)
        {
            errand.Run(day);
            day.ReachMenu();
            day.CheckBooks($"{after} and the {errand.GetType().Name}");
        }
    }

    void PlayMatch(CareerDay day, int index)
    {
        var game = day.Game;
        game.Deadline = Time.RealNow + LongestMatchSeconds;
        var ended = new EventLog<ServerMatchEndedEvent>();
        var inLeague = !_errands.Any(errand => errand.StartMatch(day, index));
        if (_matches == 0)
            new Pupil(game).PlayUpToTheFirstMatch();
        else if (inLeague)
            game.Click("Play");
        game.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true, CharacterSpawned: true });

        var player = new StandIn(game, StandIn.Skill.ByName[day.Trial.Option("--skill") ?? "decent"]);
        var self = LocalPlayerTeamController.LocalController!;
        var tricks = new MissionTricks(game, player, self);
        var money = self.SceneObject.Need<PlayerMoneyManager>();
        var mode = game.Get<YardModeManager>();
        PlayUntil(() => mode.Phase == GamePhase.Attack);
        Array.ForEach(_errands, errand => errand.CheckMatch(day));
        PlayUntil(() => ended.Count > 0);
        UnRegister(ended);
        MissionTricks.ReleaseAll();

        game.RunUntil(() => TestProgram.Reachable("Ok") is not null, seconds: 60);

        // Only now, since a shot that was on its way at the end is still paid.
        var coins = Values.Get<CoinsSettings>().CoinsFor(money.ForCoins);
        _books.Earn(coins);
        var stats = game.Get<MatchData>().GetUserData(UserRepresentation.Instance.User.Id).Stats;
        _books.Fame += inLeague ? stats.Fame : 0;
        Trial.Progress($"  match {++_matches}: {stats.Kills} knockouts, {stats.Fame} fame, {coins} coins");
        game.Click("Ok");

        void PlayUntil(Func<bool> holds)
        {
            for (; !holds(); player.Step())
                tricks.Step();
        }
    }
}
