namespace Zarvel.Game.Input;

/// <summary>The key that moves the camera to the other shoulder.</summary>
public sealed class SwapShoulderInputHandler(IPhysicalInput input) : IPhysicalInputHandler
{
    public void Update(bool enabled)
    {
        if (enabled && input.GetButtonDown(ActionNames.SwapShoulder))
            Post(new SwapShoulderRequestEvent());
    }
}
