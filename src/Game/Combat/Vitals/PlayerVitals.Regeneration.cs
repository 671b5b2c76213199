namespace Zarvel.Game.Combat;

// What the server does for a fighter in every frame: wounds close, and a fall from the arena kills.
public sealed partial class PlayerVitals : IFrameStep
{
    const float FallLimitY = -15;

    float _regenTimer;
    bool _heal;
    bool _inSuicideZone;

    bool RegeneratesArmor => Get<PerkManager>() is { } perks && (perks.EquippedPerks & Perk.ArmorRegeneration) != 0;

    public void FrameStep()
    {
        if (!IsServer)
            return;

        if (_regenTimer >= 0)
            _regenTimer -= Time.Delta;
        if (CanHeal())
            Regenerate(_vitalsSettings.RegenPerSecond * Time.Delta);
        CheckFall();
    }

    public bool CanHeal() => (_heal || _vitalsSettings.RegenAnywhere) && _regenTimer <= 0;

    /// <summary>Says whether the fighter stands in a heal zone.</summary>
    public void SetHealStatus(bool heal)
    {
        if (NotServer())
            return;
        _heal = heal;
    }

    public void Heal(float amount)
    {
        if (NotServer())
            return;
        if (amount >= 0)
            SyncHealth(CurrentHealth, Math.Min(CurrentHealth + amount, MaxHealth));
    }

    /// <summary>Mends the armour, up to its maximum.</summary>
    public void AddArmor(float amount)
    {
        if (NotServer())
            return;
        if (amount >= 0)
            SyncArmor(CurrentArmor, Math.Min(CurrentArmor + amount, MaxArmor));
    }

    // Health waits while the armour is damaged but not gone, whether or not the fighter can mend it.
    void Regenerate(float amount)
    {
        if (CurrentArmor <= 0 || CurrentArmor >= MaxArmor)
        {
            if (CurrentHealth < MaxHealth)
                Heal(amount);
            return;
        }

        if (!RegeneratesArmor)
            return;

        SyncArmor(CurrentArmor, Math.Min(CurrentArmor + amount, MaxArmor));
        if (CurrentArmor >= MaxArmor && Connection != null)
            OnArmorRegenerated();
    }

    void CheckFall()
    {
        var fallen = SceneObject.Position.Y < FallLimitY;
        if (fallen && !_inSuicideZone && IsAlive)
            Suicide();
        _inSuicideZone = fallen;
    }

    [ToOne]
    void OnArmorRegenerated()
    {
        if (Sent())
            return;
        Post(new LocalPlayerArmorRegeneratedEvent());
    }
}
