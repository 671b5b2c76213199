namespace Zarvel.Game.Input;

/// <summary>The keys that pick, cook and throw grenades and the ball. The higher the player looks, the further he throws.</summary>
public sealed class GrenadeInputHandler(
    IPhysicalInput input, GrenadeListSO grenades, ThrowerSettings settings, PlayerStanceInformer stance) : BusService, IPhysicalInputHandler
{
    const float PitchOfShortestThrow = 30;
    const float PitchOfLongestThrow = -40;
    const float HeightShare = 0.3f;

    readonly ThrowPlanner _planner = new(settings, stance);
    PlayerTeamController? _localPlayer;
    GranadeSO? _activatedGrenade;
    bool _throwerActive;
    bool _aiming;
    bool _throwingDown;

    bool HoldingBall => _localPlayer?.Get<PlayerBallController>() is { HasBall: true };

    public override void Initialize()
    {
        base.Initialize();
        _planner.Initialize();
    }

    public override void Dispose()
    {
        base.Dispose();
        _planner.Dispose();
    }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _localPlayer = e.LocalController;

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e) => _activatedGrenade = e.Settings;

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e)
    {
        _throwerActive = e.Status;
        _aiming = _throwingDown = false;
    }

    public void Update(bool enabled)
    {
        if (!enabled)
            return;

        if (!Pick() && _throwerActive)
            Aim();
        if (_throwerActive)
            Post(new UpdateThrowTrajectoryEvent(GetThrowInfo()));
    }

    bool Pick()
    {
        if (input.GetButtonDown(ActionNames.Grenade1))
            ToggleSlot(0);
        else if (input.GetButtonDown(ActionNames.Grenade2))
            ToggleSlot(1);
        else if (input.GetButtonDown(ActionNames.ThrowBall) && HoldingBall)
            TakeInHand(grenades.GetGrenadeSettings(GrenadeType.Ball));
        else if (input.GetButtonDown(ActionNames.DropBall) && HoldingBall)
            Post(new DropBallInputEvent());
        else
            return false;
        return true;
    }

    void Aim()
    {
        var high = input.GetButton(ActionNames.Shoot);
        var low = input.GetButton(ActionNames.AltShoot);
        if (input.GetButtonDown(ActionNames.Shoot) || input.GetButtonDown(ActionNames.AltShoot))
        {
            _throwingDown = !input.GetButtonDown(ActionNames.Shoot);
            _aiming = true;
            Post(new StartThrowingInputEvent());
        }
        else if (_aiming && (input.GetButtonUp(ActionNames.Shoot) || input.GetButtonUp(ActionNames.AltShoot)))
        {
            Post(new ThrowGrenadeEvent(GetThrowInfo()));
            StopThrowing();
        }
        else if (input.GetButtonDown(ActionNames.GrenadeTimer))
        {
            Post(new ToggleThrowingTimerEvent());
        }
        else if (high && low)
        {
            StopThrowing();
        }
        else if (_aiming && !high && !low)
        {
            // The button was let go behind a screen: the grenade stays in hand.
            _aiming = _throwingDown = false;
            Post(new EndThrowingInputEvent());
        }
    }

    void ToggleSlot(int slot)
    {
        var slots = _localPlayer?.Get<Inventory>()?.SlotManagers[ItemType.Granade].Slots;
        var grenade = slots?[slot].EquippedItem is GranadeItem item ? grenades.GetGrenadeSettings(item.GranadeType) : null;
        if (_throwerActive && grenade == _activatedGrenade)
            StopThrowing();
        else
            TakeInHand(grenade);
    }

    static void TakeInHand(GranadeSO? grenade)
    {
        if (grenade is null)
            return;

        Post(new LocalGrenadeActivatedEvent(grenade));
        Post(new SetThrowerStatus(true));
    }

    static void StopThrowing()
    {
        Post(new EndThrowingInputEvent());
        Post(new SetDragLeanOutEvent(0));
        Post(new SetThrowerStatus(false));
        Post(new AimingEndedEvent());
    }

    ThrowInfo GetThrowInfo()
    {
        var distanceShare = _planner.AimTransform is { } aim
            ? Maths.InverseLerp(PitchOfShortestThrow, PitchOfLongestThrow, Maths.DeltaAngle(0, aim.LocalAngles.X))
            : 0.5f;
        return _planner.Plan(_throwingDown, distanceShare, HeightShare);
    }
}
