namespace Zarvel.Engine;

/// <summary>Marks the object whose other components are the effects on the whole picture.</summary>
public sealed class PostProcessing : Component;
