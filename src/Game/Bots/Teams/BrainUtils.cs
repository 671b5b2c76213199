namespace Zarvel.Game.Bots;

/// <summary>What the tactics do with a team's members.</summary>
public static class BrainUtils
{
    public static void ApplyTeamCharacterTypes(OrderedDictionary<HeroType, int> team, IEnumerable<BrainUser> brainUsers)
    {
        foreach (var (user, type) in brainUsers.Zip(team.SelectMany(share => Enumerable.Repeat(share.Key, share.Value))))
            user.SetHeroType(type);
    }

    public static void SortByLongestDistanceTo(Vector3 targetPosition, List<BrainUser> brainUsers) =>
        brainUsers.Sort((a, b) => Vector3.Distance(b.Position, targetPosition).CompareTo(Vector3.Distance(a.Position, targetPosition)));
}
