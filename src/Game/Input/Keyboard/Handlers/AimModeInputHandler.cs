namespace Zarvel.Game.Input;

/// <summary>The button that aims closer while it is held.</summary>
public sealed class AimModeInputHandler(IPhysicalInput input) : IPhysicalInputHandler
{
    public void Update(bool enabled)
    {
        if (enabled && input.GetButtonDown(ActionNames.AltShoot))
            Post(new SetFireModeEvent(UsePrimaryFireMode: false));
        if (input.GetButtonUp(ActionNames.AltShoot))
            Post(new SetFireModeEvent(UsePrimaryFireMode: true));
    }
}
