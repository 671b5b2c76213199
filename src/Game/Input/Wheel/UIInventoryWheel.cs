namespace Zarvel.Game.Input;

/// <summary>Opens under a finger, which slides onto a grenade or the other weapon and picks it by lifting.</summary>
public sealed class UIInventoryWheel : BusComponent
{
    const float SelectedScale = 1.1f;
    const float TowardsGrenades = 225;
    const float TowardsWeapon = 135;
    const float TowardsArc = 80;

    public required Widget _positionContainer;
    public required Widget _content;
    public required UIInventoryWheelItem _firstGrenadeSlot;
    public required UIInventoryWheelItem _secondGrenadeSlot;
    public required UIInventoryWheelItem _weaponSlot;

    [Inject] InventoryWheelSettingsSO _wheelSettings = null!;
    [Inject] WeaponsListSO _weapons = null!;

    IReadOnlyDictionary<ItemType, SlotManager>? _slotManagers;
    WeaponSettingsSO? _currentWeapon;
    UIInventoryWheelItem? _selectedItem;
    Finger? _finger;
    float _fingerMoveYDistance;

    public bool Visible => _content.Active;
    public bool AnyItemSelected => _selectedItem != null;

    UIInventoryWheelItem[] ItemsInWheel => field ??= [_firstGrenadeSlot, _secondGrenadeSlot, _weaponSlot];

    protected override void OnCreated()
    {
        base.OnCreated();
        _content.Active = false;
        Array.ForEach(ItemsInWheel, item => item.Available = false);
    }

    protected override void OnDisabled() => Hide(hideOnFingerRelease: false);

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        _slotManagers = e.SlotManagers;
        RebuildInventoryWheel();
    }

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        _currentWeapon = e.Weapon.Settings;
        RebuildInventoryWheel();
    }

    [Subscribe]
    public void OnShowInventoryWheel(ShowInventoryWheelEvent e)
    {
        if (!Visible)
            Show(e.ScreenPosition, e.Finger);
        Post(new InventoryWheelShownEvent());
    }

    [Subscribe]
    public void OnHideInventoryWheel(HideInventoryWheelEvent e) => Hide(hideOnFingerRelease: false);

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => Hide(hideOnFingerRelease: false);

    /// <summary>Whether this move of the finger is meant for the wheel, and so must not turn the fighter.</summary>
    public bool BlockingAimingInput(Finger finger) => Visible && (IsOverButton(finger.Position) || MovesTowardsButtons(finger.Delta));

    public void RebuildInventoryWheel()
    {
        if (_slotManagers is null)
            return;

        var grenades = (GranadeSlotManager)_slotManagers[ItemType.Granade];
        ShowGrenade(_firstGrenadeSlot, grenades, 0);
        ShowGrenade(_secondGrenadeSlot, grenades, 1);
        ShowOtherWeapon([.. _slotManagers[ItemType.Weapon].EquippedItems.OfType<WeaponItem>()]);
    }

    public void Hide(bool hideOnFingerRelease)
    {
        if (!Visible)
            return;

        Select(null);
        _finger = null;
        _content.Active = false;
        Post(new InventoryWheelHiddenEvent(hideOnFingerRelease));
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
    }

    static void ShowGrenade(UIInventoryWheelItem button, GranadeSlotManager grenades, int slot)
    {
        if (grenades.Slots[slot].EquippedItem is { } item && grenades.ItemIdToGrenade(item.ItemID) is { } grenade)
            button.Set(ItemType.Granade, item.ItemID, grenade.IconSprite, grenade.InventoryWheelColor);
        else
            button.Available = false;
    }

    void ShowOtherWeapon(List<WeaponItem> carried)
    {
        if (carried.Count > 1 && carried.Find(item => item.WeaponType != _currentWeapon?.Weapon) is { } other)
        {
            var picture = _weapons.GetWeaponSO(other.WeaponType)?.WeaponSprite;
            _weaponSlot.Set(ItemType.Weapon, other.ItemID, picture, _wheelSettings.ActiveWeaponWheelColor);
            return;
        }

        _weaponSlot.Available = false;
    }

    void Show(Vector2 pixel, Finger? finger)
    {
        var margin = Vector2.Min(_positionContainer.Extent * _positionContainer.ScaleFactor, Screen.Size) / 2;
        _positionContainer.PlaceAt(Vector2.Clamp(pixel, margin, Screen.Size - margin));
        _content.Active = true;
        _finger = finger;
        _fingerMoveYDistance = 0;
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
    }

    // A wheel that was opened without a finger takes the next one.
    void OnFingerDown(Finger finger) => _finger ??= finger;

    void OnFingerUpdate(Finger finger)
    {
        if (finger != _finger)
            return;

        Select(ItemAt(finger.Position));
        if (IsOverButton(finger.Position))
            return;

        _fingerMoveYDistance = MovesTowardsButtons(finger.Delta) ? 0 : _fingerMoveYDistance + finger.Delta.Length();
        if (_fingerMoveYDistance >= ScreenUtils.InchesToPixels(_wheelSettings.HideVerticalDistanceInch))
            Hide(hideOnFingerRelease: false);
    }

    void OnFingerUp(Finger finger)
    {
        if (finger != _finger)
            return;

        var picked = _selectedItem;
        Hide(hideOnFingerRelease: true);
        if (picked != null)
            Post(new InventoryWheelItemPickedEvent(picked.ItemType, picked.ItemId));
    }

    void Select(UIInventoryWheelItem? item)
    {
        if (item == _selectedItem)
            return;

        if (_selectedItem is { } previous)
        {
            previous.Widget.Scale = Vector2.One;
            _selectedItem = null;
            Post(new InventoryWheelItemDeselectedEvent());
        }

        if (item is null)
            return;

        _selectedItem = item;
        item.Widget.Scale = new Vector2(SelectedScale);
        item.SceneObject.SiblingIndex = int.MaxValue;
        Post(new InventoryWheelItemSelectedEvent(item.ItemId, item.Color));
    }

    UIInventoryWheelItem? ItemAt(Vector2 pixel)
    {
        foreach (var item in ItemsInWheel)
        {
            if (item.HitTest(pixel))
                return item;
        }

        return null;
    }

    bool IsOverButton(Vector2 pixel) => _firstGrenadeSlot.Covers(pixel) || _secondGrenadeSlot.Covers(pixel) || _weaponSlot.Covers(pixel);

    bool MovesTowardsButtons(Vector2 move) =>
        ((_firstGrenadeSlot.Available || _secondGrenadeSlot.Available) && Utilities.VectorAngleInArc(move, TowardsGrenades, TowardsArc))
        || (_weaponSlot.Available && Utilities.VectorAngleInArc(move, TowardsWeapon, TowardsArc));
}
