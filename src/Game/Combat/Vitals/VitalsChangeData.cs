namespace Zarvel.Game.Combat;

/// <summary>A fighter's health and armour before and after one hit.</summary>
public record struct VitalsChangeData
{
    public VitalsChangeData(float maxArmor, float maxHealth)
    {
        MaxArmor = maxArmor;
        MaxHealth = maxHealth;
    }

    public float HealthBefore { get; set; }
    public float ArmorBefore { get; set; }
    public bool Headshot { get; set; }
    public float HealthAfter { get; set; }
    public float ArmorAfter { get; set; }
    public float MaxArmor { get; set; }
    public float MaxHealth { get; set; }

    public readonly float HealthTaken => HealthBefore - HealthAfter;
    public readonly float ArmorTaken => ArmorBefore - ArmorAfter;
}
