namespace Zarvel.Game.Menus;

/// <summary>A tutorial's hold on the row of zones. No tutorial needs to do anything with it, so taking it changes nothing.</summary>
public sealed class UIYardInfoTutorialController : Component
{
    public required UIYardZoneInfoController _zoneInfoController;

    public void TakeControll()
    {
    }

    public void LooseControll()
    {
    }
}
