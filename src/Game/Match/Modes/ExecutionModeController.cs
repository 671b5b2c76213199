namespace Zarvel.Game.Match;

/// <summary>Plain rounds, as the base of all modes plays them.</summary>
public sealed class ExecutionModeController : GameModeBase;
