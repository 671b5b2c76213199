namespace Zarvel.Game.Loadout;

/// <summary>Keeps a part of the HUD that every state shows out of the shop's way. It goes on working unseen.</summary>
public sealed class UIHiddenByShop : BusComponent
{
    [Subscribe]
    public void OnCanvasStateChanged(CanvasStateChangedEvent e) =>
        SceneObject.Need<Widget>().Alpha = e.State == CanvasManager.CanvasState.Shop ? 0 : 1;
}
