namespace Zarvel.Game.Match;

/// <summary>The family of rules that a scene belongs to.</summary>
public enum GameMode { Domination, Execution }

/// <summary>Names the family of the scene's mode. The rules themselves are those of its <see cref="GameModeBase"/>.</summary>
public sealed class GameModeManager : NetworkComponent
{
    public GameMode ModeType { get; init; }
}
