namespace Zarvel.Game.Match;

/// <summary>The cutscene before a match.</summary>
public abstract class GameStartTimeline : Component
{
    /// <summary>The routine ends with the cutscene.</summary>
    public abstract Routine Play(int team, bool firstTime);
}
