using PlaceRules = Zarvel.Game.Progression.LeagueLootBoxPlaceSchema.LeaguePlaceRules;

namespace Zarvel.Game.Competition;

/// <summary>The whole table of a league or a tournament with its prizes: to browse, to watch a climb in, or as a final result.</summary>
public sealed partial class LeagueRankListActivity : Component, IActivityBackEvents
{
    public const string Path = "UI/Activities/LeagueRankListActivity";

    const float SecondsBeforeEndScreen = 1;

    public required Template<LeagueRankListItem> _itemTemplate;
    public required Label _leagueTitleText;
    public required Label _leagueNameText;
    public required UIImageListProgress _imageListProgress;
    public required Widget _advancingItemsSeparatorContainer;
    public required Scroll _scrollRect;
    public required Button _closeButton;
    public required Emitter _rankUpSoundEmitter;
    public required LeagueRankingPrizeInfo _prizesLeagues;
    public required UITournamentPrizeInfo _prizesTournament;

    [Inject] Context _instantiator = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] Activity _activity = null!;
    readonly List<LeagueRankListItem> _items = [];
    List<PlayerRankingData> _rankingList = [];
    string? _myUserId;

    public Activity Activity => _activity;

    Widget Container => _scrollRect.Content;
    bool AllowClose { get => _closeButton.Interactable; set => _closeButton.Interactable = value; }

    /// <summary>During a climb it only skips to its end.</summary>
    public void OnBack()
    {
        if (IsClimbing)
            _skipped = true;
        else if (AllowClose)
            _activity.Finish();
    }

    public void SetLeagueView(
        List<PlayerRankingData> rankingList, IReadOnlyList<PlaceRules>? lootBoxRewards, string leagueName, int subLeagueIndex,
        string? myUserId, DateTime EndDateUTC)
    {
        Fill("League: ", leagueName, rankingList, myUserId, isLeague: true);
        _imageListProgress.SetProgress(subLeagueIndex + 1);
        foreach (var rule in lootBoxRewards ?? [])
            _items.Find(item => item.VisibleRank == rule.Place)?.SetLootBoxRarity(rule.LootBox.LootBoxData.Rarity);
        _prizesLeagues.SetPrizes(lootBoxRewards ?? []);
        _prizesLeagues.SetCountDown(EndDateUTC);
        ChangeTicketParents();
    }

    public void SetTournamentView(
        TournamentPrizeBundle? prizeBundle, List<PlayerRankingData> rankingList, string leagueName, string? myUserId, DateTime EndDateUTC)
    {
        Fill("Tournament: ", leagueName, rankingList, myUserId, isLeague: false);
        _prizesTournament.SetData(prizeBundle, EndDateUTC);
    }

    public PlayerRankingData? GetMyRank() => _rankingList.Find(row => row.User.Id == _myUserId);

    public void ScrollToLocalPlayer()
    {
        if (_items.Find(item => item.IsMyUser) is { } own)
            _scrollRect.CentreOn(own.RectTransform);
    }

    /// <param name="newLeague">The name of the league that the player goes on in, if it is another one.</param>
    public void ShowEndLeagueView(
        PlaceRules? leagueReward, string leagueName, int subLeague, PlayerRankingData player, bool qualified, DateTime newEndDateUTc,
        string? newLeague = null) =>
        ShowEnd(() =>
        {
            if (!qualified)
            {
                ShowFailed(player, newEndDateUTc).AddOnCloseAction(_activity.Finish);
                return;
            }

            var finished = _activityManager.Create<LeagueFinishedActivity>(LeagueFinishedActivity.Path);
            finished.SetData(leagueName, subLeague + 1, player);
            if (leagueReward is not null)
                finished.SetLootBoxRarity(leagueReward.LootBox.LootBoxData.Rarity);
            if (newLeague is not null)
                finished.SetNewLeague(newLeague);
            finished.AddOnCloseAction(_activity.Finish);
        });

    /// <summary>The table stays open under the end screen.</summary>
    public void ShowEndTournamentView(TournamentPrize? reward, PlayerRankingData player, bool qualified, DateTime newEndDateUTc) =>
        ShowEnd(() =>
        {
            Log.Info($"<color=yellow>LeagueRankingListActivity-> Show EndTournament {(qualified ? "won</color> " : "failed</color>")}");
            if (qualified)
                _activityManager.Create<TournamentFinishedActivity>(TournamentFinishedActivity.Path).Initialize(reward, player);
            else
                ShowFailed(player, newEndDateUTc);
        });

    void Fill(string title, string name, List<PlayerRankingData> rankingList, string? myUserId, bool isLeague)
    {
        // Copies, since the table itself may be drawn anew while the screen is open.
        (_rankingList, _myUserId) = ([.. rankingList.OrderBy(row => row.Ranking.Rank).Select(row => row.DeepCopy())], myUserId);
        (_leagueTitleText.Text, _leagueNameText.Text) = (title, name);
        _imageListProgress.SceneObject.Active = _prizesLeagues.SceneObject.Active = isLeague;
        _prizesTournament.SceneObject.Active = !isLeague;
        foreach (var row in _rankingList)
        {
            var item = _instantiator.Create(_itemTemplate, Container.SceneObject);
            item.Set(row);
            item.MarkAsMyUser(row.User.Id == myUserId);
            item.SetVisibleReward(isLeague);
            _items.Add(item);
        }

        OrderItemTransforms();
    }

    void OrderItemTransforms()
    {
        foreach (var (i, item) in _items.Index())
            item.SceneObject.SiblingIndex = i;
        _advancingItemsSeparatorContainer.SceneObject.SiblingIndex = LeagueRankListItem.AdvancingPlaces;
    }

    void ChangeTicketParents() => _items.ForEach(item => item.MakeTicketIndependent(Container));

    /// <summary>The result is marked as shown already, so the screen cannot be left before it has been.</summary>
    void ShowEnd(Action open)
    {
        AllowClose = false;
        ScrollToLocalPlayer();
        this.RunAfter(SecondsBeforeEndScreen, () =>
        {
            AllowClose = true;
            open();
        });
    }

    LeagueFinishedFailedActivity ShowFailed(PlayerRankingData player, DateTime newEndUtc)
    {
        var failed = _activityManager.Create<LeagueFinishedFailedActivity>(LeagueFinishedFailedActivity.Path);
        failed.SetData(player, newEndUtc);
        return failed;
    }
}
