namespace Zarvel.Game.Competition;

/// <summary>Browses the table of the selected tournament.</summary>
public sealed class UITournament : UIRankingView
{
    const string Room = "Scenes/Player - Tournament Room";

    public required UIPlayerTournamentRankingDetails _playerRankingDetails;

    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] RankLists _rankLists = null!;
    List<PlayerRankingData> _playerRankingList = [];
    int _currentIndex;

    public LeagueEliminations? Eliminations { get; private set; }

    /// <summary>The first row stands in for a player who has none.</summary>
    int OwnIndex => Math.Max(0, _playerRankingList.FindIndex(row => row.User.Id == UserId));

    public void Set(LeagueEliminations eliminations)
    {
        Eliminations = eliminations;
        _playerRankingList = eliminations.RankingList.WorstFirst();
        GoToMyUserRank();
    }

    public override void GoToMyUserRank() => SetIndex(OwnIndex);

    public override void Previous() => SetIndex(_currentIndex - 1);

    public override void Next() => SetIndex(_currentIndex + 1);

    public void SetIndex(int index)
    {
        if (Eliminations is null || RowAt(index) is not { } row)
            return;

        _currentIndex = index;
        _playerRankingDetails.Set(Eliminations, row, row.User.Id == UserId);
        _playerRankingDetails.SetAdvancing(row.Ranking.Rank <= Eliminations.MinPlaceToAdvance);
        ShowRow(row, _playerRankingList[OwnIndex], RowAt(index - 1)?.ShownPlace, RowAt(index + 1)?.ShownPlace, Room);
    }

    protected override void OpenRankList()
    {
        if (_tournamentManager.CurrentlySelectedTournament is LeagueEliminations selected)
            _rankLists.Open(selected);
    }

    PlayerRankingData? RowAt(int index) => _playerRankingList.ElementAtOrDefault(index);
}
