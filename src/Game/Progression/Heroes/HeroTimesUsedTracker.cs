namespace Zarvel.Game.Progression;

/// <summary>Counts which heroes the player picks, and keeps the three most used in his profile for the main menu.</summary>
public sealed class HeroTimesUsedTracker(GamePlayHeroController heroController, UserDataService userData) : BusService
{
    public const string SaveKey = "HeroTimesUsed";
    public const int MaxDaysTracked = 7;

    const int MostUsedCount = 3;

    readonly Dictionary<string, int> _tally = [];

    // Only the offline start mode simulates a league.
    [Inject] SimulationManager? _simulationManager = null;

    [Subscribe]
    public void OnHeroSelectionClosed(HeroSelectionClosedEvent e) => Count(_tally, heroController.CurrentlySelectedHero.Id, 1);

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        var days = SavesManager.TryLoad<HeroesUseData>(SaveKey)?.HeroesUsedPerDay ?? [];
        try
        {
            AddTally(days);
            SavesManager.Save(new HeroesUseData { HeroesUsedPerDay = days }, SaveKey);
            _tally.Clear();
            userData.SetMostUsedHeroes(MostUsed(days));
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
            userData.SetMostUsedHeroes([]);
        }
    }

    /// <summary>Among heroes used equally often, the one met first comes first.</summary>
    public static List<string> MostUsed(IEnumerable<Dictionary<string, int>> days) =>
    [
        .. days.SelectMany(day => day)
            .GroupBy(use => use.Key, use => use.Value)
            .OrderByDescending(uses => uses.Sum(count => (long)count))
            .Take(MostUsedCount)
            .Select(uses => uses.Key),
    ];

    void AddTally(List<Dictionary<string, int>> days)
    {
        var day = Math.Max(_simulationManager?.ParticipatedLeagueDays ?? 0, 0) % MaxDaysTracked;
        while (days.Count <= day)
            days.Add([]);
        foreach (var (heroId, uses) in _tally)
            Count(days[day], heroId, uses);
        days.RemoveRange(0, Math.Max(0, days.Count - MaxDaysTracked));
    }

    static void Count(Dictionary<string, int> counts, string heroId, int uses) => counts[heroId] = counts.GetValueOrDefault(heroId) + uses;

    /// <summary>The saved record: uses by hero, one entry for each day of the league's week.</summary>
    public sealed class HeroesUseData
    {
        public List<Dictionary<string, int>>? HeroesUsedPerDay;
    }
}
