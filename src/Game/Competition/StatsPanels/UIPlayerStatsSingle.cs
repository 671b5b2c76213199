namespace Zarvel.Game.Competition;

/// <summary>The player's own statistics.</summary>
public sealed class UIPlayerStatsSingle : Component
{
    public required Button _closeButton;
    public required Button _editButton;
    public required Label _nameText;
    public required Picture _avatarImage;

    /// <summary>One for each of <see cref="ShownStatistic.All"/>.</summary>
    public required UIStatsPanelSingleItem[] _items;

    [Inject] ActivityManager? _activityManager = null;
    [Inject] AvatarListSO _avatarList = null!;

    public event Action? OnCloseClick;

    protected override void OnStarted()
    {
        _closeButton.Clicked += () => OnCloseClick?.Invoke();
        _editButton.Clicked += () => _activityManager?.Create(ChangeAvatarActivity.Path);
    }

    public void Set(PlayerRankingData playerRankingData)
    {
        _nameText.Set($"{playerRankingData.ShownName}");
        _avatarImage.Sprite = _avatarList.GetSprite(playerRankingData.User.AvatarId);
        foreach (var (item, statistic) in _items.Zip(ShownStatistic.All))
        {
            item.SceneObject.Active = !statistic.IsZero(playerRankingData.Ranking.Stats);
            item.SetData(statistic.Text(playerRankingData.Ranking.Stats));
        }
    }
}
