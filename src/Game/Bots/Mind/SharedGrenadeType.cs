namespace Zarvel.Game.Bots;

/// <summary>A tree variable that holds a kind of grenade.</summary>
public sealed class SharedGrenadeType : Shared<GrenadeType>;
