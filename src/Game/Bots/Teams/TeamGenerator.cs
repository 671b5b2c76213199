namespace Zarvel.Game.Bots;

/// <summary>Draws how many heroes of each class a team is to have.</summary>
public static class TeamGenerator
{
    /// <summary>Every class gets at least one, also in a team that is too small for that. It shuffles the list.</summary>
    public static OrderedDictionary<HeroType, int> Generate(int teamSize, List<HeroType> heroTypes)
    {
        if (heroTypes is [var only])
            return new() { [only] = teamSize };
        heroTypes.Shuffle();
        OrderedDictionary<HeroType, int> team = [];
        var rest = Math.Max(teamSize - heroTypes.Count, 0);
        foreach (var type in heroTypes)
        {
            var more = type == heroTypes[^1] ? rest : App.Current.Random.Range(0, rest + 1);
            team[type] = 1 + more;
            rest -= more;
        }

        return team;
    }
}
