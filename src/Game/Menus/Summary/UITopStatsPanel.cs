/*
 * Puts two players' sprites and places into its widgets. In both methods the local player comes
 * first, and since the two parameters share a type, swapped arguments would compile and show each
 * player on the other's side.
 */
namespace Zarvel.Game.Menus;

/// <summary>Two players' pictures and places.</summary>
public sealed class UITopStatsPanel : Component
{
    public required Label _localPlayerPlaceText;
    public required Label _enemyPlayerPlaceText;
    public required Picture _localPlayerAvatar;
    public required Picture _enemyPlayerAvatar;

    public void SetAvatars(Sprite localPlayerAvatar, Sprite enemyPlayerAvatar)
    {
        _localPlayerAvatar.Sprite = localPlayerAvatar;
        _enemyPlayerAvatar.Sprite = enemyPlayerAvatar;
    }

    public void SetPlace(int localPlayerPlace, int enemyPlayerPlace)
    {
        _localPlayerPlaceText.Set($"#{localPlayerPlace}");
        _enemyPlayerPlaceText.Set(enemyPlayerPlace);
    }
}
