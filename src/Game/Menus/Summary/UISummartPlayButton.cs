namespace Zarvel.Game.Menus;

/// <summary>Marks a "play again" button of the summary. Its click starts nothing: every match is started from the menu.</summary>
public sealed class UISummartPlayButton : Component;
