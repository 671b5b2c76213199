namespace Zarvel.Content;

/// <summary>The wheel that opens under a finger: the grenades below it to the left, the other weapon to the right.</summary>
public static class InventoryWheel
{
    const float ItemSize = 104;

    public static Widget Create() => new Widget(At.Fill())
    {
        new Widget(At.Centre(440, 440))
        {
            new Widget(At.Fill())
            {
                new Panel(new Look(Theme.Ink9.WithAlpha(0.85f)).Edge(Theme.Ink5, 2).Round(), At.Fill()),
                new Panel(Theme.Ring(3), At.Centre(44, 44)),
                new Widget(At.Fill())
                {
                    Item(x: -142, y: -34, out var first),
                    Item(x: -62, y: -132, out var second),
                    Item(x: 104, y: -104, out var weapon),
                },
                new Label(Theme.H2, at: At.Centre(y: 100)).As(out var name),
                new UIInventoryItemDisplay { _content = name, _itemName = name, _names = ItemNames() },
            }.As(out var content),
        }.As(out var position),

        // Last, so that the display listens before the wheel hides it.
        new Widget
        {
            new UIInventoryWheel
            {
                _positionContainer = position, _content = content,
                _firstGrenadeSlot = first, _secondGrenadeSlot = second, _weaponSlot = weapon,
            },
        },
    }.Named("Inventory Wheel");

    static Widget Item(float x, float y, out UIInventoryWheelItem item) => new(At.Centre(ItemSize, ItemSize, x, y))
    {
        new Panel(Theme.Ring(2), At.Fill()) { Colour = Theme.Ink5 }.As(out var empty),
        new Panel(Look.Plain.Round(), At.Fill())
        {
            new Picture(null, At.Centre(84, 56)) { Colour = Theme.Ink9 }.As(out var icon),
        }.With(disc => disc.RayTarget = true).As(out var filled),
        new UIInventoryWheelItem
        {
            _icon = icon, _background = filled, _availableContainer = filled, _unavailableContainer = empty, _hitTestObject = filled,
        }.As(out item),
    };

    static Dictionary<string, string> ItemNames() => new(
    [
        .. Values.Get<WeaponsListSO>().Weapons.Select(weapon => KeyValuePair.Create($"{weapon.Weapon}", weapon.WeaponName)),
        .. Values.Get<GrenadeListSO>().Grenades.Select(grenade => KeyValuePair.Create($"{grenade.GranadeType}", grenade.GrenadeName)),
    ]);
}
