namespace Zarvel.Game.Input;

/// <summary>The reload key.</summary>
public sealed class ReloadInputHandler(IPhysicalInput input) : IPhysicalInputHandler
{
    public void Update(bool enabled)
    {
        if (enabled && input.GetButtonDown(ActionNames.Reload))
            Post(new RequestReloadWeaponEvent());
    }
}
