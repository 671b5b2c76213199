/*
 * Keeps one chosen weapon index for each slot, and a queue of the indexes that no slot holds.
 * SwapWeapon trades between the two, so no index is ever in both. Spawn events open the panel and
 * the OK button closes it, while the icons follow SetEquippedWeaponsEvent and not the choice made
 * here.
 */
namespace Zarvel.Game.Combat;

/// <summary>Shows the carried weapons at each spawn, and lets each slot's choice go round all the others.</summary>
public sealed class UIWeaponsPicker : BusComponent
{
    const int Slots = 2;

    public required Widget _content;
    public required Picture[] _weaponIcons;
    public required Button _okButton;

    [Inject] WeaponsListSO _weaponsList = null!;

    readonly int[] _selectedWeaponsIndexes = [.. Enumerable.Range(0, Slots)];
    readonly Queue<int> _availableWeaponsIndexes = [];

    public IReadOnlyList<int> SelectedWeaponsIndexes => _selectedWeaponsIndexes;

    protected override void OnCreated()
    {
        base.OnCreated();
        for (var index = Slots; index < _weaponsList.Weapons.Length; index++)
            _availableWeaponsIndexes.Enqueue(index);
        _content.Active = false;
        _okButton.Clicked += OnOkButton;
    }

    [Subscribe]
    public void OnLocalPlayerVitalsInitialized(LocalPlayerVitalsInitializedEvent e) => _content.Active = _okButton.Active = true;

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => _content.Active = true;

    [Subscribe]
    public void OnSetEquippedWeapons(SetEquippedWeaponsEvent e)
    {
        foreach (var (icon, index) in _weaponIcons.Zip(e.WeaponsIndexes))
            icon.Sprite = _weaponsList.Weapons[index].WeaponSprite;
    }

    public void SwapWeapon(int slotIndex)
    {
        // Enqueueing first means that an empty queue hands the slot its own weapon back instead of
        // throwing. With four weapons the queue starts as 2, 3; swapping slot 0 takes 2 and leaves
        // 3, 0.
        _availableWeaponsIndexes.Enqueue(_selectedWeaponsIndexes[slotIndex]);
        _selectedWeaponsIndexes[slotIndex] = _availableWeaponsIndexes.Dequeue();
    }

    public void OnOkButton() => _content.Active = false;
}
