namespace Zarvel.Game.Menus;

/// <summary>Waits until the player turns to the right, so far in one move.</summary>
public sealed class TutorialMoveCameraStep : EventStep<AimEvent>
{
    public required float RequieredDistance;

    public bool MovingCamera { get; private set; }

    [Subscribe]
    public void OnAimingFingerUp(AimingFingerUpEvent e) => MovingCamera = false;

    public override void ResetStep()
    {
        base.ResetStep();
        MovingCamera = false;
    }

    protected override bool Fits(AimEvent e)
    {
        MovingCamera = true;
        return e.CrosshairMoveDelta.X >= RequieredDistance;
    }

    protected override void DoPassStep() => MovingCamera = false;
}

/// <summary>A step that follows whether the player aims, and whether his weapon is raised.</summary>
public abstract class AimWatchingStep : TutorialStep
{
    public bool IsAiming { get; private set; }

    public bool IsWeaponReadyAiming { get; private set; }

    [Subscribe]
    public void OnAimingStarted(AimingStartedEvent e) => Note(aiming: true, IsWeaponReadyAiming);

    [Subscribe]
    public void OnWeaponReady(WeaponReadyEvent e) => Note(IsAiming, ready: true);

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e)
    {
        if (IsActive)
            Log.Info("Stopped Aiming");
        Note(aiming: false, ready: false);
    }

    protected abstract void OnAimChanged();

    void Note(bool aiming, bool ready)
    {
        if (!IsActive)
            return;

        (IsAiming, IsWeaponReadyAiming) = (aiming, ready);
        OnAimChanged();
    }
}

/// <summary>Passes a while after the player has raised his weapon, even if he lowers it meanwhile.</summary>
public sealed class TutorialAimingStep : AimWatchingStep, IFrameStep
{
    public required float Timer;

    float _timer;
    bool _availableToPass;

    public void FrameStep()
    {
        if (IsActive && _availableToPass && (_timer -= Time.Delta) <= 0)
            PassStep();
    }

    public override void ResetStep()
    {
        base.ResetStep();
        _availableToPass = false;
    }

    protected override void OnAimChanged()
    {
        if (IsAiming && IsWeaponReadyAiming && !_availableToPass)
            (_availableToPass, _timer) = (true, Timer);
    }

    protected override void DoPassStep() => _availableToPass = false;
}

/// <summary>Waits for a shot.</summary>
public sealed class TutorialAimingAndShootStep : AimWatchingStep
{
    public bool Shoot { get; private set; }

    [Subscribe]
    public void OnShoot(ShootEvent e)
    {
        if (!IsActive)
            return;

        Shoot = true;
        PassStep();
    }

    protected override void OnAimChanged() => Shoot &= IsAiming;
}

/// <summary>Waits for so many shots.</summary>
public sealed class WaitForShootingTutorialStep : EventStep<ShootEvent>
{
    public required int MaxShootCount;

    public int ShootCount { get; private set; }

    public override void ResetStep()
    {
        base.ResetStep();
        ShootCount = 0;
    }

    protected override bool Fits(ShootEvent e) => ++ShootCount >= MaxShootCount;

    protected override void DoPassStep() => ShootCount = 0;
}

/// <summary>Switches off the panel that aims.</summary>
public class BlockShootingTutorialStep : SetterStep
{
    protected override void Apply() => InScene<UIShootingInputPanel>().Enabled = false;
}

/// <summary>Another name for <see cref="BlockShootingTutorialStep"/>.</summary>
public sealed class TutorialBlockShootingPanelTutorialStep : BlockShootingTutorialStep;

/// <summary>Switches the panel that aims on again.</summary>
public sealed class UnlockShootingPanelTutorialStep : SetterStep
{
    protected override void Apply() => InScene<UIShootingInputPanel>().Enabled = true;
}

/// <summary>Lets the player aim, but not fire.</summary>
public sealed class TutorialShootingBlockShootingStep : SetterStep
{
    protected override void Apply() => OfPlayer<LocalPlayerWeaponController>().SetShootingStatus(false);
}

/// <summary>Lets the player fire again.</summary>
public sealed class TutorialShootingUnlockShootingStep : SetterStep
{
    protected override void Apply() => OfPlayer<LocalPlayerWeaponController>().SetShootingStatus(true);
}

/// <summary>Says whether the player may aim closer.</summary>
public sealed class SetSecondaryFireModeEnabledTutorialStep : SetterStep
{
    public required bool _enabled;

    protected override void Apply() => OfPlayer<LocalPlayerWeaponController>().SetCanUseSecondaryFireMode(_enabled);
}
