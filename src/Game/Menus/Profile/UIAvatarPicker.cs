/*
 * Creates one button per sprite at start, with the sprite's index in the list as its avatar id. A
 * click goes through Pick, which moves the mark and then raises OnPicked; UIAvatarPanel answers
 * that with Apply and then closes. The user's data changes in Apply alone, so marking is only a
 * local choice.
 */
namespace Zarvel.Game.Menus;

/// <summary>Fills the widget that it sits on with all pictures, of which one is marked: at first the player's own.</summary>
public sealed class UIAvatarPicker : Component
{
    public required Template<UIAvatarSelectionItem> _avatarButtonTemplate;

    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] AvatarListSO _avatarList = null!;
    readonly List<UIAvatarSelectionItem> _avatarsButtons = [];
    int _avatarId;

    public event Action? OnPicked;

    protected override void OnStarted()
    {
        foreach (var (id, sprite) in _avatarList.Sprites.Index())
        {
            var item = _avatarButtonTemplate.Create(SceneObject);
            item.SetImage(sprite, id);
            item.OnClick += Pick;
            _avatarsButtons.Add(item);
        }

        var saved = _userRepresentation.User.AvatarId;
        // A saved id that the list lacks marks picture 0 instead, without changing the user.
        Mark(_avatarList.Has(saved) ? saved : 0);
    }

    /// <summary>Makes the marked picture the player's.</summary>
    public void Apply()
    {
        // Picking the picture already in use sends neither an update nor an analytics event.
        if (_avatarId == _userRepresentation.User.AvatarId)
            return;

        _userRepresentation.UpdateAvatar(_avatarId);
        Analytics.Event(AnalyticsEvent.AvatarChange);
    }

    void Pick(UIAvatarSelectionItem item)
    {
        Mark(item.AvatarId);
        OnPicked?.Invoke();
    }

    void Mark(int avatarId)
    {
        _avatarId = avatarId;
        foreach (var item in _avatarsButtons)
            item.SetOutline(item.AvatarId == avatarId);
    }
}
