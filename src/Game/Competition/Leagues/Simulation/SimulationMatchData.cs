namespace Zarvel.Game.Competition;

/// <summary>Who met the player in his last match: the next step leaves their fame as it is.</summary>
public sealed class SimulationMatchData
{
    public bool MatchDataAvailable;
    public List<string> userIds = [];
    public Stats BestStats;
}
