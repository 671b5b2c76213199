namespace Zarvel.Game.Menus;

/// <summary>Not built yet: a practice target.</summary>
public class TargetTutorial;
