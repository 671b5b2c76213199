namespace Zarvel.Game.Input;

/// <summary>The button of one perk's ability, there only for a fighter who has that perk.</summary>
public abstract class UIClassicNavigationPerkButton<TRequest>(ClassicNavigationButtonType buttonType, Perk perk)
    : UIClassicNavigationButton(buttonType)
    where TRequest : struct
{
    bool _perkEquipped;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        _perkEquipped = e.EquippedPerks.Has(perk);
        RefreshVisibility();
    }

    protected override bool ButtonVisible() => base.ButtonVisible() && _perkEquipped;

    protected override void OnButtonReleased(bool pointerInside)
    {
        if (pointerInside && LocalPlayerAlive)
            Post(new TRequest());
    }
}

/// <summary>A perk's button with a ring that runs down with the ability and fills as it recharges.</summary>
public abstract class UIClassicNavigationTimedPerkButton<TRequest>(ClassicNavigationButtonType buttonType, Perk perk)
    : UIClassicNavigationPerkButton<TRequest>(buttonType, perk)
    where TRequest : struct
{
    public required Panel _timerImage;
    public required Gradient _timerGradient;

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowTimer(1);
    }

    protected void ShowTimer(float share) => (_timerImage.Fill, _timerImage.Colour) = (share, _timerGradient.Evaluate(share));
}

/// <summary>Takes up and puts down the shield.</summary>
public sealed class UIClassicNavigationShieldButton()
    : UIClassicNavigationPerkButton<ShieldInputEvent>(ClassicNavigationButtonType.Shield, Perk.Shield);

/// <summary>Lays a mine, and shows how many this round has left.</summary>
public sealed class UIClassicNavigationMineButton()
    : UIClassicNavigationPerkButton<MineInputEvent>(ClassicNavigationButtonType.Mine, Perk.Mine)
{
    public required Label _minesLeftText;
    public required MineSettingsSO _mineSettings;

    protected override void OnCreated()
    {
        base.OnCreated();
        _minesLeftText.Set(_mineSettings.MaxMines);
    }

    [Subscribe]
    public void OnMinesPlacedInRoundCountChanged(MinesPlacedInRoundCountChangedEvent e) =>
        _minesLeftText.Set(_mineSettings.MaxMines - e.MinesPlacedInRound);
}

/// <summary>Switches the active armour on.</summary>
public sealed class UIClassicNavigationActiveArmorButton()
    : UIClassicNavigationTimedPerkButton<ActiveArmorInputEvent>(ClassicNavigationButtonType.ActiveArmor, Perk.ActiveArmor)
{
    [Subscribe]
    public void OnActiveArmorTimerUpdated(ActiveArmorTimerUpdatedEvent e) => ShowTimer(e.TimerValueNormalized);
}

/// <summary>Starts a sprint.</summary>
public sealed class UIClassicNavigationSprintPerkButton()
    : UIClassicNavigationTimedPerkButton<SprintPerkInputEvent>(ClassicNavigationButtonType.SprintPerk, Perk.Sprint)
{
    [Subscribe]
    public void OnSprintPerkTimerUpdated(SprintPerkTimerUpdatedEvent e) => ShowTimer(e.TimerValueNormalized);
}

/// <summary>Sets the beacon, or jumps back to it.</summary>
public sealed class UIClassicNavigationTeleportButton()
    : UIClassicNavigationTimedPerkButton<TeleportInputEvent>(ClassicNavigationButtonType.Teleport, Perk.Teleport)
{
    public required Widget _beaconPlacedIcon;
    public required Widget _beaconNotPlacedIcon;

    [Subscribe]
    public void OnTeleportPerkTimerUpdated(TeleportPerkTimerUpdatedEvent e) => ShowTimer(e.TimerValueNormalized);

    [Subscribe]
    public void OnTeleportBeaconStatusChanged(TeleportBeaconStatusChangedEvent e) =>
        (_beaconPlacedIcon.Active, _beaconNotPlacedIcon.Active) = (e.BeaconPlaced, !e.BeaconPlaced);
}
