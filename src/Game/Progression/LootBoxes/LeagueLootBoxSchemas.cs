namespace Zarvel.Game.Progression;

/// <summary>The boxes that a player is given for starting his first match, his second, and so on.</summary>
public sealed record LeagueLootBoxesSchema(IReadOnlyList<LeagueLootBoxRules> LootBoxes);

/// <summary>One match number and its box.</summary>
public sealed record LeagueLootBoxRules(int MatchNumber, LootBoxSO LootBox);

/// <summary>The boxes that the places of a league day earn, for all leagues.</summary>
public sealed record LeagueLootBoxSchemaList(IReadOnlyList<LeagueLootBoxPlaceSchema> LeagueLootBoxes)
{
    /// <summary>None for a league or sub-league that is not listed.</summary>
    public IReadOnlyList<LeagueLootBoxPlaceSchema.LeaguePlaceRules>? GetReward(LeagueType leagueType, int subLeagueIndex) =>
        LeagueLootBoxes.FirstOrDefault(schema => schema.LeagueType == leagueType)
            ?.SubLeague.ElementAtOrDefault(subLeagueIndex)?.LootBoxRewards;
}

/// <summary>The boxes by place of one league, by the index of its sub-leagues.</summary>
public sealed record LeagueLootBoxPlaceSchema(LeagueType LeagueType, IReadOnlyList<LeagueLootBoxPlaceSchema.SubLeagueLootBoxes> SubLeague)
{
    /// <summary>The places of one sub-league that earn a box.</summary>
    public sealed record SubLeagueLootBoxes(IReadOnlyList<LeaguePlaceRules> LootBoxRewards);

    /// <summary>One place and its box.</summary>
    public sealed record LeaguePlaceRules(int Place, LootBoxSO LootBox);
}
