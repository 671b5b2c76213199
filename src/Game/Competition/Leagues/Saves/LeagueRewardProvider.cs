namespace Zarvel.Game.Competition;

/// <summary>Keeps the reward for the end of a league on disk.</summary>
public sealed class LeagueRewardProvider() : SavedRecord<LeagueRewardData>("LeagueRewardTracker");

/// <summary>Empty while no reward waits.</summary>
public sealed class LeagueRewardData
{
    public LeagueEndReward? LeagueEndReward;
}

/// <summary>What the end of a league brings.</summary>
public sealed class LeagueEndReward
{
    public TournamentTicket? TicketReward;
}
