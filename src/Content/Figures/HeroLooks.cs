namespace Zarvel.Content;

/// <summary>What is said and shown of a hero apart from his numbers.</summary>
public sealed record HeroDetailsTemplate(string Trade, string Line, string AbilityText, Colour Accent, string Pose);

/// <summary>How each hero presents himself outside a fight.</summary>
public static class HeroLooks
{
    public static HeroDetailsTemplate DetailsOf(string heroId) =>
        Values.Get<DetailsList>("HeroDetailsTemplatesSO").Templates.First(entry => entry.HeroId == heroId).HeroDetailsTemplate;

    public static string PoseOf(string heroId) => DetailsOf(heroId).Pose;

    public static string GunOf(string heroId) =>
        Values.Get<HeroParametersListSO>().GetParametersForHero(heroId).UnlockedWeapons[0].ToString();

    sealed record DetailsList(DetailsEntry[] Templates);

    sealed record DetailsEntry(string HeroId, HeroDetailsTemplate HeroDetailsTemplate);
}
