namespace Zarvel.Game.Competition;

/// <summary>Where the player stands among the leagues; the last league has no next one.</summary>
public sealed record UserLeague(League CurrentLeague, League? NextLeague, int UserSubLeagueIndex)
{
    public SubLeague CurrentSubLeague => CurrentLeague.SubLeagues[UserSubLeagueIndex];
    public SubLeagueIdentifier Identifier => new(CurrentLeague.LeagueType, UserSubLeagueIndex);

    public static UserLeague? Find(IReadOnlyList<League> leagues, string? userId)
    {
        for (var i = 0; i < leagues.Count; i++)
        {
            var index = leagues[i].IndexOfSubLeagueWith(userId);
            if (index >= 0)
                return new(leagues[i], leagues.ElementAtOrDefault(i + 1), index);
        }

        return null;
    }
}
