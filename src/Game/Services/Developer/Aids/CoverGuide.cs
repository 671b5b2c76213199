namespace Zarvel.Game.Services;

/// <summary>Marks an object of a test scene as a guide to cover; it does nothing by itself.</summary>
public sealed class CoverGuide : Component;
