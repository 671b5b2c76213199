namespace Zarvel.Game.Competition;

/// <summary>How many tickets an advert or a place in a league is worth.</summary>
public sealed record TicketSettings
{
    public int AdditionTicketsForAd { get; init; } = 1;
    public required LeagueEliminationTicketClaim[] LeagueTicketRewards { get; init; }

    public TicketClaimRules[]? GetClaimRules(LeagueType leagueType, int subleagueIndex) =>
        Array.Find(LeagueTicketRewards, claim => claim.LeagueType == leagueType)?.SubLeagues.ElementAtOrDefault(subleagueIndex)?.Tickets;

    public TicketClaimRules? GetClaimRules(LeagueType leagueType, int subleagueIndex, int place) =>
        GetClaimRules(leagueType, subleagueIndex)?.FirstOrDefault(rule => rule.PlaceToClaim == place);
}

/// <summary>The tickets of one league, by its tables, lowest first.</summary>
public sealed record LeagueEliminationTicketClaim(LeagueType LeagueType, SubLeagueTicketRules[] SubLeagues);

/// <summary>The tickets of one table.</summary>
public sealed record SubLeagueTicketRules(TicketClaimRules[] Tickets);

/// <summary>The tickets of one place.</summary>
public sealed record TicketClaimRules(int PlaceToClaim, int TicketAmount);
