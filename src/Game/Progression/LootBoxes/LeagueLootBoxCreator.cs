/*
 * Looks up the box for a match number or a league place in two tables of rules, and hands it to
 * the loot box manager, which stores and announces it. Where no rule matches, nothing is added.
 */
namespace Zarvel.Game.Progression;

/// <summary>Gives the boxes that match numbers and league places earn. It remembers nothing: who asks twice gets two.</summary>
public sealed class LeagueLootBoxCreator(LeagueLootBoxesSchema byMatch, LeagueLootBoxSchemaList byPlace, LootBoxManager lootBoxManager)
{
    public void RequestLootBox(int matchNumber)
    {
        if (GetBluePrintReward(matchNumber) is { } lootBox)
            lootBoxManager.AddLootBox(lootBox);
    }

    /// <summary>
    /// Each call builds a new box, so one fetched only to be shown is not the one that
    /// RequestLootBox adds.
    /// </summary>
    public LootBox? GetBluePrintReward(int matchNumber) =>
        byMatch.LootBoxes.FirstOrDefault(rule => rule.MatchNumber == matchNumber)?.LootBox.LootBoxData;

    public void RequestRewardForLeague(LeagueType leagueType, int subleagueIndex, PlayerRankingData? rank)
    {
        if (rank is null || byPlace.GetReward(leagueType, subleagueIndex) is not { } rules)
            return;

        // Only a listed sub-league gets this far, so the log below means a place without a box.
        var place = rank.Ranking.Rank;
        if (rules.FirstOrDefault(rule => rule.Place == place) is { } earned)
            lootBoxManager.AddLootBox(earned.LootBox.LootBoxData);
        else
            Log.Info($"LootBox Manager : No reward for {place} in {leagueType} {subleagueIndex}");
    }
}
