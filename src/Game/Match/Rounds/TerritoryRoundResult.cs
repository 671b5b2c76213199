namespace Zarvel.Game.Match;

/// <summary>How a round of a territory mode ended, with the pillars that each team owned then.</summary>
public sealed record TerritoryRoundResult(int WinnerTeamId, int ScoreTeam1, int ScoreTeam2, int Team1Pillars, int Team2Pillars)
    : RoundResultBase(WinnerTeamId, ScoreTeam1, ScoreTeam2);
