using static Zarvel.Game.Input.ClassicNavigationButtonType;

namespace Zarvel.Game.Input;

/// <summary>Knows the control scheme in force and which on-screen buttons it shows.</summary>
public static class NavigationManager
{
    public const string NavigationTypeKey = "NavigationType";

    static readonly ClassicNavigationButtonType[] AllButtons = Enum.GetValues<ClassicNavigationButtonType>();

    /// <summary>Shooting, leaning out, sliding and throwing are gestures alone.</summary>
    static readonly ClassicNavigationButtonType[] ButtonlessNavigationButtons =
        [.. AllButtons.Where(button => button is not (Shoot or LeanOut or Slide or Throw))];

    static readonly ClassicNavigationButtonType[] ClassicNavigationButtons = [.. AllButtons.Where(button => button != Slide)];
    static readonly ClassicNavigationButtonType[] PhysicalNavigationButtons = [Reload, Grenade, SwapWeapon];
    static readonly ClassicNavigationButtonType[] AlwaysActiveGestures = [Grenade, SwapWeapon];

    public static NavigationType CurrentNavigationType => Initialized().Scheme;

    /// <summary>Whether the fighter is driven by keyboard and mouse.</summary>
    public static bool IsPhysical => CurrentNavigationType == NavigationType.Physical;

    public static void Initialize() => Initialized();

    public static void ChangeNavigationType(NavigationType navigationType)
    {
        Initialized().Scheme = navigationType;
        ShowButtonsOf(navigationType);
        Preferences.Set(NavigationTypeKey, (int)navigationType);
        Post(new NavigationTypeChangedEvent(navigationType));
    }

    /// <summary>Switches one kind of button until the scheme changes or the game ends.</summary>
    public static void SetButtonActive(ClassicNavigationButtonType buttonType, bool active)
    {
        Initialized().ButtonsStatus[buttonType] = active;
        Post(new ClassicNavigationButtonStatusChangedEvent(buttonType, active));
    }

    public static bool ButtonIsActive(ClassicNavigationButtonType buttonType) => Initialized().ButtonsStatus.GetValueOrDefault(buttonType);

    public static bool GestureMovementIsActive() => !IsPhysical;

    /// <summary>Whether a key or a button does the job, so that the gesture for it must stay out of the way.</summary>
    public static bool HideSwipeNavigation(ClassicNavigationButtonType buttonType) =>
        IsPhysical || (!AlwaysActiveGestures.Contains(buttonType) && ButtonIsActive(buttonType));

    static State Initialized()
    {
        var state = App.Current.One<State>();
        if (state.Initialized)
            return state;

        var mobile = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
        var usual = mobile ? NavigationType.Buttonless : NavigationType.Physical;
        state.Initialized = true;
        state.Scheme = (NavigationType)Preferences.Get(NavigationTypeKey, (int)usual);
        ShowButtonsOf(state.Scheme);
        return state;
    }

    static void ShowButtonsOf(NavigationType scheme)
    {
        var shown = scheme switch
        {
            NavigationType.Buttonless => ButtonlessNavigationButtons,
            NavigationType.Physical => PhysicalNavigationButtons,
            _ => ClassicNavigationButtons,
        };
        foreach (var button in AllButtons)
            SetButtonActive(button, shown.Contains(button));
    }

    sealed class State
    {
        public bool Initialized { get; set; }
        public NavigationType Scheme { get; set; }
        public Dictionary<ClassicNavigationButtonType, bool> ButtonsStatus { get; } = [];
    }
}
