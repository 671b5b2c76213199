namespace Zarvel.Game.Match;

/// <summary>Why a round ended.</summary>
public enum RoundEndReason
{
    TimeEnd,
    Score,
    WholeTeamEliminated,
}
