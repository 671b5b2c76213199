namespace Zarvel.Game.Combat;

/// <summary>Not built yet: a box that can be shot to pieces.</summary>
public class Destructible;
