namespace Zarvel.Game.Combat;

/// <summary>Not built yet: how a fighter takes and drops his shield.</summary>
public class PlayerShieldController;
