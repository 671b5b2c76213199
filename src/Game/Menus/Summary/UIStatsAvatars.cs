namespace Zarvel.Game.Menus;

/// <summary>Shows the portraits of the local player and of whoever is selected on the podium.</summary>
public sealed class UIStatsAvatars : BusComponent
{
    public required Picture _localPlayerAvatar;
    public required Picture _otherPlayerAvatar;
    [Inject] AvatarListSO _avatarList = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] MatchData _matchData = null!;

    [Subscribe]
    public void OnSummaryPlayerSelected(SummaryPlayerSelectedEvent e)
    {
        var local = _matchData.GetRankingData(_userRepresentation.User.Id)?.User ?? _userRepresentation.User;
        _localPlayerAvatar.Sprite = _avatarList.GetSprite(local.AvatarId);
        _otherPlayerAvatar.Sprite = _avatarList.GetSprite((e.SelectedPosition.User ?? local).AvatarId);
    }
}
