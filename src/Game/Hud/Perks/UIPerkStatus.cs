namespace Zarvel.Game.Hud;

/// <summary>The sign of the local player's perk, and for an ability its key and whether it is ready, at work or recharging.</summary>
public sealed class UIPerkStatus : BusComponent, IFrameStep
{
    const Perk Abilities = Perk.Shield | Perk.Mine | Perk.ActiveArmor | Perk.Sprint | Perk.Teleport;

    public required Picture _icon;
    public required Panel _ring;
    public required Widget _key;
    public required Label _status;
    public required Colour _readyColor, _activeColor, _spentColor;
    public required Words _words;

    [Inject] PerkManagerSO _perks = null!;
    [Inject] MineSettingsSO _mines = null!;
    [Inject] ActiveArmorPerkSettingsSO _armor = null!;
    [Inject] SprintPerkSettingsSO _sprint = null!;
    [Inject] TeleportPerkSettingsSO _teleport = null!;

    Perk _perk;
    float _teleportRecharge = 1;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        _perk = e.EquippedPerks;
        _icon.Sprite = _perks.GetPerkData(_perk)?.IconSprite;
        _icon.Colour = _readyColor;
        Enabled = _key.Active = _ring.Active = _status.Active = Enum.IsDefined(_perk) && Abilities.Has(_perk);
    }

    [Subscribe]
    public void OnTeleportPerkTimerUpdated(TeleportPerkTimerUpdatedEvent e) => _teleportRecharge = e.TimerValueNormalized;

    public void FrameStep()
    {
        if (LocalSide.Player?.SceneObject is not { } fighter)
            return;

        switch (_perk)
        {
            case Perk.Shield:
                ShowShield(fighter.Need<PlayerShieldController>());
                break;
            case Perk.Mine:
                ShowMines(_mines.MaxMines - fighter.Need<PlayerMinesController>().MinesPlacedInRound);
                break;
            case Perk.ActiveArmor when fighter.Need<PlayerActiveArmorPerkController>() is var armor:
                ShowTimed(armor.ArmorActivated, armor.TimerNormalized, _words.Armored, _armor.RegainTime);
                break;
            case Perk.Sprint when fighter.Need<PlayerSprintPerkController>() is var sprint:
                ShowTimed(sprint.SprintActivated, sprint.TimerNormalized, _words.Sprinting, _sprint.RegainTime);
                break;
            case Perk.Teleport:
                var placed = fighter.Need<PlayerTeleportPerkController>().TeleportBeaconIsPlaced;
                ShowTimed(placed, _teleportRecharge, _words.BeaconPlaced, _teleport.RegenTimer);
                break;
        }
    }

    void ShowShield(PlayerShieldController shield) =>
        ShowTimed(shield.HasShield, shield.HasShield ? shield.ShieldHealth : 1, shield.CarryingShield ? _words.Carried : _words.SetDown, 0);

    void ShowMines(int left)
    {
        Paint(left / (float)_mines.MaxMines, left > 0 ? _readyColor : _spentColor);
        _status.Set($"{left} {_words.Left}");
    }

    void ShowTimed(bool active, float share, string atWork, float rechargeSeconds)
    {
        Paint(share, active ? _activeColor : share < 1 ? _spentColor : _readyColor);
        if (active || share >= 1)
            _status.Text = active ? atWork : _words.Ready;
        else
            _status.Set($"{_words.ReadyIn} {(int)MathF.Ceiling((1 - share) * rechargeSeconds)}");
    }

    void Paint(float share, Colour colour) => (_ring.Fill, _ring.Colour, _icon.Colour, _status.Colour) = (share, colour, colour, colour);

    /// <summary>What the line beside the sign says.</summary>
    public sealed record Words(
        string Ready, string ReadyIn, string Left, string Carried, string SetDown, string Armored, string Sprinting, string BeaconPlaced);
}
