namespace Zarvel.Game.Competition;

/// <summary>The boxes that a table's first places win, and the time left to get there.</summary>
public sealed class LeagueRankingPrizeInfo : Component
{
    public required Widget _prizeContainer;
    public required Template<LeaguePrizeItem> _prizeTemplate;
    public required UICountdownTimer _countDownTimer;

    public void SetPrizes(IEnumerable<LeagueLootBoxPlaceSchema.LeaguePlaceRules> rules)
    {
        foreach (var rule in rules)
        {
            var item = _prizeTemplate.Create(_prizeContainer.SceneObject);
            item.SetData(rule.Place, tickets: 0);
            item.SetLootBoxRarity(rule.LootBox.LootBoxData.Rarity);
        }
    }

    public void SetCountDown(DateTime endUtc) => _countDownTimer.SetEndTime(endUtc);
}

/// <summary>What one place of a table wins.</summary>
public sealed class LeaguePrizeItem : Component
{
    public required Label _rank;
    public required Label _prizeTickets;
    public required UIRankingLootBox _lootBox;

    public void SetData(int rank, int tickets)
    {
        _rank.Set($"#{rank}");
        _prizeTickets.Set(tickets);
        _prizeTickets.Active = tickets > 0;
    }

    public void SetLootBoxRarity(LootBoxRarity rarity) => _lootBox.SetLootBoxRarity(rarity);
}
