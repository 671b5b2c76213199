namespace Zarvel.Game.Menus;

/// <summary>Starts a tutorial when the shop of a match opens for the first time.</summary>
public sealed class ShopTutorialStarter : TutorialStarter
{
    bool _firstTimeShopOpen = true;

    public ShopTutorialStarter() => _runAtStart = true;

    [Subscribe]
    public void OnCanvasStateChanged(CanvasStateChangedEvent e)
    {
        if (e.State != CanvasManager.CanvasState.Shop || !_firstTimeShopOpen)
            return;

        StartNext();
        _firstTimeShopOpen = false;
    }
}
