namespace Zarvel.Game.Progression;

/// <summary>The card of one reward.</summary>
public abstract class UILootBoxItem : Component;

/// <summary>The card of a reward that is counted.</summary>
public abstract class UILootBoxItemAmount : UILootBoxItem
{
    public required Label _amountText;

    /// <summary>What is counted; its words are for many until there is but one.</summary>
    public Label? _whatText;
    public string _oneText = "";

    public void Initialize(int amount)
    {
        _amountText.Set(amount);
        if (amount == 1)
            _whatText?.Text = _oneText;
    }
}

/// <summary>The card of a number of coins.</summary>
public sealed class UILootBoxItemCoins : UILootBoxItemAmount;

/// <summary>The card of a number of tournament tickets.</summary>
public sealed class UILootBoxItemTickets : UILootBoxItemAmount;

/// <summary>The card of a number of one hero's cards. Each hero has a template of his own.</summary>
public sealed class UILootBoxItemHero : UILootBoxItemAmount
{
    /// <summary>None for a hero whom the list does not know.</summary>
    public static UILootBoxItemHero? Create(HeroLoot cards, HeroList heroes, Widget container)
    {
        if (heroes.GetById(cards.HeroId) is not { } hero)
            return null;

        var item = Resources.Need<Template>(hero.LootBoxView).Create(container.SceneObject).Need<UILootBoxItemHero>();
        item.Initialize(cards.Amount);
        return item;
    }
}

/// <summary>The card of a skin.</summary>
public sealed class UILootBoxItemSkin : UILootBoxItem
{
    public required Picture _iconImage;

    public void Initialize(Sprite? icon) => _iconImage.Sprite = icon;
}
