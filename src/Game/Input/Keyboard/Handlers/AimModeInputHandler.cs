namespace Zarvel.Game.Input;

/// <summary>The button that aims closer while it is held. With a grenade in hand it throws low instead.</summary>
public sealed class AimModeInputHandler(IPhysicalInput input, UIGrenadeInputPanel grenadePanel) : IPhysicalInputHandler
{
    public void Update(bool enabled)
    {
        if (enabled && !grenadePanel.IsLive && input.GetButtonDown(ActionNames.AltShoot))
            Post(new SetFireModeEvent(UsePrimaryFireMode: false));
        if (input.GetButtonUp(ActionNames.AltShoot))
            Post(new SetFireModeEvent(UsePrimaryFireMode: true));
    }
}
