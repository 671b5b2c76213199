namespace Zarvel.Game.Progression;

/// <summary>The parameters of all heroes.</summary>
public sealed record HeroParametersListSO
{
    public IReadOnlyList<HeroParametersSO> HeroParametersList { get; init; } = [];

    /// <summary>An unknown hero is logged and plays like the first.</summary>
    public HeroParametersSO GetParametersForHero(string heroId)
    {
        if (HeroParametersList.FirstOrDefault(parameters => parameters.HeroId == heroId) is { } found)
            return found;

        Log.Exception(new KeyNotFoundException("Hero levels list not found for: " + heroId));
        return HeroParametersList[0];
    }
}
