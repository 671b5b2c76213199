/*
 * Turns one mask of flags into the on or off state of a fixed set of HUD widgets. Apply pairs
 * flags with widgets of the scene's TutorialManager, and Switch sets each one's Active. The former
 * state is not kept, so bringing it back takes another step with a suitable mask.
 */
namespace Zarvel.Game.Menus;

/// <summary>Shows exactly the chosen parts of the HUD, of those that the <see cref="TutorialManager"/> holds.</summary>
public sealed class ShowAndHideInterfaceTutorialStep : SetterStep
{
    /// <summary>
    /// The whole wanted picture, not a change to it: a paired widget whose flag is left out is
    /// hidden, even if an earlier step showed it.
    /// </summary>
    public required UIElement _uiToShow;

    /// <summary>Those that <see cref="Apply"/> does not name have no widget of their own, and show nothing.</summary>
    [Flags]
    public enum UIElement
    {
        None = 0,
        Bullets = 1 << 0,
        Ammo = 1 << 1,
        ShopAvaialableIcon = 1 << 2,
        MoneyDisplay = 1 << 3,
        Inventory = 1 << 4,
        Regenration = 1 << 5,
        ShootingPane = 1 << 6,
        Avatars = 1 << 7,
        YardLeftPanel = 1 << 8,
        YardRightPanel = 1 << 9,
        YardMiddlePanel = 1 << 10,
        RoundTime = 1 << 11,
        AmmoPanel = 1 << 12,
        AmmoProgress = 1 << 13,
        SlideProgress = 1 << 14,
        ComboProgress = 1 << 15,
        AimPointer = 1 << 16,
        YardPointer = 1 << 17,
        Fame = 1 << 18,
    }

    protected override void Apply()
    {
        var hud = InScene<TutorialManager>();
        // This flag governs the button that opens the shop.
        Switch(UIElement.MoneyDisplay, hud.OpenShopButton);
        // One flag drives both teams' avatars, so they cannot be shown separately.
        Switch(UIElement.Avatars, hud.Team1TopAvatars);
        Switch(UIElement.Avatars, hud.Team2TopAvatars);
        Switch(UIElement.YardLeftPanel, hud.YardLeftPanel);
        Switch(UIElement.YardRightPanel, hud.YardRightPanel);
        Switch(UIElement.YardMiddlePanel, hud.YardMiddlePanel);
        Switch(UIElement.RoundTime, hud.RoundTimer);
        Switch(UIElement.AmmoPanel, hud.UIVitalsAndWeaponPanel);
        Switch(UIElement.SlideProgress, hud.SlideProgress);
        Switch(UIElement.ComboProgress, hud.ComboProgress);
        Switch(UIElement.AimPointer, hud.RecoilContainer);
        Switch(UIElement.YardPointer, hud.YardPointer);
        Switch(UIElement.Fame, hud.UIFame);
    }

    /// <summary>
    /// A null widget is skipped. With MoneyDisplay | Fame (8 + 262144), only those two pairs get
    /// true.
    /// </summary>
    void Switch(UIElement element, Widget? widget) => widget?.Active = _uiToShow.HasFlag(element);
}
