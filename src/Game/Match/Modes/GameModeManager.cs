namespace Zarvel.Game.Match;

public enum GameMode { Domination, Execution }

/// <summary>Tells the phase display which wording the scene's mode wants.</summary>
public sealed class GameModeManager : NetworkComponent
{
    public GameMode ModeType { get; init; }
}
