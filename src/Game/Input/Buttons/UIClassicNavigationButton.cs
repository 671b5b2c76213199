/*
 * Decides visibility for the on-screen buttons from the Enabled flag and from whether their kind
 * is active in the scheme. Subclasses narrow ButtonVisible with conditions of their own and must
 * call RefreshVisibility when one of these changes, because nothing polls it. An override of
 * OnCreated has to call the base, which registers the button for events and reads the first state.
 */
namespace Zarvel.Game.Input;

/// <summary>An on-screen button, which shows itself while the scheme has its kind switched on. Hidden, it still hears events.</summary>
public abstract class UIClassicNavigationButton(ClassicNavigationButtonType buttonType) : UIZarvelButton
{
    bool _active;

    public ClassicNavigationButtonType ButtonType => buttonType;

    protected bool LocalPlayerAlive { get; private set; } = true;

    protected override void OnCreated()
    {
        Register(this);
        _active = NavigationManager.ButtonIsActive(ButtonType);
        RefreshVisibility();
    }

    protected override void OnDestroyed() => UnRegister(this);

    [Subscribe]
    public void OnButtonStatusChanged(ClassicNavigationButtonStatusChangedEvent e)
    {
        // The event concerns one kind of button, and the rest keep their state.
        if (e.ButtonType != ButtonType)
            return;

        _active = e.Active;
        RefreshVisibility();
    }

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => LocalPlayerAlive = false;

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => LocalPlayerAlive = true;

    public void RefreshVisibility() => SceneObject.Active = ButtonVisible();

    protected virtual bool ButtonVisible() => Enabled && _active;
}
