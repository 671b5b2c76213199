/*
 * Writes the same pictures and places into three variants of the head, whether they are shown or
 * not, so SetStyle only has to switch panels and can be called before or after the setters. Set
 * takes both values from ranking data.
 */
namespace Zarvel.Game.Menus;

/// <summary>The head of a comparison: both players' pictures and places, on the colour of the compared player's team.</summary>
public sealed class UISummaryPlayerPanelView : Component
{
    public required UITopStatsPanel _bluePanel;
    public required UITopStatsPanel _redPanel;
    public required UITopStatsPanel _neutralPanel;

    [Inject] AvatarListSO _avatarList = null!;

    /// <summary>
    /// A panel listed here receives pictures and places; SetStyle names its panels separately.
    /// </summary>
    UITopStatsPanel[] Panels => [_bluePanel, _redPanel, _neutralPanel];

    public void Set(PlayerRankingData player, PlayerRankingData comparePlayer)
    {
        SetAvatars(_avatarList.GetSprite(player.User.AvatarId), _avatarList.GetSprite(comparePlayer.User.AvatarId));
        SetPlaces(player.Ranking.Rank, comparePlayer.Ranking.Rank);
    }

    public void SetAvatars(Sprite localPlayerSprite, Sprite comparablePlayerSprite)
    {
        foreach (var panel in Panels)
            panel.SetAvatars(localPlayerSprite, comparablePlayerSprite);
    }

    public void SetPlaces(int localPlayerPlace, int comparablePlayerPlace)
    {
        foreach (var panel in Panels)
            panel.SetPlace(localPlayerPlace, comparablePlayerPlace);
    }

    /// <summary>
    /// 1 shows blue and 2 shows red, while any other number hides both. The neutral panel keeps its
    /// state.
    /// </summary>
    public void SetStyle(int teamSelected)
    {
        _bluePanel.SceneObject.Active = teamSelected == 1;
        _redPanel.SceneObject.Active = teamSelected == 2;
    }
}
