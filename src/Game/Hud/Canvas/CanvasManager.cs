namespace Zarvel.Game.Hud;

// SHELL(ui)
public class CanvasManager
{
    /// <summary>What the match interface shows.</summary>
    public enum CanvasState
    {
        Start,
        JoinTeam,
        RoundEndedReplay,
        Paused,
        Stats,
        Death,
        Settings,
        Spectate,
        Shop,
        EndMatch,
        PlayerSpectator,
        RoundSummary,
        RoundEndedStatic,
        Introduction,
        Cutscene,
    }
}
