namespace Zarvel.Game.Input;

/// <summary>Shows a widget only to those who play by keys, or only to those who play by touch.</summary>
public sealed class UISchemeVisibility : BusComponent
{
    public required Widget _target;
    public required bool _forKeys;

    protected override void OnCreated()
    {
        base.OnCreated();
        Refresh();
    }

    [Subscribe]
    public void OnNavigationTypeChanged(NavigationTypeChangedEvent e) => Refresh();

    void Refresh() => _target.Active = NavigationManager.IsPhysical == _forKeys;
}
