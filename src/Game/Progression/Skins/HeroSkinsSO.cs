/*
 * Holds the skins as immutable records, one list per hero, and finds them by searching for the
 * hero's id and then the skin's. Lookups come in two kinds: those through ListOf are silent about
 * a missing hero, while those through ExpectList log an error. Both answer null and do not throw.
 */
namespace Zarvel.Game.Progression;

/// <summary>Another look for a hero.</summary>
public sealed record HeroSkin
{
    public required string Id { get; init; }
    public string Icon { get; init; } = "";

    /// <summary>Tells the player how to get it.</summary>
    public string UnlockRequirements { get; init; } = "";
}

/// <summary>The skins of one hero.</summary>
public sealed record HeroSkinsList
{
    public required string HeroId { get; init; }
    public string DefaultSkinIcon { get; init; } = "";
    public IReadOnlyList<HeroSkin> Skins { get; init; } = [];
}

/// <summary>The catalogue of all skins.</summary>
public sealed record HeroSkinsSO
{
    public IReadOnlyList<HeroSkinsList> HeroesSkinsList { get; init; } = [];

    /// <summary>
    /// Null means the hero has no list; a listed hero without skins gives an empty one.
    /// </summary>
    public IReadOnlyList<HeroSkin>? GetSkinsForHero(string heroId) => ListOf(heroId)?.Skins;

    public HeroSkin? GetSkinForHero(string heroId, string skinId)
    {
        if (ExpectList(heroId) is not { } list)
            return null;

        // Ids must match exactly, including case, and the first match wins if one occurs twice.
        var skin = list.Skins.FirstOrDefault(skin => skin.Id == skinId);
        if (skin is null)
            Log.Error($"Skin {skinId} for hero {heroId} not found");
        return skin;
    }

    /// <summary>
    /// An empty text means that the list names no icon, null that there is no list.
    /// </summary>
    public string? GetDefaultHeroSkinIcon(string heroId) => ExpectList(heroId)?.DefaultSkinIcon;

    /// <summary>Asks without logging.</summary>
    public bool Has(string heroId, string skinId) => GetSkinsForHero(heroId)?.Any(skin => skin.Id == skinId) ?? false;

    HeroSkinsList? ListOf(string heroId) => HeroesSkinsList.FirstOrDefault(list => list.HeroId == heroId);

    HeroSkinsList? ExpectList(string heroId)
    {
        var list = ListOf(heroId);
        if (list is null)
            Log.Error($"No skins for hero {heroId} found");
        return list;
    }
}
