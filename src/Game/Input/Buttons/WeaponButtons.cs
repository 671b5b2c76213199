/*
 * Turns presses on the weapon buttons into messages for firing, fire mode, reloading and swapping.
 * The trigger is the only one with a lasting state: a press raises the weapon, and either a
 * release or being disabled lowers it, whichever comes first. A fully automatic weapon is asked to
 * fire at the press, any other at the release, so that the player can aim while holding.
 */
namespace Zarvel.Game.Input;

/// <summary>The trigger: its press raises the weapon and leans out, its release lowers it again.</summary>
public sealed class UIClassicNavigationShootButton() : UIClassicNavigationButton(ClassicNavigationButtonType.Shoot)
{
    [Inject] UICrosshairTracker _crosshairTracker = null!;
    [Inject] UIShootingInputPanel _shootingInput = null!;

    /// <summary>
    /// Makes lowering happen once per press, though both the release and the disabling ask for it.
    /// </summary>
    bool _held;

    /// <summary>
    /// Without a weapon this is false, so the shot would be requested on release.
    /// </summary>
    bool FullAuto => _shootingInput.Weapon is { UsingFullAutoFireMode: true };

    // A button that goes from under the thumb hears no release, and the weapon would fire on.
    protected override void OnDisabled() => LowerWeapon();

    protected override void OnButtonPressed()
    {
        _held = true;
        Post(new AimingFingerDownEvent());
        Post(new AimingStartedEvent());
        Post(new EnableFullAutoEvent());
        Post(new WeaponReadyEvent(0));
        // Comes after the weapon has been announced as ready.
        if (FullAuto)
            Post(new ShootRequestEvent());

        var (position, local) = (_crosshairTracker.GetCrosshairPosition(), _crosshairTracker.GetLocalCrosshairPosition());
        Post(new AimEvent(position, local, Vector2.Zero, WeaponReady: true, RotateToCrosshair: false));
        Post(new SetDragLeanOutEvent(1));
    }

    protected override void OnButtonReleased(bool pointerInside)
    {
        // The shot is requested while the weapon is still raised, hence before LowerWeapon. The
        // thumb's position does not matter: a release outside the button fires as well, but one
        // after the button was disabled does not.
        if (_held && !FullAuto)
            Post(new ShootRequestEvent());
        LowerWeapon();
    }

    void LowerWeapon()
    {
        if (!_held)
            return;

        _held = false;
        Post(new AimingFingerUpEvent());
        Post(new DeactivateWeaponEvent());
        // Also tells AimAssist to go back from its aiming magnetism to the one for looking.
        Post(new AimingEndedEvent());
        Post(new SetDragLeanOutEvent(0));
    }
}

/// <summary>Switches between aiming from the hip and aiming closer, and shows which holds.</summary>
public sealed class UIClassicNavigationAimModeButton() : UIClassicNavigationButton(ClassicNavigationButtonType.AimMode)
{
    public required Widget _primaryModeIndicator;
    public required Widget _secondaryModeIndicator;

    protected override void OnCreated()
    {
        base.OnCreated();
        Show(primary: true);
    }

    [Subscribe]
    public void OnWeaponFireModeChanged(WeaponFireModeChangedEvent e)
    {
        // Other fighters change their fire mode as well, and only the local player's is shown.
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            Show(e.UsingPrimaryFireMode);
    }

    protected override void OnButtonReleased(bool pointerInside)
    {
        if (pointerInside)
            Post(new ToggleFireModeEvent());
    }

    void Show(bool primary) => (_primaryModeIndicator.Active, _secondaryModeIndicator.Active) = (primary, !primary);
}

/// <summary>Reloads.</summary>
public sealed class UIClassicNavigationReloadButton() : UIClassicNavigationButton(ClassicNavigationButtonType.Reload)
{
    protected override void OnButtonClick() => Post(new RequestReloadWeaponEvent());
}

/// <summary>Puts a grenade away, or else takes the next weapon.</summary>
public sealed class UIClassicNavigationSwapWeaponButton() : UIClassicNavigationButton(ClassicNavigationButtonType.SwapWeapon)
{
    [Inject] UIGrenadeInputPanel _grenadeInput = null!;

    protected override void OnButtonClick()
    {
        // While the grenade input is live, a click only puts the grenade away; the next weapon
        // takes a second one.
        if (_grenadeInput.IsLive)
            Post(new SetThrowerStatus(false));
        else
            Post(new NextWeaponRequestEvent());
    }
}
