namespace Zarvel.Game.Menus;

/// <summary>The screen on which the player spends fame on perks.</summary>
public sealed class PerkStoreActivity : Component
{
    public const string Path = "UI/Activities/PerkStoreActivity";

    public required Label _fameText;
    public required Template<PerkStoreListItem> _itemTemplate;
    public required Widget _container;
    public required ModelView _selectedPerkPreviewRoot;
    public required Label _selectedPerkNameText;
    public required Label _selectedPerkDescriptionText;
    public required Label _selectedPerkSubDescriptionText;

    readonly List<PerkStoreListItem> _items = [];
    [Inject] Context _instantiator = null!;
    [Inject] PerkManagerSO _perkManagerSO = null!;
    [Inject] UserDataService _userDataService = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] UIToastMessage _toastMessage = null!;
    [Inject] PerkUnlockManager _perkUnlockManager = null!;
    PerkStoreListItem? _selected;

    protected override void OnStarted()
    {
        RefreshFame();
        foreach (var perk in _perkManagerSO.Perks.OrderBy(perk => perk.ComingSoon).ThenBy(perk => perk.UnlockFameCost))
        {
            var item = _instantiator.Create(_itemTemplate, _container.SceneObject);
            _items.Add(item);
            Show(item, perk);
            item.OnBuyClick += Item_OnBuyClick;
            item.OnSelectClick += Item_OnSelectClick;
        }

        SetSelected(_items.Find(item => !item.IsPurchased && !item.Perk.ComingSoon && CanAfford(item.Perk.UnlockFameCost)) ?? _items[0]);
    }

    public int GetAvailableFame() => _userDataService.FameLeftOf(_userRepresentation);

    public bool CanAfford(int perkCost) => GetAvailableFame() >= perkCost;

    public bool IsPurchased(Perk perk) => _perkUnlockManager.IsUnlocked(perk);

    public void SetSelected(PerkStoreListItem item)
    {
        if (item == _selected)
            return;

        _selected?.SetSelected(false);
        (_selected = item).SetSelected(true);
        _selectedPerkPreviewRoot.Show(item.Perk.PreviewPrefab is { Length: > 0 } preview ? Resources.Need<Template>(preview) : null);
        _selectedPerkNameText.Text = item.Perk.PerkName;
        _selectedPerkDescriptionText.Text = item.Perk.Description;
        _selectedPerkSubDescriptionText.Text = item.Perk.SubDescription;
    }

    public void UnlockPerk(Perk perk, int cost)
    {
        if (!IsPurchased(perk))
            _perkUnlockManager.Unlock(perk, cost);
    }

    void Item_OnSelectClick(PerkStoreListItem item)
    {
        if (!item.Perk.ComingSoon)
            SetSelected(item);
    }

    void Item_OnBuyClick(PerkStoreListItem item)
    {
        // The button stays for the first half of the card's flip, where a double click finds it.
        if (IsPurchased(item.Perk.PerkType))
            return;

        if (!CanAfford(item.Perk.UnlockFameCost))
        {
            _toastMessage.Show("Not enough fame.");
            return;
        }

        UnlockPerk(item.Perk.PerkType, item.Perk.UnlockFameCost);
        RefreshFame();
        Sounds.Cue("Unlock");
        item.AnimatePurchase();
        foreach (var other in _items.Where(other => other != item))
            Show(other, other.Perk);
    }

    void Show(PerkStoreListItem item, PerkSO perk) => item.SetPerk(perk, IsPurchased(perk.PerkType), CanAfford(perk.UnlockFameCost));

    void RefreshFame() => _fameText.Text = StringFormat.FormatWithCommas(GetAvailableFame());
}
