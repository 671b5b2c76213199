namespace Zarvel.Game.Competition;

/// <summary>Browses the tables of the player's league and of the next one.</summary>
public sealed class UILeague : UIRankingView
{
    const string Room = "Scenes/Player - Base Room";
    const int TopSubLeague = 2;

    public required UIPlayerRankingDetails _playerRankingDetails;
    public required UINextLeaguePanel _nextLeaguePanel;

    [Inject] LeagueAndTournamentNamesSO _names = null!;
    [Inject] RankLists _rankLists = null!;
    LeagueRankAddress _userRank;

    public LeagueRankAddress CurrentRank { get; private set; }

    protected override void OnStarted() => _nextLeaguePanel.OnNextLeagueClick += GoToNextSubLeague;

    protected override void OnDestroyed() => _nextLeaguePanel.OnNextLeagueClick -= GoToNextSubLeague;

    public void SetLeague(UserLeague userLeague)
    {
        League[] leagues = userLeague.NextLeague is { } next ? [userLeague.CurrentLeague, next] : [userLeague.CurrentLeague];
        _userRank = LeagueRankAddress.Of(UserId, leagues, userLeague.UserSubLeagueIndex);
        GoToMyUserRank();
    }

    public override void GoToMyUserRank() => SetCurrentRank(_userRank);

    public override void Previous()
    {
        if (CurrentRank.HasPrevious())
            SetCurrentRank(CurrentRank.Previous());
    }

    public override void Next()
    {
        if (CurrentRank.HasNext())
            SetCurrentRank(CurrentRank.Next());
    }

    public void SetCurrentRank(LeagueRankAddress address)
    {
        CurrentRank = address;
        var row = address.GetRank();
        _playerRankingDetails.Set(address.GetLeague(), row, address.SubLeagueIndex, row.User.Id == UserId);
        _playerRankingDetails.SetAdvancing(row.Ranking.Rank <= address.GetLeague().MinPlaceToAdvance);
        if (address.HasNextSubLeague())
            FillNextLeaguePanel(address.NextSubLeague());
        _nextLeaguePanel.SceneObject.Active = false;

        var previous = address.HasPrevious() ? NameOf(address.Previous()) : null;
        var next = address.HasNext() ? NameOf(address.Next()) : null;
        ShowRow(row, _userRank.GetRank(), previous, next, Room);
    }

    protected override void OpenRankList() => _rankLists.Open(CurrentRank.GetLeague(), CurrentRank.SubLeagueIndex);

    /// <summary>A step into another league says so: its place alone could be one of this league.</summary>
    string NameOf(LeagueRankAddress neighbour) => neighbour.LeagueIndex == CurrentRank.LeagueIndex
        ? neighbour.GetRank().ShownPlace
        : _names.Get(neighbour.GetLeague().LeagueType);

    void FillNextLeaguePanel(LeagueRankAddress next) => _nextLeaguePanel.Set(
        _names.Get(next.GetLeague().LeagueType),
        next.SubLeagueIndex,
        isLocked: CurrentRank.SubLeagueIndex < TopSubLeague,
        isAdvancing: next.GetLeague().MinPlaceToAdvance >= CurrentRank.RankIndex);

    void GoToNextSubLeague()
    {
        if (CurrentRank.HasNextSubLeague())
            SetCurrentRank(CurrentRank.NextSubLeague());
    }
}
