/*
 * Holds the shop's catalogue as init-only data. Two lookups turn enum values into display names,
 * and three lists describe the pages. Each page type exposes its own typed lists through LeftPanel
 * and RightPanel, so UIShopPanel.LayOut can walk them all the same way. Items are known by string
 * ids, mostly the names of their enum values.
 */
namespace Zarvel.Game.Loadout;

/// <summary>The shop's catalogue: what weapons and categories are called, and what stands on which page.</summary>
public sealed record UIShopWeaponListSO
{
    public IReadOnlyList<UIShopWeaponNamesData> Weaponnames { get; init; } = [];
    public IReadOnlyList<UIShopCategoryNamesData> CategoryNames { get; init; } = [];
    /// <summary>
    /// The panels are laid out in list order; this holds for the two lists below as well.
    /// </summary>
    public IReadOnlyList<UIShopWeaponPanelViewData> WeaponPanels { get; init; } = [];
    public IReadOnlyList<UIShopMiscPanelViewData> MiscGranadesOtherPanel { get; init; } = [];
    public IReadOnlyList<UIShopMiscOtherPanelViewData> MiscOtherOtherPanel { get; init; } = [];

    /// <summary>
    /// The first matching row wins. Null means there is no row at all; a row without a name of its
    /// own still yields the enum value's name.
    /// </summary>
    public string? GetWeaponyName(WeaponSettingsSO.WeaponType weapon) =>
        Weaponnames.FirstOrDefault(row => row.WeaponType == weapon)?.ShopName;

    /// <summary>
    /// Works like the weapon lookup: first match, or null without a row.
    /// </summary>
    public string? GetCategoryName(WeaponSettingsSO.WeaponCategory category) =>
        CategoryNames.FirstOrDefault(row => row.WeaponCategory == category)?.ShopName;

    /// <summary>What the shop calls a weapon.</summary>
    public sealed record UIShopWeaponNamesData
    {
        public WeaponSettingsSO.WeaponType WeaponType { get; init; }
        public string? WeaponShopName { get; init; }
        /// <summary>
        /// Null and empty fall back to the enum value's name; a name of blanks only is returned as
        /// it is.
        /// </summary>
        public string ShopName => string.IsNullOrEmpty(WeaponShopName) ? WeaponType.ToString() : WeaponShopName;
    }

    /// <summary>What the shop calls a category.</summary>
    public sealed record UIShopCategoryNamesData
    {
        public WeaponSettingsSO.WeaponCategory WeaponCategory { get; init; }
        public string? WeaponCategoryShopHeader { get; init; }
        public string ShopName => string.IsNullOrEmpty(WeaponCategoryShopHeader) ? WeaponCategory.ToString() : WeaponCategoryShopHeader;
    }

    /// <summary>A page with a left and a right group of items.</summary>
    public abstract record UIShopPanelViewData
    {
        public string LeftHeader { get; init; } = "";
        public string RightHeader { get; init; } = "";
        public abstract IReadOnlyList<ViewData> LeftPanel { get; }
        /// <summary>
        /// Empty unless overridden, and UIPanelGroup.IniData hides a group whose list is empty.
        /// </summary>
        public virtual IReadOnlyList<ViewData> RightPanel => [];
    }

    /// <summary>A page of weapons.</summary>
    public sealed record UIShopWeaponPanelViewData : UIShopPanelViewData
    {
        public IReadOnlyList<WeaponViewData> LeftweaponPanel { get; init; } = [];
        public IReadOnlyList<WeaponViewData> RightweaponPanel { get; init; } = [];
        /// <summary>
        /// Read-only lists are covariant, so the typed list is handed on without a copy.
        /// </summary>
        public override IReadOnlyList<ViewData> LeftPanel => LeftweaponPanel;
        public override IReadOnlyList<ViewData> RightPanel => RightweaponPanel;
    }

    /// <summary>A page of grenades.</summary>
    public sealed record UIShopMiscPanelViewData : UIShopPanelViewData
    {
        public IReadOnlyList<GranadeViewData> MiscGranadePanels { get; init; } = [];
        /// <summary>
        /// Grenades fill the left group only, so the right one stays hidden.
        /// </summary>
        public override IReadOnlyList<ViewData> LeftPanel => MiscGranadePanels;
    }

    /// <summary>The page of armour and ammunition.</summary>
    public sealed record UIShopMiscOtherPanelViewData : UIShopPanelViewData
    {
        public IReadOnlyList<ArmorViewData> MiscArmorPanels { get; init; } = [];
        public IReadOnlyList<AmmoViewData> MiscAmmoPanels { get; init; } = [];
        public override IReadOnlyList<ViewData> LeftPanel => MiscArmorPanels;
        /// <summary>
        /// LayOut receives both groups through one template function, which tells ammunition from
        /// armour by the item's type.
        /// </summary>
        public override IReadOnlyList<ViewData> RightPanel => MiscAmmoPanels;
    }

    /// <summary>One item on a page.</summary>
    public abstract record ViewData
    {
        /// <summary>
        /// Picks the big template in UIWeaponsPanel; UIShopMiscPanel does not look at it.
        /// </summary>
        public bool BigViewItem { get; init; }
        public abstract string ItemID { get; }
    }

    /// <summary>A weapon on a page.</summary>
    public sealed record WeaponViewData : ViewData
    {
        public WeaponSettingsSO.WeaponType WeaponType { get; init; }
        /// <summary>
        /// WeaponSlotManager.ItemIdToWeapon compares against the same enum name, so renaming a
        /// member changes the id.
        /// </summary>
        public override string ItemID => WeaponType.ToString();
    }

    /// <summary>A grenade on a page.</summary>
    public sealed record GranadeViewData : ViewData
    {
        public GrenadeType GranadeType { get; init; }
        /// <summary>
        /// GranadeSlotManager.ItemIdToGrenade matches this enum name in the same way.
        /// </summary>
        public override string ItemID => GranadeType.ToString();
    }

    /// <summary>Armour on a page.</summary>
    public sealed record ArmorViewData : ViewData
    {
        /// <summary>
        /// A constant, so all armour entries share one id.
        /// </summary>
        public override string ItemID => "Armor";
    }

    /// <summary>Ammunition on a page.</summary>
    public sealed record AmmoViewData : ViewData
    {
        public AmmoType AmmoType { get; init; }
        public override string ItemID => AmmoType.ToString();
    }
}
