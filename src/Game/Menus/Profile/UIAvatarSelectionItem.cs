/*
 * Turns a click on its button into an event that carries the item itself, so one handler can serve
 * many items and read AvatarId. Until SetImage has run, that id is 0.
 */
namespace Zarvel.Game.Menus;

/// <summary>One picture in the choice of avatars.</summary>
public sealed class UIAvatarSelectionItem : Component
{
    public required Widget _outline;
    public required Picture _image;

    public event Action<UIAvatarSelectionItem>? OnClick;

    public int AvatarId { get; private set; }

    protected override void OnCreated() => SceneObject.Need<Button>().Clicked += () => OnClick?.Invoke(this);

    public void SetImage(string sprite, int avatarId)
    {
        _image.Sprite = sprite;
        AvatarId = avatarId;
    }

    public void SetOutline(bool state) => _outline.Active = state;
}
