namespace Zarvel.Game.Match;

/// <summary>A match is shown from the local player's side: his team is the blue one. Without him, team 1 is.</summary>
public static class LocalSide
{
    public static PlayerTeamController? Player =>
        LocalPlayerTeamController.LocalController is { } player && player.Exists() ? player : null;

    public static Ownership Team => Player?.Team == Ownership.Team2 ? Ownership.Team2 : Ownership.Team1;

    public static bool IsOwn(Ownership team) => team == Team;

    /// <summary>What belongs to teams 1 and 2, in the order in which the player sees it.</summary>
    public static (T Blue, T Red) Sort<T>(T team1, T team2) => Team == Ownership.Team1 ? (team1, team2) : (team2, team1);

    public static T Pick<T>(Ownership team, T blue, T red, T neutral) => team == Ownership.Neutral ? neutral : IsOwn(team) ? blue : red;
}
