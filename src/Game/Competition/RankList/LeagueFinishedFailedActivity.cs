namespace Zarvel.Game.Competition;

/// <summary>Tells a player who missed the first three his place, and on a second page how long the next chance lasts.</summary>
public sealed class LeagueFinishedFailedActivity : Component, IActivityBackEvents
{
    public const string Path = "UI/Activities/LeagueFinishedFailedActivity";

    public required Widget _mainInfo;
    public required Widget _resetLeagueTimeInfo;
    public required Label _reachedPositionInfo;
    public required LeagueRankListItem _leagueItem;
    public required UICountdownTimer _timer;
    public required Button _okButton;

    [Inject] Activity _activity = null!;
    DateTime _endDateUtc;
    Action? _onCloseCallback;

    protected override void OnCreated()
    {
        ShowPage(second: false);
        _okButton.Clicked += OnClick;
    }

    public void SetData(PlayerRankingData playerRanking, DateTime endDateUtc)
    {
        _endDateUtc = endDateUtc;
        var place = Numericals.EnglishOrdinalNumber(playerRanking.Ranking.Rank);
        _reachedPositionInfo.Text = $"You have reached <color=yellow>{place}</color> place";
        _leagueItem.SetAlone(playerRanking);
    }

    public void AddOnCloseAction(Action onClose) => _onCloseCallback = onClose;

    public void OnBack() => OnClick();

    public void OnClick()
    {
        if (_mainInfo.Active)
        {
            _timer.SetEndTime(_endDateUtc);
            ShowPage(second: true);
            return;
        }

        _activity.Finish();
        _onCloseCallback?.Invoke();
    }

    void ShowPage(bool second) => (_mainInfo.Active, _resetLeagueTimeInfo.Active) = (!second, second);
}
