/*
 * Turns presses on category and weapon buttons into one selection and announces it to the setting
 * controls. The buttons post request events, whose handlers here record the choice and call
 * Refresh. That relights the buttons, fills the weapon row and posts UIWeaponSettingSelectedEvent,
 * on which each UISettingsElement with a weapon setting binds itself to the matching key.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Services;

/// <summary>The section in which the player picks the weapons, by category or one by one, that its controls then edit.</summary>
public sealed class UISettingShootingSegment : UISettingsSegment
{
    /// <summary>
    /// Size of the button pool made in OnCreated; RefreshWeaponButtons walks the pool, so it also
    /// limits how many weapons of a category are shown.
    /// </summary>
    const int MostWeaponsOfACategory = 10;

    public required Template<UISettingsWeaponButton> _weaponTypeButtonTemplate;
    public required Widget _categoryParent;
    public required Widget _weaponParent;
    public WeaponCategory _currentCategory;

    [Inject] WeaponsListSO _weaponList = null!;

    /// <summary>
    /// Remembers the weapon last picked in each category, so returning to a category restores it.
    /// One without an entry counts as All.
    /// </summary>
    readonly Dictionary<WeaponCategory, WeaponType> _currentCategoryPosition = [];
    readonly Dictionary<WeaponCategory, UISettingsCategoryButton> _uiCategoryButtons = [];
    readonly Dictionary<WeaponType, WeaponSettingsSO> _weapons = [];
    readonly List<UISettingsWeaponButton> _uiWeaponTypeButtons = [];
    ILookup<WeaponCategory, WeaponSettingsSO> _categoryWeapons = null!;
    UISettingsWeaponButton _weaponAllButtons = null!;

    WeaponType SelectedWeapon => _currentCategoryPosition.GetValueOrDefault(_currentCategory, WeaponType.All);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in _categoryParent.SceneObject.GetAll<UISettingsCategoryButton>(In.Children))
        {
            if (!_uiCategoryButtons.TryAdd(button._category, button))
                Log.Error($"Duplicate category. There ecan be only one button with one category : Category-> {button._category}", this);
        }

        foreach (var weapon in _weaponList.WeaponsTppMode)
        {
            if (!_weapons.TryAdd(weapon.Weapon, weapon))
                Log.Error($"Duplicate Weapon {weapon.Weapon}", this);
        }

        // Built from the dictionary, so a duplicate weapon that was refused above gets no button.
        // A lookup yields an empty sequence for a category without weapons, which lets Refresh
        // index it unchecked.
        _categoryWeapons = _weapons.Values.ToLookup(weapon => weapon.Category);
        // Found before the loop below creates the pooled buttons, so that none of them can be
        // taken for it.
        _weaponAllButtons = SceneObject.Need<UISettingsWeaponButton>(In.Children);
        for (var i = 0; i < MostWeaponsOfACategory; i++)
            _uiWeaponTypeButtons.Add(_weaponTypeButtonTemplate.Create(_weaponParent.SceneObject));
    }

    /// <summary>
    /// The first announcement gives the weapon controls a key before the player has pressed
    /// anything.
    /// </summary>
    protected override void OnStarted() => Refresh();

    [Subscribe]
    public void OnCategorySelectRequest(UICategorySelectRequestEvent e)
    {
        _currentCategory = e.Category;
        Refresh();
    }

    [Subscribe]
    public void OnWeaponSelectRequest(UIWeaponSelectRequestEvent e)
    {
        _currentCategoryPosition[_currentCategory] = e.Type;
        Refresh();
    }

    [Subscribe]
    public void OnWeaponSettingSelected(UIWeaponSettingSelectedEvent e) => Log.Info($"Weapon selected: {e.Category} || {e.Type}");

    void Refresh()
    {
        foreach (var (category, button) in _uiCategoryButtons)
            button.SetStatus(category == _currentCategory);
        RefreshWeaponButtons([.. _categoryWeapons[_currentCategory]]);
        Post(new UIWeaponSettingSelectedEvent(_currentCategory, SelectedWeapon));
    }

    /// <summary>
    /// Reuses the pool instead of creating buttons: with 3 weapons, buttons 0 to 2 are filled and 3
    /// to 9 hidden.
    /// </summary>
    void RefreshWeaponButtons(List<WeaponSettingsSO> weapons)
    {
        _weaponParent.Active = weapons.Count > 0;
        _weaponAllButtons.SetStatus(SelectedWeapon == WeaponType.All);
        foreach (var (index, button) in _uiWeaponTypeButtons.Index())
        {
            button.SceneObject.Active = index < weapons.Count;
            if (index >= weapons.Count)
                continue;

            // Must precede SetStatus, which compares this field with the selection; a reused
            // button still carries its previous weapon.
            button._weapon = weapons[index].Weapon;
            button.SetText(weapons[index].WeaponName);
            button.SetStatus(button._weapon == SelectedWeapon);
        }
    }
}
