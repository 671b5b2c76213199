/*
 * Covers a grenade's way from its slot to the throw. A slot button announces its grenade and
 * switches the thrower on, or switches it off if that grenade is already in hand. The throw button
 * then posts a trajectory on each frame step while held, and the throw itself on release. The
 * in-hand mark depends on two separate messages, the activated grenade and the enabled grenade
 * input, so either of them refreshes it.
 */
namespace Zarvel.Game.Input;

/// <summary>Takes the grenade of one slot in hand, or puts it away again.</summary>
public sealed class UIClassicNavigationGrenadeButton() : UIClassicNavigationButton(ClassicNavigationButtonType.Grenade), IFrameStep
{
    public required int _grenadeIndex;
    public required Picture _grenadeIcon;
    public required Picture _throwingIcon;
    public required UITwoStates _selection;
    public required Label _count;

    InventoryItem? _stack;
    GranadeSO? _grenadeSettings;
    GranadeSO? _activatedGrenadeSettings;
    bool _throwing;

    /// <summary>
    /// Both parts are needed: the last activated settings are remembered after the grenade input
    /// has been disabled.
    /// </summary>
    bool InHand => _throwing && _activatedGrenadeSettings == _grenadeSettings;

    protected override void OnCreated()
    {
        base.OnCreated();
        _selection.SetState(false);
    }

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        var grenades = (GranadeSlotManager)e.SlotManagers[ItemType.Granade];
        _stack = grenades.Slots[_grenadeIndex].EquippedItem;
        // An empty slot clears the settings, which hides the button and makes a click do nothing.
        _grenadeSettings = _stack is null ? null : grenades.ItemIdToGrenade(_stack.ItemID);
        if (_grenadeSettings is { } grenade)
        {
            _grenadeIcon.Colour = grenade.InventoryWheelColor;
            _grenadeIcon.Sprite = _throwingIcon.Sprite = grenade.IconSprite;
        }

        RefreshVisibility();
    }

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e)
    {
        _activatedGrenadeSettings = e.Settings;
        _selection.SetState(InHand);
    }

    [Subscribe]
    public void OnGrenadeInputEnabled(GrenadeInputEnabledEvent e) => SetThrowing(true);

    [Subscribe]
    public void OnGrenadeInputDisabled(GrenadeInputDisabledEvent e) => SetThrowing(false);

    // A throw takes one from the stack without an event.
    public void FrameStep() => _count.Set(_stack?.Amount ?? 0);

    protected override bool ButtonVisible() => base.ButtonVisible() && _grenadeSettings != null;

    protected override void OnButtonClick()
    {
        if (!LocalPlayerAlive || _grenadeSettings is null)
            return;

        // With another grenade in hand this one still counts as not taken, so a click changes over
        // directly instead of putting anything away.
        var takes = !InHand;
        // Putting away needs no grenade named, only the status below.
        if (takes)
            Post(new LocalGrenadeActivatedEvent(_grenadeSettings));
        Post(new SetThrowerStatus(takes));
    }

    void SetThrowing(bool throwing)
    {
        _throwing = throwing;
        _selection.SetState(InHand);
    }
}

/// <summary>Aims the grenade in hand while it is held, and throws it on release.</summary>
public sealed class UIClassicNavigationThrowButton() : UIClassicNavigationButton(ClassicNavigationButtonType.Throw), IFrameStep
{
    const float ThrowAngle = 10;

    public required bool _throwHigh;

    [Inject] ThrowerSettings _throwerSettings = null!;

    bool _throwing;

    /// <summary>
    /// Built anew on each read, so the preview and the throw both use the settings of their own
    /// moment, and the same formula.
    /// </summary>
    ThrowInfo ThrowInfo => new(
        _throwerSettings.ClassicNavigationVelocity, ThrowAngle, _throwerSettings.DefaultThrowOffsetX, _throwerSettings.GrenadeGravity,
        _throwHigh ? ThrowType.High : ThrowType.Low);

    // The grenade was put away under the thumb, so its release must not throw the next one.
    protected override void OnDisabled() => _throwing = false;

    public void FrameStep()
    {
        if (_throwing)
            Post(new UpdateThrowTrajectoryEvent(ThrowInfo));
    }

    protected override void OnButtonPressed()
    {
        Post(new StartThrowingInputEvent());
        _throwing = true;
    }

    protected override void OnButtonReleased(bool pointerInside)
    {
        // A release without a press that still counts, as after the button was disabled, throws
        // nothing.
        if (!_throwing)
            return;

        // Cleared before the messages go out, so that no frame step posts a trajectory for a throw
        // already made.
        _throwing = false;
        Post(new ThrowGrenadeEvent(ThrowInfo));
        Post(new EndThrowingInputEvent());
        // Brings the fighter back from any lean before the aiming ends.
        Post(new SetDragLeanOutEvent(0));
        Post(new AimingEndedEvent());
        // Ends the throwing state, on which UIClassicNavigation disables the throw buttons and
        // enables the others it manages.
        Post(new SetThrowerStatus(false));
    }
}
