namespace Zarvel.Game.Competition;

/// <summary>Keeps the results of ended tournaments on disk until the menu has shown them.</summary>
public sealed class TournamentEndDataProvider() : SavedRecord<TournamentEndDataContainer>(Key)
{
    public const string Key = "TournamentEndData";

    /// <summary>The prize is due now; there is none for a poor place.</summary>
    public event Action<TournamentPrize?>? OnTournamentRewardConsumed;

    public void RecordEndData(Tournament tournament, TournamentPrize? reward) => Modify(container => container.Data.Add(new()
    {
        IsAvailable = true,
        Id = tournament.Id,
        Entered = tournament.Entered,
        StartDateTimeUTCLong = tournament.StartDateTimeUTCLong,
        EndDateTimeUTCLong = tournament.EndDateTimeUTCLong,
        RankingList = tournament.RankingList.ConvertAll(row => row.DeepCopy()),
        Reward = reward,
    }));

    public void Consume(TournamentEndData record)
    {
        Modify(container => container.Data.Remove(container.Data.Find(end => end.Id == record.Id)!));
        OnTournamentRewardConsumed?.Invoke(record.Reward);
    }

    protected override bool MakesSense(TournamentEndDataContainer record) =>
        record.Data.TrueForAll(end => FileTimes.IsDate(end.StartDateTimeUTCLong) && FileTimes.IsDate(end.EndDateTimeUTCLong));
}

/// <summary>The results that wait, the oldest first.</summary>
public sealed class TournamentEndDataContainer
{
    public List<TournamentEndData> Data = [];
}

/// <summary>The final table of one cycle that the player had entered, and his prize. Dates are file times.</summary>
public sealed class TournamentEndData
{
    public bool IsAvailable;
    public string Id = "";
    public bool Entered;
    public long StartDateTimeUTCLong;
    public long EndDateTimeUTCLong;
    public List<PlayerRankingData> RankingList = [];
    public TournamentPrize? Reward;

    public DateTime StartDateUtc => DateTime.FromFileTimeUtc(StartDateTimeUTCLong);
    public DateTime EndDateUtc => DateTime.FromFileTimeUtc(EndDateTimeUTCLong);
}
