namespace Zarvel.Game.Progression;

/// <summary>The parameters of all heroes.</summary>
public sealed record HeroParametersListSO
{
    public IReadOnlyList<HeroParametersSO> HeroParametersList { get; init; } = [];

    /// <summary>Whether some hero at some level has at least this much health, and some hero at least this much armour.</summary>
    public bool Allows(float hp, float armor)
    {
        var rows = HeroParametersList.SelectMany(hero => hero.HeroParametersPerLevel).ToList();
        return rows.Exists(row => row.Hp >= hp) && rows.Exists(row => row.Armor >= armor);
    }

    /// <summary>An unknown hero is logged and plays like the first.</summary>
    public HeroParametersSO GetParametersForHero(string heroId)
    {
        if (HeroParametersList.FirstOrDefault(parameters => parameters.HeroId == heroId) is { } found)
            return found;

        Log.Exception(new KeyNotFoundException("Hero levels list not found for: " + heroId));
        return HeroParametersList[0];
    }
}
