namespace Zarvel.Game.Player;

/// <summary>Spheres through several surfaces: each pass starts at the point that the last one touched.</summary>
public sealed class SpherecastAllCommand(CastCommand[] commands, Hit[] results, int maxHits)
    : CastAllCommand(commands, results, maxHits, "SpherecastCommand")
{
    protected override Vector3 OriginAfter(Vector3 hitPoint, Vector3 direction) => hitPoint;
}
