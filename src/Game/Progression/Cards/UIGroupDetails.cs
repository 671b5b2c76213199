namespace Zarvel.Game.Progression;

/// <summary>Marks the heading of a class of heroes on the selection screen.</summary>
public sealed class UIGroupDetails : Component;
