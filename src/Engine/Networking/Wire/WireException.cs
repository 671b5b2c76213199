namespace Zarvel.Engine;

/// <summary>Bytes from a peer that no honest peer of this build sends.</summary>
public sealed class WireException(string message) : Exception(message);
