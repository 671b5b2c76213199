namespace Zarvel.Game.Match;

/// <summary>What points and zones add to a bot's judgement of its situation.</summary>
public sealed record YardModePointsTacticsSettingsSO : GameModeTacticsSettingsBase
{
    public int NeutralYardScore { get; init; } = 3;

    public int PointsAdvantageScore { get; init; } = -1;

    public int PointsDisadvantageScore { get; init; } = 1;

    public int YardsDisadvantageScore { get; init; } = 1;

    public int ScoreOfStanding(int pointsAhead, int zonesAhead) =>
        pointsAhead * (pointsAhead > 0 ? PointsAdvantageScore : -PointsDisadvantageScore)
        - Math.Min(zonesAhead, 0) * YardsDisadvantageScore;
}
