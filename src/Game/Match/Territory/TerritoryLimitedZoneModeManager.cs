namespace Zarvel.Game.Match;

/// <summary>Not built yet: the limited-zone territory mode, whose phases the yard modes share.</summary>
public class TerritoryLimitedZoneModeManager
{
    /// <summary>The phase of a match that is fought over zones.</summary>
    public enum GamePhase
    {
        Default,
        Warmup,
        Break,
        Attack,
        Interlude,
        MatchEnd,
        RoundSummary,
        Introduction,
    }

    public GamePhase Phase => GamePhase.Default;

    public IReadOnlyList<ZoneBase> Zones => [];
}
