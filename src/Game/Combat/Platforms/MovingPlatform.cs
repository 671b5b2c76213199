namespace Zarvel.Game.Combat;

/// <summary>Not built yet: a platform that travels through an arena. No arena has one.</summary>
public sealed class MovingPlatform : NetworkComponent;
