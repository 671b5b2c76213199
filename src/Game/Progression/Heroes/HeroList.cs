namespace Zarvel.Game.Progression;

/// <summary>All heroes, in the order in which every list shows them.</summary>
public sealed record HeroList
{
    public IReadOnlyList<Hero> Heroes { get; init; } = [];

    public Hero? GetById(string? heroId) => Heroes.FirstOrDefault(hero => hero.Id == heroId);

    public string[] GetIds() => [.. Heroes.Select(hero => hero.Id)];
}
