namespace Zarvel.Game.Match;

// SHELL(lead)
public class PlayerTeamController : NetworkComponent
{
    public PlayerVitals Vitals { get; } = null!;

    /// <summary>The side of a player, or the owner of a zone.</summary>
    public enum Ownership
    {
        Neutral,
        Team1,
        Team2,
    }

    /// <summary>A player's life state.</summary>
    public enum PlayerState
    {
        Alive,
        Dead,
        FirstRespawn,
    }
}
