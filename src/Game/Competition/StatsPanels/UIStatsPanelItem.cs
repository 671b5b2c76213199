/*
 * Shows two ready-made texts side by side, and from the numbers behind them the difference in
 * percent of the second player's value, with an arrow for its direction.
 */
namespace Zarvel.Game.Competition;

/// <summary>One statistic of two players, and by how much the first is ahead or behind.</summary>
public sealed class UIStatsPanelItem : Component
{
    /// <summary>
    /// Differences up to this count as a tie, with neither arrow nor percentage.
    /// </summary>
    const float LeastDifference = 0.001f;

    public required Label _playerText;
    public required Label _comparedPlayerText;
    public required Label _differenceText;
    public required Widget _positiveArrow;
    public required Widget _negativeArrow;
    public Picture? _playerAvatar;
    public Picture? _comparedPlayerAvatar;

    [Inject] AvatarListSO _avatarList = null!;

    public void SetDataCompared(string playerData, string comparedPlayerData, int avatarId, int comparedAvatarId)
    {
        _playerText.Text = playerData;
        _comparedPlayerText.Text = comparedPlayerData;
        _playerAvatar?.Sprite = _avatarList.GetSprite(avatarId);
        _comparedPlayerAvatar?.Sprite = _avatarList.GetSprite(comparedAvatarId);
    }

    public void SetPercent(float player, float comparedPlayer)
    {
        var difference = player - comparedPlayer;
        // Against zero there is no percentage, so only the arrow shows: 5 against 0 gives an empty
        // text and the positive arrow. 8 against 10 gives 20.0% and the negative one.
        var hasPercent = comparedPlayer != 0 && MathF.Abs(difference) > LeastDifference;
        _differenceText.Text = hasPercent ? $"{MathF.Abs(difference / comparedPlayer) * 100:0.0}%" : "";
        _positiveArrow.Active = difference > LeastDifference;
        _negativeArrow.Active = difference < -LeastDifference;
    }
}
