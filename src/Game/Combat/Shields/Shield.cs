namespace Zarvel.Game.Combat;

/// <summary>Not built yet: the shield that a fighter carries or sets down.</summary>
public class Shield;
