namespace Zarvel.Game.Menus;

/// <summary>One perk in the store: the player's, within his reach, too dear, or only announced.</summary>
public sealed class PerkStoreListItem : Component
{
    const float FlipSeconds = 0.5f;

    public required Label _perkName;
    public required Label _perkPrice;
    public required Widget _priceContainer;
    public required Picture _perkIcon;
    public required Button _button;
    public required Button _buyButton;
    public required Panel _selectionImage;
    public required Widget _comingSoon;
    public required Widget _owned;
    public required Panel _bgNormal;
    public required Panel _bgOwned;
    public required Panel _bgComingSoon;
    public required Panel _bgReadyToClaim;
    public Colour _normalColor = new(0, 0, 1, 1);
    public Colour _comingSoonColor = Colour.White;
    public Colour _normalPriceColor = Colour.White;
    public Colour _cantAffordPriceColor = Colour.Red;

    public event Action<PerkStoreListItem>? OnBuyClick;
    public event Action<PerkStoreListItem>? OnSelectClick;

    public PerkSO Perk { get; private set; } = null!;
    public bool IsPurchased { get; private set; }
    public bool IsSelected { get; private set; }

    public void SetPerk(PerkSO perk, bool isPurchased, bool canAfford)
    {
        (Perk, IsPurchased) = (perk, isPurchased);
        (_perkName.Text, _perkPrice.Text) = (perk.PerkName, StringFormat.FormatWithCommas(perk.UnlockFameCost));
        (_perkIcon.Sprite, _perkIcon.Colour) = (perk.IconSprite, perk.ComingSoon ? _comingSoonColor : _normalColor);
        _comingSoon.Active = perk.ComingSoon;
        _owned.Active = !perk.ComingSoon && isPurchased;
        _priceContainer.Active = _buyButton.Active = !perk.ComingSoon && !isPurchased;
        _buyButton.Interactable = canAfford;
        _perkPrice.Colour = canAfford ? _normalPriceColor : _cantAffordPriceColor;

        var chosen = perk.ComingSoon ? _bgComingSoon : isPurchased ? _bgOwned : canAfford ? _bgReadyToClaim : _bgNormal;
        foreach (var background in (Panel[])[_bgNormal, _bgOwned, _bgComingSoon, _bgReadyToClaim])
            background.Active = background == chosen;
        _selectionImage.Colour = chosen.Colour;
    }

    public void SetSelected(bool selected) => _selectionImage.Active = IsSelected = selected;

    public void AnimatePurchase()
    {
        Tween.Kill(_button);
        _button.Flip(FlipSeconds, () => SetPerk(Perk, isPurchased: true, canAfford: false));
    }

    protected override void OnCreated()
    {
        _selectionImage.Active = IsSelected;
        _button.Clicked += () => OnSelectClick?.Invoke(this);
        _buyButton.Clicked += () => OnBuyClick?.Invoke(this);
    }
}
