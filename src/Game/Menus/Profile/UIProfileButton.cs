/*
 * Takes the picture from the user at creation, if there is one, and afterwards from the index in
 * each avatar event. A click creates the panel below its parent widget.
 */
namespace Zarvel.Game.Menus;

/// <summary>Shows the player's picture on its button, and on a click unfolds one panel of avatars.</summary>
public sealed class UIProfileButton : BusComponent
{
    public const string PanelPath = "HomeScreen/UIAvatarSelection";

    public required Picture _profileImage;
    public required Widget _avatarPanelParent;

    [Inject] AvatarListSO _avatarList = null!;
    [Inject] Context _context = null!;
    SceneObject? _avatarPanel;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Need<Button>().Clicked += OpenPanel;
        if (UserRepresentation.Instance.IsSet)
            ShowAvatar(UserRepresentation.Instance.User.AvatarId);
    }

    [Subscribe]
    public void OnUserAvatarUpdatedEvent(UserAvatarUpdatedEvent e) => ShowAvatar(e.AvatarIndex);

    void ShowAvatar(int avatarId) => _profileImage.Sprite = _avatarList.GetSprite(avatarId);

    void OpenPanel()
    {
        // The field is not cleared when a panel goes, so Exists decides: a living panel blocks a
        // second one, a destroyed one is replaced.
        if (!_avatarPanel.Exists())
            _avatarPanel = _context.Create(Resources.Need<Template>(PanelPath), _avatarPanelParent.SceneObject);
    }
}
