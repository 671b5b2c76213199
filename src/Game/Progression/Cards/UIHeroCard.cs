namespace Zarvel.Game.Progression;

/// <summary>One hero's card on the selection screen. Without a hero it is an empty slot.</summary>
public sealed class UIHeroCard : Component
{
    const int SelectedOrder = 103;
    const int UsualOrder = 102;

    public required Picture _notAvailableView;
    public required Picture _availableView;
    public required Picture _selectedView;
    public required Button _button;
    public required Widget _canvas;
    public required Label _nameText;
    public required Label _levelText;
    public required Label _levelTextReversed;
    Action<UIHeroCard>? _onSelect;

    public enum CardView { NotAvailable, Available, Selected }

    public Hero? Hero { get; private set; }

    public CardView View { get; private set; }

    public void SetData(Hero hero, int level)
    {
        Hero = hero;
        _nameText.Text = hero.Name;
        _levelText.Set(level);
        _levelTextReversed.Set(level);
        _notAvailableView.Sprite = _availableView.Sprite = hero.CardView;
        _selectedView.Sprite = hero.SelectedCardView;
    }

    /// <summary>A selected card lies over its neighbours; one that is not available takes no taps.</summary>
    public void SetView(CardView view)
    {
        View = view;
        _notAvailableView.Active = view == CardView.NotAvailable;
        _availableView.Active = view == CardView.Available;
        _selectedView.Active = _button.Selected = view == CardView.Selected;
        _button.Interactable = view != CardView.NotAvailable;
        _canvas.Order = view == CardView.Selected ? SelectedOrder : UsualOrder;
    }

    public void AddSelectListener(Action<UIHeroCard> callback) => _onSelect = callback;

    protected override void OnCreated() => _button.Clicked += () => _onSelect?.Invoke(this);
}
