namespace Zarvel.Game.Loadout;

/// <summary>The ability with which a fighter takes only a share of all damage for a while.</summary>
public sealed class PlayerActiveArmorPerkController : TimedPerkController
{
    [Inject] ActiveArmorPerkSettingsSO _activeArmorPerkSettings = null!;

    /// <summary>Raised on every client, so that all of them see the armour on this fighter and on no other.</summary>
    public event Action<bool>? ArmorStatusChanged;

    public override Perk Perk => Perk.ActiveArmor;

    public override string Action => ActionNames.ActiveArmor;

    public bool ArmorActivated => Activated;

    protected override AbilityText TextAtWork => AbilityText.Armored;

    protected override float Duration => _activeArmorPerkSettings.ArmorDuration;

    protected override float RegainTime => _activeArmorPerkSettings.RegainTime;

    float Defence => _activeArmorPerkSettings.Defence;

    [Subscribe]
    public void OnActiveArmorInput(ActiveArmorInputEvent e)
    {
        if (!HasAuthority)
            return;

        if (IsServer)
            ServerActivateArmor(Defence);
        else
            CommandActivateArmor(Defence);
    }

    public float GetDamageModified(float damage)
    {
        if (NotServer())
            return 0;
        return Activated ? Defence / 100 * damage : damage;
    }

    protected override void OnStatusChanged()
    {
        Sounds.Cue(nameof(ActiveArmorStatusChangedEvent), SceneObject.Position, good: Activated);
        ArmorStatusChanged?.Invoke(Activated);
        if (HasAuthority)
            Post(new ActiveArmorStatusChangedEvent(Activated));
    }

    protected override void OnOwnTimerChanged() => Post(new ActiveArmorTimerUpdatedEvent(TimerNormalized, Activated));

    [Command]
    void CommandActivateArmor(float defence)
    {
        if (Sent(defence))
            return;
        ServerActivateArmor(defence);
    }

    /// <summary>A client that names another percentage than the server's plays by other rules, and gets nothing.</summary>
    void ServerActivateArmor(float defence)
    {
        if (defence == Defence)
            Activate();
    }
}
