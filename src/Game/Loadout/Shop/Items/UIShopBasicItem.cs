using static Zarvel.Game.Loadout.GamePlayItemStateController;

namespace Zarvel.Game.Loadout;

/// <summary>An item in the shop. It has a view for each look, and shows one of them.</summary>
public abstract class UIShopBasicItem : Component, IPointerEnter, IPointerExit
{
    /// <summary>The light with which a reminder points the item out.</summary>
    public Widget? _background;

    public float _animationTime = 1;
    public float _delay = 1.3f;

    Action<UIShopBasicItem>? _listener;
    bool _hovered;

    /// <summary>The pointer has come onto the item or pressed it, or its look was set under the pointer.</summary>
    public event Action<UIShopBasicItem>? Pointed;

    public abstract string ItemId { get; }

    public ShopViewState ViewState { get; private set; }

    public void SetView(ShopViewState viewState)
    {
        ViewState = viewState;
        UpdateViews();
        if (_hovered)
            Pointed?.Invoke(this);
    }

    public virtual void SetData(GamePlayItemState state)
    {
    }

    public void AddListener(Action<UIShopBasicItem> callback) => _listener = callback;

    public void PrepareButtons()
    {
        foreach (var button in SceneObject.GetAll<Button>(In.Children, inactive: true))
        {
            button.RemoveAllListeners();
            button.Clicked += OnClick;
        }
    }

    public void OnClick()
    {
        _listener?.Invoke(this);
        Pointed?.Invoke(this);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        _hovered = true;
        Pointed?.Invoke(this);
    }

    public void OnPointerExit(PointerEvent pointer) => _hovered = false;

    public void AnimateView()
    {
        if (_background is null)
            return;

        StopRoutines();
        Run(Highlight(_background));
    }

    protected abstract void UpdateViews();

    protected override void OnDisabled()
    {
        _hovered = false;
        _background?.Active = false;
    }

    protected void ShowFor(ShopViewState look, Component view) => view.SceneObject.Active = ViewState == look;

    IEnumerator<Wait> Highlight(Widget light)
    {
        light.Active = true;
        yield return Wait.Seconds(_delay + _animationTime);
        light.Active = false;
    }
}
