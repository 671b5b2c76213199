using static Zarvel.Game.Loadout.UIShopWeaponListSO;

namespace Zarvel.Game.Loadout;

/// <summary>Makes the widget of the item with this id.</summary>
public delegate Widget ShopItemTemplate(string itemId);

/// <summary>Lays out a part of the catalogue while the screen is written; it does nothing in the match.</summary>
public abstract class UIShopPanel : Component
{
    public required UIShopWeaponListSO shopSettings;
    public required Func<UIPanelGroup> _groupTemplate;
    public required Widget _parent;

    public abstract void IniEditorData();

    protected void LayOut(IEnumerable<UIShopPanelViewData> panels, Widget parent, Func<ViewData, ShopItemTemplate> templateOf)
    {
        foreach (var panel in panels)
        {
            var group = _groupTemplate();
            parent.SceneObject.Add(group.SceneObject);
            group.IniData(panel);
            foreach (var item in panel.LeftPanel)
                group.AddLeftGroupItems(item.ItemID, templateOf(item));
            foreach (var item in panel.RightPanel)
                group.AdRightGroupItems(item.ItemID, templateOf(item));
        }
    }
}

/// <summary>Lays out the weapons.</summary>
public sealed class UIWeaponsPanel : UIShopPanel
{
    public required ShopItemTemplate _smallItem, _bigItem;

    public override void IniEditorData() => LayOut(shopSettings.WeaponPanels, _parent, item => item.BigViewItem ? _bigItem : _smallItem);
}

/// <summary>Lays out the grenades, and apart from them armour and ammunition.</summary>
public sealed class UIShopMiscPanel : UIShopPanel
{
    public required ShopItemTemplate _grenadeItem, _armorItem, _ammoItem;
    public required Widget _otherParent;

    public override void IniEditorData()
    {
        LayOut(shopSettings.MiscGranadesOtherPanel, _parent, _ => _grenadeItem);
        LayOut(shopSettings.MiscOtherOtherPanel, _otherParent, item => item is AmmoViewData ? _ammoItem : _armorItem);
    }
}

/// <summary>Two groups of items side by side; one without items is hidden.</summary>
public class UIPanelGroup : Component
{
    public required UIWeaponGroup _leftGroup, _rightGroup;

    public static void SetHeader(UIWeaponGroup group, string header) => group.SetHeader(header);

    public void IniData(UIShopPanelViewData panel)
    {
        SetHeader(_rightGroup, panel.RightHeader);
        SetHeader(_leftGroup, panel.LeftHeader);
        (_rightGroup.SceneObject.Active, _leftGroup.SceneObject.Active) = (panel.RightPanel.Count > 0, panel.LeftPanel.Count > 0);
    }

    public void AddLeftGroupItems(string itemId, ShopItemTemplate template) => _leftGroup.InitViewDataEditor(itemId, template);

    public void AdRightGroupItems(string itemId, ShopItemTemplate template) => _rightGroup.InitViewDataEditor(itemId, template);
}

/// <summary>Two groups of weapons side by side.</summary>
public sealed class UIWeaponPanelGroup : UIPanelGroup;

/// <summary>A header over a grid of items, which grows wider as soon as it would grow higher than its rows.</summary>
public sealed class UIWeaponGroup : Component
{
    public required Label _header;
    public required Widget _items;
    public required int _rows;

    public void SetHeader(string header) => _header.Text = header;

    public void InitViewDataEditor(string itemId, ShopItemTemplate template)
    {
        _items.Add(template(itemId));
        _items.Columns = (_items.Children.Count() + _rows - 1) / _rows;
    }
}
