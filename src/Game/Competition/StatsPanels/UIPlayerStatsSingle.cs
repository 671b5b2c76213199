/*
 * Shows one ranking row: name, avatar and a line for each statistic, with items matched by
 * position to ShownStatistic.All. The close click is passed on as an event, and the edit button
 * opens the avatar activity.
 */
namespace Zarvel.Game.Competition;

/// <summary>One player's statistics: his own, or those of somebody whose match he has watched.</summary>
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
    [Inject] UserRepresentation _userRepresentation = null!;

    public event Action? OnCloseClick;

    protected override void OnStarted()
    {
        _closeButton.Clicked += () => OnCloseClick?.Invoke();
        _editButton.Clicked += () => _activityManager?.Create(ChangeAvatarActivity.Path);
    }

    public void Set(PlayerRankingData playerRankingData)
    {
        // Only the user's own row can be edited, so the ids are compared on each call.
        _editButton.Active = playerRankingData.User.Id == _userRepresentation.User.Id;
        _nameText.Set($"{playerRankingData.ShownName}");
        _avatarImage.Sprite = _avatarList.GetSprite(playerRankingData.User.AvatarId);
        foreach (var (item, statistic) in _items.Zip(ShownStatistic.All))
        {
            // Zero is judged by the text: an accuracy of 0.004 reads 0.00 and hides its line.
            item.SceneObject.Active = !statistic.IsZero(playerRankingData.Ranking.Stats);
            item.SetData(statistic.Text(playerRankingData.Ranking.Stats));
        }
    }
}
