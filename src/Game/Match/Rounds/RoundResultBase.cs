namespace Zarvel.Game.Match;

/// <summary>How one round ended. The winner is 0 where a mode lets a round end without one.</summary>
public record RoundResultBase(int WinnerTeamId, int ScoreTeam1, int ScoreTeam2);
