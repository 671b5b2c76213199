namespace Zarvel.Game.Input;

/// <summary>The trigger: its press raises the weapon and leans out, its release lowers it again.</summary>
public sealed class ShootInputHandler(IPhysicalInput input, UIShootingInputPanel shootingPanel, UIGrenadeInputPanel grenadePanel)
    : IPhysicalInputHandler
{
    // The weapon that the held trigger has raised.
    Weapon? _raised;

    // What the magazine held at a press behind a cover that he must come out of before he can fire.
    int? _roundsBehindCover;
    bool _comesOut;

    // A press that aims a grenade fires nothing, not even when the throw is called off and the gun comes back.
    bool _fires;

    static bool ComesOut => LocalPlayerTeamController.LocalController?.Get<LocalPlayerAimKeeper>() is { ComesOut: true };

    public void Update(bool enabled)
    {
        if (shootingPanel.Weapon is not { } weapon)
            return;

        // A sprint and a carried shield leave no panel to aim with, and take the finger off the trigger.
        var canAim = shootingPanel.IsLive || grenadePanel.IsLive;
        _fires &= canAim;
        if (enabled && canAim && input.GetButtonDown(ActionNames.Shoot))
            StartShooting(weapon);
        if (_raised is null)
            return;

        // A swap and the end of close aiming both lower the gun, but a held trigger means to fire on.
        if (!canAim || (!input.GetButton(ActionNames.Shoot) && !StaysOut(weapon)))
            StopShooting(weapon);
        else if (enabled && _fires && (weapon != _raised || input.GetButtonUp(ActionNames.AltShoot)))
            Raise(weapon);
    }

    // A click from behind a cover lasts until he has come out of it and fired, which takes him another frame.
    bool StaysOut(Weapon weapon)
    {
        var cameOut = _comesOut;
        _comesOut = _fires && ComesOut;
        return shootingPanel.IsLive && (_comesOut || cameOut || (_roundsBehindCover is not null && weapon.BurstUnderWay));
    }

    void StartShooting(Weapon weapon)
    {
        _fires = !grenadePanel.IsLive;
        _comesOut = _fires && ComesOut;
        _roundsBehindCover = _comesOut ? weapon.Bullets : null;
        if (_fires)
            Post(new AimingFingerDownEvent());
        Raise(weapon);
    }

    void Raise(Weapon weapon)
    {
        _raised = weapon;
        Post(new AimingStartedEvent());
        Post(new EnableFullAutoEvent());
        Post(new WeaponReadyEvent(0));
        if (weapon is { UsingSecondaryFireMode: true, CanUseFullAutoInAltFire: true, UsingAltFireMode: false })
            Post(new EnableFireModeAltEvent());
        if (_fires && weapon.UsingFullAutoFireMode)
            Post(new ShootRequestEvent());
        Post(new SetDragLeanOutEvent(1));
    }

    void StopShooting(Weapon weapon)
    {
        _raised = null;
        if (_fires && (!weapon.UsingFullAutoFireMode || weapon.Bullets == _roundsBehindCover))
            Post(new ShootRequestEvent());
        Post(new AimingFingerUpEvent());
        if (weapon.UsingPrimaryFireMode)
        {
            Post(new DeactivateWeaponEvent());
            Post(new AimingEndedEvent());
        }

        Post(new SetDragLeanOutEvent(0));
    }
}
