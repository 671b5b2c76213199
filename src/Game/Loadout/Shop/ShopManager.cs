namespace Zarvel.Game.Loadout;

// SHELL(bots)
public class ShopManager
{
    public sealed record ShopItem(string NameId, int Price);
}
