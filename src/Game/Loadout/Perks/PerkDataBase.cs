namespace Zarvel.Game.Loadout;

/// <summary>A perk's values, apart from how it is shown and sold.</summary>
public record PerkDataBase
{
    public Perk PerkType { get; init; }

    public virtual bool CanUse => false;

    public virtual void OnUpdate()
    {
    }

    public virtual void Use()
    {
    }
}

/// <summary>The values of mending armour.</summary>
public sealed record ArmorRegeneration(float RegenerationSpeed, float RefreshTimer) : PerkDataBase;

/// <summary>The values of deep pockets.</summary>
public sealed record AdditionalInventorySpace(int AdditionalSpace) : PerkDataBase;

/// <summary>The values of the carried shield.</summary>
public sealed record ShieldData(int UsageAmount, float RefreshTimer) : PerkDataBase;

/// <summary>The values of chained slides.</summary>
public sealed record ComboData(int UsageAmount, float RefreshTimer, int MaxUsageAmount = 0) : PerkDataBase;

/// <summary>The values of double pay.</summary>
public sealed record Economy(int MoneyRewardMultiplier) : PerkDataBase;

/// <summary>A jump has no values.</summary>
public sealed record JumpData : PerkDataBase;
