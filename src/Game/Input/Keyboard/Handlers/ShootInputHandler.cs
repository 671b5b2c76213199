namespace Zarvel.Game.Input;

/// <summary>The trigger: its press raises the weapon and leans out, its release lowers it again.</summary>
/// <remarks>
/// A click behind a cover takes him out of it, fires as soon as he sees past it, and hides him again a moment later.
/// <see cref="PlayerCoverCornerSnapping"/> walks him to the corner of a high cover and back; over a low one he only rises.
/// The shot waits until <see cref="LocalPlayerSight.ComesOut"/> is over, and the click counts as held as long.
/// <see cref="PlayerStance.ShowsHimself"/> keeps him out after it, or nobody would see who shoots.
/// A blind shot waits for nothing and bares only gun and arms: <see cref="PlayerStance.ShowsHisGun"/>.
/// </remarks>
public sealed class ShootInputHandler(IPhysicalInput input, UIShootingInputPanel shootingPanel, UIGrenadeInputPanel grenadePanel)
    : IPhysicalInputHandler
{
    // The weapon that the held trigger has raised.
    Weapon? _raised;

    // What its magazine held then.
    int _rounds;
    bool _comesOut;

    // A press that aims a grenade fires nothing, not even when the throw is called off and the gun comes back.
    bool _fires;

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
        if (!canAim || !(input.GetButton(ActionNames.Shoot) || (enabled && StillFires(weapon))))
            StopShooting(weapon);
        else if (enabled && _fires && (weapon != _raised || input.GetButtonUp(ActionNames.AltShoot)))
            Raise(weapon);
    }

    // A click lasts until its shots have left. From behind a cover he must first come out, and then fires a frame later: let go at
    // once, he would walk back before a burst has left.
    bool StillFires(Weapon weapon)
    {
        if (!_fires || !shootingPanel.IsLive)
            return false;
        if (weapon.Bullets != _rounds)
            return weapon.BurstUnderWay;

        var cameOut = _comesOut;
        _comesOut = ComesOut(weapon);
        return _comesOut || cameOut;
    }

    // His way out has delayed the shot before, which is not to cost him this one.
    static bool ComesOut(Weapon weapon) => LocalPlayerTeamController.LocalController?.Get<LocalPlayerSight>() is { } sight
        && (sight.ComesOut || (sight.HasComeOut && weapon.FireRateTime > 0));

    void StartShooting(Weapon weapon)
    {
        _fires = !grenadePanel.IsLive;
        _comesOut = ComesOut(weapon);
        if (_fires)
            Post(new AimingFingerDownEvent());
        Raise(weapon);
    }

    void Raise(Weapon weapon)
    {
        (_raised, _rounds) = (weapon, weapon.Bullets);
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
        if (_fires && weapon.Bullets == _rounds)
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
