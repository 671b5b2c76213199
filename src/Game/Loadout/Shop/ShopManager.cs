namespace Zarvel.Game.Loadout;

/// <summary>The price table of the in-match shop. Every peer builds its own from the same settings.</summary>
public sealed class ShopManager : NetworkComponent
{
    public required ItemCost ShopItems { private get; init; }

    readonly Dictionary<string, ShopItem> _items = [];

    /// <summary>One row of the table.</summary>
    public sealed record ShopItem([property: GoogleSheet] string NameId, [property: GoogleSheet] int Price);

    /// <summary>The shop of the loaded match.</summary>
    public static ShopManager? Instance
    {
        get => App.Current.One<Current>().Shop;
        private set => App.Current.One<Current>().Shop = value;
    }

    protected override void OnCreated()
    {
        Instance = this;
        foreach (var row in ShopItems.Items)
        {
            if (!_items.TryAdd(row.NameId, row))
                Log.Error($"Shop item {row.NameId}");
        }
    }

    protected override void OnStarted() => BroadcastItems();

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    public bool CanBuyItem(string itemId, int currentMoney)
    {
        if (_items.TryGetValue(itemId, out var row))
            return currentMoney >= row.Price;

        Log.Error($"Shop item with id \"{itemId}\" not found.");
        return false;
    }

    /// <summary>0 for an id that is not in the table.</summary>
    public int GetPrice(string id) => _items.GetValueOrDefault(id)?.Price ?? 0;

    /// <summary>Hands a copy of the table to the shop's widgets.</summary>
    public void BroadcastItems() => Post(new UpdateShopPricesEvent(new Dictionary<string, ShopItem>(_items)));

    /// <summary>For a table that tells of each change: whatever has changed, the widgets get all of it again.</summary>
    public void UpdatePrices<TOperation>(TOperation operation, string key, ShopItem row) => BroadcastItems();

    sealed class Current
    {
        public ShopManager? Shop { get; set; }
    }
}
