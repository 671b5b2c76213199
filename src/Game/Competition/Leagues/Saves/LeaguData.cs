namespace Zarvel.Game.Competition;

/// <summary>The leagues as they are saved. The members' statistics and profiles are kept elsewhere, under the same ids.</summary>
public sealed class LeaguData
{
    public int ParticipatedLeagueDays;

    /// <summary>A file time, as text.</summary>
    public string? LasSimulationTime;
    public LeagueModel[] Leagues = [];
}

/// <summary>One saved league; its dates are file times.</summary>
public sealed class LeagueModel
{
    public long StartTimeUTC;
    public long EndTimeUTC;
    public string? LeagueId;
    public LeagueType LeagueType;
    public SubLeagueModel[] SubLeagues = [];
}

/// <summary>One saved table, its members in order of place.</summary>
public sealed class SubLeagueModel
{
    public string? SubLeagueId;
    public int Attemtps;
    public int MatchNumber;
    public LeagueMember[] MembersId = [];
}

/// <summary>One saved row.</summary>
public sealed class LeagueMember
{
    public string? MemberId;
    public int RankChange;
    public int PreviousFame;
}
