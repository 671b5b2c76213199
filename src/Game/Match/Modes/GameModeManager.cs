namespace Zarvel.Game.Match;

/// <summary>The family of rules by which the phase display words its messages.</summary>
public enum GameMode { Domination, Execution }

/// <summary>Tells the phase display which wording the scene's mode wants.</summary>
public sealed class GameModeManager : NetworkComponent
{
    public GameMode ModeType { get; init; }
}
