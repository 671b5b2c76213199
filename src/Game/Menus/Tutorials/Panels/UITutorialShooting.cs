/*
 * Shows the player one aiming hint at a time, according to how far the shot has come. Events from
 * the bus and the panel's state on enabling both end in the same four parameterless methods, which
 * the single-fire variant overrides to add its release note. That variant also works per frame,
 * because its third note depends on a value it polls.
 */
namespace Zarvel.Game.Menus;

/// <summary>The notes that lead a finger through a shot: first hold, then drag.</summary>
public class UITutorialShootingFullAuto : Component
{
    public required ShootingTutorialElement _holdTutorialElement;
    public required ShootingTutorialElement _dragTutorialElement;

    [Inject] protected UIShootingInputPanel _shootingInputPanel = null!;

    protected override void OnEnabled()
    {
        if (!IsObjectRegistered(this))
            Register(this);

        // Events sent before this was enabled are not replayed here, so the panel's present state
        // picks the notes. Readiness is tested first: with a finger down and the aim ready, both
        // notes stay hidden.
        if (_shootingInputPanel.AimReady)
            OnWeaponReady();
        else if (_shootingInputPanel.FingerDown)
            OnAimingFingerDown();
        else
            OnShow();
    }

    protected override void OnDisabled() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnAimingFingerDown(AimingFingerDownEvent e) => OnAimingFingerDown();

    [Subscribe]
    public void OnAimingFingerUp(AimingFingerUpEvent e) => OnAimingFingerUp();

    [Subscribe]
    public void OnWeaponReady(WeaponReadyEvent e) => OnWeaponReady();

    /// <summary>
    /// Placement happens on hiding too. Without a finger the movable part stays where it was, and
    /// an element without such a part is only switched.
    /// </summary>
    public void SetTutorialElementEnabled(ShootingTutorialElement element, bool enabled)
    {
        element.Container.Active = enabled;
        if (_shootingInputPanel.Finger is { } finger)
            element.MoveToTouchPositionContainer?.PlaceAt(finger.Position);
    }

    protected virtual void OnShow() => Show(hold: true, drag: false);

    protected virtual void OnAimingFingerDown() => Show(hold: false, drag: true);

    protected virtual void OnAimingFingerUp() => Show(hold: true, drag: false);

    protected virtual void OnWeaponReady() => Show(hold: false, drag: false);

    void Show(bool hold, bool drag)
    {
        SetTutorialElementEnabled(_holdTutorialElement, hold);
        SetTutorialElementEnabled(_dragTutorialElement, drag);
    }

    /// <summary>One note, and the part of it that goes to where the finger is.</summary>
    public sealed record ShootingTutorialElement(Widget Container, Widget? MoveToTouchPositionContainer = null);
}

/// <summary>The same for a weapon that fires when the finger lifts: a third note says when.</summary>
public sealed class UITutorialShootingSingleFire : UITutorialShootingFullAuto, IFrameStep
{
    public required ShootingTutorialElement _releaseTutorialElements;

    /// <summary>
    /// Set once the weapon is ready and cleared when the finger lifts; while false, FrameStep
    /// leaves the release note alone.
    /// </summary>
    bool _weaponReady;

    public void FrameStep()
    {
        // Asked anew each frame, so the note follows both the setting and the moving finger.
        if (_weaponReady)
            SetTutorialElementEnabled(_releaseTutorialElements, _shootingInputPanel.AutoFireOnEnemyEnabled());
    }

    protected override void OnShow()
    {
        base.OnShow();
        HideRelease();
    }

    protected override void OnAimingFingerDown()
    {
        base.OnAimingFingerDown();
        HideRelease();
    }

    protected override void OnAimingFingerUp()
    {
        base.OnAimingFingerUp();
        HideRelease();
        // Left true, the next FrameStep could bring back the note just hidden.
        _weaponReady = false;
    }

    protected override void OnWeaponReady()
    {
        base.OnWeaponReady();
        _weaponReady = true;
    }

    void HideRelease() => SetTutorialElementEnabled(_releaseTutorialElements, false);
}
