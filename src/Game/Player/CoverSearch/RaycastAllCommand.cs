namespace Zarvel.Game.Player;

/// <summary>Rays through several surfaces: each pass starts a small step inside the collider that the last one met.</summary>
public sealed class RaycastAllCommand(CastCommand[] commands, Hit[] results, int maxHits, float minStep)
    : CastAllCommand(commands, results, maxHits, "RaycastCommand")
{
    /// <summary>The most hits that anybody should ask of one ray.</summary>
    public const int MaxResults = 128;

    readonly float _minStep = minStep >= 0 ? minStep : throw new ArgumentException("minStep should be more or equal to zero");

    protected override Vector3 OriginAfter(Vector3 hitPoint, Vector3 direction) => hitPoint + direction * _minStep;
}
