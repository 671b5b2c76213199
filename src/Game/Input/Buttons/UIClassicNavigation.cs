namespace Zarvel.Game.Input;

/// <summary>Holds the on-screen buttons, and trades most of them for the throw buttons while a grenade is in hand.</summary>
public sealed class UIClassicNavigation : BusComponent
{
    readonly List<UIClassicNavigationButton> _buttons = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.GetAll(_buttons, In.Children, inactive: true);
    }

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e)
    {
        foreach (var button in _buttons)
        {
            if (button.ButtonType is ClassicNavigationButtonType.LeanOut or ClassicNavigationButtonType.SwapWeapon)
                continue;

            button.Enabled = e.Status == (button.ButtonType == ClassicNavigationButtonType.Throw);
            button.RefreshVisibility();
        }
    }
}
