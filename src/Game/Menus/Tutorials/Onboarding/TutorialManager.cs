/*
 * Switches on one of two navigation segments at the start, waits a frame, looks up the HUD's
 * widgets and then raises the ready event. Segments add their handlers to that event when they are
 * created, and wire their steps when it comes. The current segment and the active flag lie in one
 * shared object that the static members read, so callers need no manager at hand.
 */
namespace Zarvel.Game.Menus;

/// <summary>
/// Opens the onboarding yard: it picks the segments for the player's controls, finds the parts of the HUD that steps show
/// and hide, and knows which segment runs.
/// </summary>
public sealed class TutorialManager : BusComponent
{
    public required SceneObject _buttonlessNavigationSegment;
    public required SceneObject _classicNavigationSegment;
    public required Reference<Widget> _vitalsAndWeaponPanel;
    public Action? OnTutorialManagertReady;

    public static bool IsTutorialActive => State.IsActive;

    /// <summary>The one segment that may run steps; none between two.</summary>
    public static TutorialSegment? CurrentSegment
    {
        get => State.Segment;
        set => State.Segment = value;
    }

    /// <summary>
    /// This and the widgets below are null until PrepairUI has run, and stay null where the scene
    /// has no such object, so a reader must check them.
    /// </summary>
    public Widget? YardLeftPanel { get; private set; }
    public Widget? YardRightPanel { get; private set; }
    public Widget? YardMiddlePanel { get; private set; }
    public Widget? Team1TopAvatars { get; private set; }
    public Widget? Team2TopAvatars { get; private set; }
    public Button? OpenShopButton { get; private set; }
    public Widget? UIFame { get; private set; }
    public Widget? RoundTimer { get; private set; }
    public Widget? UIVitalsAndWeaponPanel { get; private set; }
    public Widget? SlideProgress { get; private set; }
    public Widget? ComboProgress { get; private set; }
    public Widget? RecoilContainer { get; private set; }
    public Widget? YardPointer { get; private set; }

    /// <summary>
    /// Looked up at each use through the running app, not kept in a static field.
    /// </summary>
    static Shared State => App.Current.One<Shared>();

    protected override void OnStarted()
    {
        // Exactly one of the two is left on, whatever the scene had set.
        var buttonless = NavigationManager.CurrentNavigationType == NavigationType.Buttonless;
        (_buttonlessNavigationSegment.Active, _classicNavigationSegment.Active) = (buttonless, !buttonless);
        Run(GetReady());
    }

    protected override void OnDestroyed()
    {
        // The shared state does not belong to this object, so it is cleared here; a segment left
        // in it would still count as the current one and keep triggers from starting another.
        base.OnDestroyed();
        (State.IsActive, State.Segment) = (false, null);
    }

    public void PrepairUI()
    {
        var zones = Scenes.Find<UIYardZoneInfoController>()?.SceneObject;
        (YardLeftPanel, YardRightPanel) = (Below(zones, "LeftPanel"), Below(zones, "RightPanel"));
        YardMiddlePanel = Below(zones, "MiddlePanel");

        var hud = Scenes.Find<CanvasManager>()?.SceneObject;
        (Team1TopAvatars, Team2TopAvatars) = (Below(hud, "UITeam1"), Below(hud, "UITeam2"));
        (UIFame, RoundTimer) = (Below(hud, "UIFame"), Below(hud, "RoundTimerText"));
        OpenShopButton = Scenes.Find<UIShopButtonOpenClose>()?.Get<Button>(In.Children, inactive: true);
        UIVitalsAndWeaponPanel = _vitalsAndWeaponPanel.From(this);
        SlideProgress = Scenes.Find<UISlidesProgress>()?.Get<Widget>();
        ComboProgress = Scenes.Find<UIComboProgress>()?.Get<Widget>();
        RecoilContainer = Below(Scenes.Find<UIShootingInputPanelCrosshairController>()?.SceneObject, "RecoilContainer");
        YardPointer = Scenes.Find<UIYardPointer>()?.Get<Widget>();

        // A missing parent, child or widget gives null at whichever stage it is missing, so a HUD
        // without one of these parts does not stop the rest of the lookup.
        static Widget? Below(SceneObject? parent, string name) => parent?.Find(name)?.Get<Widget>();
    }

    IEnumerator<Wait> GetReady()
    {
        // Handlers that are added during this frame still hear the ready event.
        yield return Wait.Frame;
        PrepairUI();
        // The widgets and the flag are set before the event, so its handlers can already read
        // both.
        State.IsActive = true;
        OnTutorialManagertReady?.Invoke();
    }

    sealed class Shared
    {
        public bool IsActive { get; set; }
        public TutorialSegment? Segment { get; set; }
    }
}
