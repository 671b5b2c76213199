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

    // A press that aims a grenade fires nothing, not even when the throw is called off and the gun comes back.
    bool _fires;

    // Whether the shot had to wait for his way out of a cover: at the press, and once the button is up, a frame ago.
    bool _wasHeldBack;

    public void Update(bool enabled)
    {
        if (shootingPanel.Weapon is not { } weapon)
            return;

        var canAim = shootingPanel.IsLive || grenadePanel.IsLive;
        if (enabled && canAim && input.GetButtonDown(ActionNames.Shoot))
            StartShooting(weapon);
        if (_raised is null)
            return;

        // A sprint and a carried shield leave no panel to aim with, and take the finger off the trigger.
        if (!canAim)
        {
            StopShooting(weapon, fires: false);
            return;
        }

        var isHeld = input.GetButton(ActionNames.Shoot) || (enabled && OwesShots(weapon));
        if (!isHeld)
            StopShooting(weapon, fires: _fires && !HasFired(weapon));
        else if (enabled && _fires && IsLowered(weapon))
            Raise(weapon);
    }

    /// <summary>A swap and the end of close aiming both lower the gun, but a held trigger means to fire on.</summary>
    bool IsLowered(Weapon weapon) => weapon != _raised || input.GetButtonUp(ActionNames.AltShoot);

    bool HasFired(Weapon weapon) => weapon.Bullets != _rounds;

    /// <summary>A click lasts until its shots have left, or he would hide again before they have.</summary>
    bool OwesShots(Weapon weapon)
    {
        if (!_fires || !shootingPanel.IsLive)
            return false;
        if (HasFired(weapon))
            return weapon.BurstUnderWay;

        // The first one leaves a frame after nothing holds it back any more.
        var isHeldBack = IsHeldBack(weapon);
        var isDue = isHeldBack || _wasHeldBack;
        _wasHeldBack = isHeldBack;
        return isDue;
    }

    /// <summary>
    /// Whether he must first come out of his cover, or is still out and waits for the gun: his way out has made his last shot late, which
    /// is not to cost him this one.
    /// </summary>
    static bool IsHeldBack(Weapon weapon) => LocalPlayerTeamController.LocalController?.Get<LocalPlayerSight>() is { } sight
        && (sight.ComesOut || (sight.HasComeOut && weapon.FireRateTime > 0));

    void StartShooting(Weapon weapon)
    {
        _fires = !grenadePanel.IsLive;
        _wasHeldBack = IsHeldBack(weapon);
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

    void StopShooting(Weapon weapon, bool fires)
    {
        _raised = null;
        if (fires)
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
