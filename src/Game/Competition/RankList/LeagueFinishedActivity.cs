namespace Zarvel.Game.Competition;

/// <summary>Tells a player who ended a league day among the first three which box he has won. The box is his already.</summary>
public sealed class LeagueFinishedActivity : Component, IActivityBackEvents
{
    public const string Path = "UI/Activities/LeagueFinishedActivity";

    public required Label _leagueName;
    public required UIImageListProgress _stars;
    public required LeagueRankListItem _leagueItem;
    public required UIRankingLootBox _lootBox;
    public required Label _outlook;
    public required string _newLeagueText;
    public required Button _claimReward;

    [Inject] Activity _activity = null!;
    Action? _onCloseCallback;

    protected override void OnCreated() => _claimReward.Clicked += OnBack;

    public void SetData(string leaguName, int subleagueIndex, PlayerRankingData playerRanking)
    {
        _leagueName.Text = leaguName;
        _leagueItem.SetAlone(playerRanking);
        _stars.SetProgress(subleagueIndex);
    }

    /// <summary>For a player who has left his league for the next one.</summary>
    public void SetNewLeague(string name) => _outlook.Text = string.Format(_newLeagueText, name);

    public void SetLootBoxRarity(LootBoxRarity rarity) => _lootBox.SetLootBoxRarity(rarity);

    public void AddOnCloseAction(Action onClose) => _onCloseCallback = onClose;

    public void OnBack()
    {
        _activity.Finish();
        _onCloseCallback?.Invoke();
    }
}
