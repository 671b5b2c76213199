namespace Zarvel.Game.Loadout;

/// <summary>One person's account in the <see cref="SafeManager"/>. A bot's account stays empty.</summary>
public sealed class PlayerEconomyState
{
    public PlayerEconomyState(PlayerTeamController teamController, PlayerInventorySO inventorySettings) =>
        UpdatePlayerIdentity(teamController, inventorySettings);

    public PlayerTeamController TeamController { get; private set; } = null!;
    public PlayerInventorySO InventorySettings { get; private set; } = null!;
    public PlayerRuntimeIdentity Identity => TeamController.Identity;
    public Inventory? Inventory => TeamController.Get<Inventory>();
    public PerkManager? PerkManager { get; private set; }
    public PerkEcoSO? EconomyPerkSettings { get; private set; }
    public int Money { get; private set; }

    /// <summary>Joining again starts the account afresh.</summary>
    public void UpdatePlayerIdentity(PlayerTeamController teamController, PlayerInventorySO inventorySettings)
    {
        (TeamController, InventorySettings) = (teamController, inventorySettings);
        PerkManager = teamController.Get<PerkManager>();
        if (teamController.IsBot)
            return;

        EconomyPerkSettings = PerkManager?.GetPerkData(Perk.Eco) as PerkEcoSO;
        Money = inventorySettings.StartMoney;
    }

    public void AddMoney(int amount)
    {
        if (TeamController.IsBot)
            return;

        var eco = PerkManager?.EquippedPerks.Has(Perk.Eco) == true;
        Money += eco && EconomyPerkSettings is { } perk ? amount * perk.MoneyRewardMultiplier : amount;
    }

    public bool TryToRemoveMoney(int amount)
    {
        if (TeamController.IsBot || amount < 0 || Money < amount)
            return false;

        RemoveMoney(amount);
        return true;
    }

    public void RemoveMoney(int amount) => Money -= amount;

    public void SyncMoney(int oldValue, int newVlaue) => Money = newVlaue;
}
