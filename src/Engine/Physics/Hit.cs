namespace Zarvel.Engine;

/// <summary>Where a cast met a collider; the default value means that it met none.</summary>
public readonly record struct Hit(Collider? Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public bool Found => Collider is not null;
}
