namespace Zarvel.Game.Progression;

/// <summary>Not built yet: the menu's view of the armory. It has nothing to move to.</summary>
public sealed class ArmoryManager : Component
{
    public bool Init => true;
    public bool IsFocused => false;

    public void MoveToTheCheapest() { }
}
