namespace Zarvel.Game.Menus;

/// <summary>Marks the summary's panel of statistics.</summary>
public sealed class UIPlayerSummaryStats : Component;
