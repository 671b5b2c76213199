namespace Zarvel.Game.Hud;

/// <summary>A button that puts a grenade away, or else takes the next weapon.</summary>
public sealed class UISwapWeaponButton : Component
{
    public required Button _button;
    [Inject] UIGrenadeInputPanel _grenadeInputPanel = null!;

    public void Swap()
    {
        if (_grenadeInputPanel.IsLive)
            Post(new SetThrowerStatus(false));
        else
            Post(new NextWeaponRequestEvent());
    }

    protected override void OnStarted() => _button.Clicked += Swap;
}
