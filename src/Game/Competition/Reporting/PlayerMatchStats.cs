namespace Zarvel.Game.Competition;

/// <summary>How one player did in a match; <paramref name="Position"/> is his place by fame, from 1.</summary>
public record struct PlayerMatchStats(User User, int TeamId, int Position, bool MVP, Stats Stats);
