/*
 * Fills the two-player panel from two ranking rows: names, places, the header and one item for
 * each statistic. Items and ShownStatistic.All are matched by position, so the array in the scene
 * has to follow the order of that list.
 */
namespace Zarvel.Game.Competition;

/// <summary>The player's statistics beside another's.</summary>
public sealed class UIPlayerStatsCompare : Component
{
    public required Button _closeButton;
    public required UISummaryPlayerPanelView _playerPanelView;
    public required Label _playerNameText;
    public required Label _comparedNameText;
    public Label? _playerRankText;
    public Label? _comparedRankText;

    /// <summary>One for each of <see cref="ShownStatistic.All"/>.</summary>
    public required UIStatsPanelItem[] _items;

    public event Action? OnCloseClick;

    /// <summary>Kills per death. Without deaths it is the kills.</summary>
    public static float CalculateRatio(int lhs, int rhs) => lhs / (float)Math.Max(rhs, 1);

    protected override void OnStarted() => _closeButton.Clicked += () => OnCloseClick?.Invoke();

    public void Set(PlayerRankingData player, PlayerRankingData? compared)
    {
        // Without a second row the panel keeps what it showed before.
        if (compared is null)
            return;

        _playerNameText.Set($"{player.ShownName}");
        _comparedNameText.Set($"{compared.ShownName}");
        _playerRankText?.Text = player.ShownPlace;
        _comparedRankText?.Text = compared.ShownPlace;
        _playerPanelView.Set(player, compared);

        var (own, other) = (player.Ranking.Stats, compared.Ranking.Stats);
        foreach (var (item, statistic) in _items.Zip(ShownStatistic.All))
        {
            // A line goes only when it is zero for both: 0 / 0 beside 5 / 3 stays.
            item.SceneObject.Active = !statistic.IsZero(own) || !statistic.IsZero(other);
            item.SetDataCompared(statistic.Text(own), statistic.Text(other), player.User.AvatarId, compared.User.AvatarId);
            // Compared by number, not by text: 10 / 4 against 8 / 4 is 2.5 against 2, so the item
            // shows 25.0%.
            item.SetPercent(statistic.Value(own), statistic.Value(other));
        }
    }

    public void SetHeaderStyle(int teamId) => _playerPanelView.SetStyle(teamId);
}
