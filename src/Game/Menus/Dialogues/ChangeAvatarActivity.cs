namespace Zarvel.Game.Menus;

/// <summary>The dialogue in which the player picks his picture.</summary>
public sealed class ChangeAvatarActivity : Component
{
    public const string Path = "UI/Activities/ChangeAvatarActivity";

    public required Button _okButton;
    public required Template<UIAvatarSelectionItem> _avatarButtonTemplate;
    public required Widget _avatarButtonParent;

    [Inject] Activity _activity = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] AvatarListSO _avatarList = null!;
    readonly List<UIAvatarSelectionItem> _avatarsButtons = [];
    int _avatarId;

    protected override void OnStarted()
    {
        _okButton.Clicked += OnOkClick;
        foreach ((int id, string sprite) in _avatarList.Sprites.Index())
        {
            UIAvatarSelectionItem item = _avatarButtonTemplate.Create(_avatarButtonParent.SceneObject);
            item.SetImage(sprite, id);
            item.OnClick += clicked => Select(clicked.AvatarId);
            _avatarsButtons.Add(item);
        }

        int saved = _userRepresentation.User.AvatarId;
        Select(_avatarList.Has(saved) ? saved : 0);
    }

    void Select(int avatarId)
    {
        _avatarId = avatarId;
        foreach (UIAvatarSelectionItem item in _avatarsButtons) item.SetOutline(item.AvatarId == avatarId);
    }

    void OnOkClick()
    {
        if (_avatarId != _userRepresentation.User.AvatarId)
        {
            _userRepresentation.UpdateAvatar(_avatarId);
            Analytics.Event("AvatarChange");
        }

        _activity.Finish();
    }
}
