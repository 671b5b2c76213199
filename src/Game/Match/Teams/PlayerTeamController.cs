namespace Zarvel.Game.Match;

// SHELL(lead)
public class PlayerTeamController : NetworkComponent
{
    public event Action<PlayerModelContainer>? CharacterLoadedEvent { add { } remove { } }

    public PlayerVitals Vitals { get; } = null!;
    public int TeamId => 0;

    public void ChangePlayerState(PlayerState state)
    {
    }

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
