namespace Zarvel.Game.Input;

/// <summary>Not built yet: the wheel from which a finger picks a weapon or grenade. It never opens.</summary>
public sealed class UIInventoryWheel : Component
{
    public bool Visible => false;
    public bool AnyItemSelected => false;

    public bool BlockingAimingInput(Finger finger) => false;
}
