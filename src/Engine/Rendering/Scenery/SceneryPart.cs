namespace Zarvel.Engine;

/// <summary>What stands close together in a place, and is drawn or left out as one.</summary>
/// <param name="Far">The same without bevels and small pieces.</param>
public sealed record SceneryPart(SceneryLayer Layer, Mesh Near, Mesh Far);
