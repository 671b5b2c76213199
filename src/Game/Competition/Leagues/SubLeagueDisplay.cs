namespace Zarvel.Game.Competition;

/// <summary>Marks the scene object that stands for a sub-league.</summary>
public sealed class SubLeagueDisplay : Component;
