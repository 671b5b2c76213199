namespace Zarvel.Game.Bots;

/// <summary>Lets the small teams of the first leagues grow, for good, once the player keeps winning clearly.</summary>
public sealed class BotDifficultyAdjuster(IMatchHistory matchHistory)
{
    public const string DifficultyIncreaseKey = "DifficultyIncreaseKey";

    const int FullTeam = 4;
    const int SmallestGrowingTeam = 2;
    const int ClearWinPoints = 3;
    const int HistoryItemsToConsider = 10;

    /// <summary>The clear wins in a row that each step takes.</summary>
    static readonly int[] WinsForStep = [2, 4];

    public int DifficultyIncreaseCount
    {
        get => Preferences.Get(DifficultyIncreaseKey, 0);
        set
        {
            Preferences.Set(DifficultyIncreaseKey, value);
            Preferences.Flush();
        }
    }

    public LeagueGameSettings Adjust(LeagueGameSettings settings)
    {
        if (settings.PlayerCountPerTeam >= FullTeam)
            return settings;

        UpdateDifficulty();
        return settings.PlayerCountPerTeam < SmallestGrowingTeam
            ? settings
            : settings with { PlayerCountPerTeam = Math.Min(FullTeam, settings.PlayerCountPerTeam + Math.Max(0, DifficultyIncreaseCount)) };
    }

    public void UpdateDifficulty()
    {
        var step = DifficultyIncreaseCount;
        if (step >= 0 && step < WinsForStep.Length && WonWithMinScoreCount(WinsForStep[step], ClearWinPoints, HistoryItemsToConsider))
            DifficultyIncreaseCount = step + 1;
    }

    /// <summary>Whether each of the last so many matches was won with at least that score.</summary>
    public bool WonWithMinScoreCount(int matchCount, int minScore, int historyItemsToConsider)
    {
        if (historyItemsToConsider < matchCount)
            Log.Error("Not enough history items to make it work.");

        var last = matchHistory.State.Entries.Take(Math.Min(matchCount, historyItemsToConsider));
        return last.Count(entry => entry.Won && entry.Points >= minScore) >= matchCount;
    }
}
