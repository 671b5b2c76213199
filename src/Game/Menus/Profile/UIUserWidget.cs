namespace Zarvel.Game.Menus;

/// <summary>Shows something of the local user, as soon as there is one and after each change.</summary>
public abstract class UIUserWidget : Component
{
    [Inject] UserRepresentation _userRepresentation = null!;

    protected override void OnCreated()
    {
        _userRepresentation.OnUserUpdated += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => _userRepresentation.OnUserUpdated -= Refresh;

    protected abstract void Show(User user);

    void Refresh()
    {
        if (_userRepresentation.IsSet)
            Show(_userRepresentation.User);
    }
}
