namespace Zarvel.Game.Bots;

/// <summary>What the tactics do with a team's members.</summary>
public static class BrainUtils
{
    /// <summary>People play whom they like; the bots fill up around them, first with one of every class.</summary>
    public static void ApplyTeamCharacterTypes(OrderedDictionary<HeroType, int> team, IReadOnlyCollection<BrainUser> brainUsers)
    {
        var wanted = team.SelectMany(share => Enumerable.Range(0, share.Value).Select(place => (Type: share.Key, Place: place)))
            .OrderBy(seat => seat.Place).Select(seat => seat.Type).ToList();
        foreach (var person in brainUsers.Where(user => !user.IsBot))
        {
            if (person.HeroType is { } chosen)
                wanted.Remove(chosen);
        }

        foreach (var (bot, type) in brainUsers.Where(user => user.IsBot).Zip(wanted))
            bot.SetHeroType(type);
    }

    public static void SortByLongestDistanceTo(Vector3 targetPosition, List<BrainUser> brainUsers) =>
        brainUsers.Sort((a, b) => Vector3.Distance(b.Position, targetPosition).CompareTo(Vector3.Distance(a.Position, targetPosition)));
}
