/*
 * Looks up the sprite for the user's avatar id each time the base class calls Show.
 */
namespace Zarvel.Game.Menus;

/// <summary>The player's picture.</summary>
public sealed class UIPlayerAvatar : UIUserWidget
{
    public required Picture _image;

    [Inject] AvatarListSO _avatarList = null!;

    protected override void Show(User user) => _image.Sprite = _avatarList.GetSprite(user.AvatarId);
}
