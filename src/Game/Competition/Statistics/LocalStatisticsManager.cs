namespace Zarvel.Game.Competition;

/// <summary>Marks the scene object that stands for the device's statistics.</summary>
public sealed class LocalStatisticsManager : Component;
