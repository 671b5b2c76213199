namespace Zarvel.Engine;

/// <summary>One ray or sphere cast of a batch; the default value hits nothing.</summary>
public readonly record struct CastCommand(Vector3 From, Vector3 Direction, float Length, LayerMask Mask, float Radius = 0);
