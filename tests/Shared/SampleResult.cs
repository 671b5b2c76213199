namespace Zarvel.Testing;

/// <summary>A made-up match result for the summary scene.</summary>
public static class SampleResult
{
    static readonly string[] Names =
        ["Odile", "Marlow", "Nadia_K", "El Rayo", "Kite_", "Wolfram the Third of Saltcrane", "Ines", "Pim", "Tove", "Bo"];

    /// <summary>Shows the summary of a match that ended 5 to 3 for team 1, in which the local user came second of his team.</summary>
    /// <param name="localTeam">0 if he has only watched.</param>
    public static void ShowSummary(this TestGame game, int localTeam, int winner, int playersATeam = 4)
    {
        game.RunUntil(() => UserRepresentation.Instance.IsSet);
        var heroes = game.Get<HeroList>().GetIds();
        game.Get<MatchData>().UpdateData(Enumerable.Range(0, 2 * playersATeam).Select(Entry), 5, 3, winner, 0);
        Scenes.Load(SummaryScene.Path);
        game.Run(0.5f);

        PlayerMatchStats Entry(int index)
        {
            var user = localTeam != 0 && index == localTeam + 1
                ? UserRepresentation.Instance.User
                : new User
                {
                    Id = $"bot{index}", UserName = Names[index], CharacterId = heroes[(index + 3) % heroes.Length], AvatarId = 3 * index,
                };
            var stats = new Stats
            {
                Fame = 2340 - (210 * index), Kills = 15 - index, Deaths = 5 + index, Headshots = index % 4, Accuracy = 0.4f,
            };
            return new PlayerMatchStats(user, 1 + (index % 2), index + 1, MVP: index == 0, stats);
        }
    }
}
