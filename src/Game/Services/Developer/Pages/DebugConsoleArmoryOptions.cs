namespace Zarvel.Game.Services;

/// <summary>The console's page for the armory; it gets a tab with its first option.</summary>
public sealed class DebugConsoleArmoryOptions : DebugConsolePage;
