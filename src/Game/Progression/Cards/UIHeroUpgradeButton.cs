namespace Zarvel.Game.Progression;

/// <summary>One button with two faces: it unlocks a hero or raises his level.</summary>
public sealed class UIHeroUpgradeButton : Component
{
    public required Button _unlockButton;
    public required Button _upgradeButton;

    public event Action? OnClick;

    public Button UnlockButton => _unlockButton;

    public void SetUnlockVisible(bool visible) => (_unlockButton.Active, _upgradeButton.Active) = (visible, !visible);

    public void SetInteractable(bool interactable) => _unlockButton.Interactable = _upgradeButton.Interactable = interactable;

    protected override void OnCreated()
    {
        _unlockButton.Clicked += Click;
        _upgradeButton.Clicked += Click;
        _upgradeButton.TakesDoubleClicks = false;
    }

    void Click() => OnClick?.Invoke();
}
