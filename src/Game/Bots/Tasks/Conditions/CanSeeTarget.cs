/*
 * Tests distance and angle first, and casts through the scene only for a target that passes both.
 * A cast collects hits into a shared buffer and compares the root objects of their owners, so the
 * parts of the two ends do not block the view. The optional second cast runs from the target back
 * to the source, and both must be clear.
 */
namespace Zarvel.Game.Bots;

/// <summary>Holds when a target lies in the field of view of the bot, or of another source, with nothing between them.</summary>
public sealed class CanSeeTarget : TreeCondition
{
    const float LeastBlockingDistance = 0.01f;

    public enum RaycastMethod { Linecast, Spherecast }

    readonly Shared<SceneObject?> _sourceObject = new();
    readonly Shared<SceneObject?> _targetObject = new();
    readonly Shared<float> _fieldOfViewAngle = 90;
    readonly Shared<float> _viewDistance = 1000;
    readonly Shared<LayerMask> _visibilityLayerMask = new();
    [TreeValue] readonly RaycastMethod _raycastMethod = RaycastMethod.Linecast;
    readonly Shared<float> _sphereCastRadius = 1;
    readonly Shared<bool> _raycastBothDirections = false;

    /// <summary>Whether trigger colliders, such as smoke, block the view.</summary>
    [TreeValue] readonly bool _queryTriggerInteraction = false;

    /// <summary>
    /// Each cast overwrites it, so its hits must be read before the next one.
    /// </summary>
    readonly Hit[] _hitBuffer = new Hit[6];

    protected override bool Holds()
    {
        var source = _sourceObject.Value ?? SceneObject;
        if (_targetObject.Value is not { } target || !IsInView(source, target.Position - source.Position))
            return false;

        // Adding the target's own layer lets a cast hit the target even when the configured mask
        // leaves it out.
        var mask = _visibilityLayerMask.Value | LayerMask.Of(target.Layer);
        return IsClear(source, target, mask) && (!_raycastBothDirections.Value || IsClear(target, source, mask));
    }

    /// <summary>
    /// Distance ignores height, but the angle does not; a field of view of 90 allows 45 degrees to
    /// either side.
    /// </summary>
    bool IsInView(SceneObject source, Vector3 way) =>
        way.Flat.Length() < _viewDistance.Value && Vector3.Angle(source.Forward, way) < _fieldOfViewAngle.Value / 2;

    bool IsClear(SceneObject from, SceneObject to, LayerMask mask)
    {
        var way = to.Position - from.Position;
        var line = _raycastMethod == RaycastMethod.Linecast;
        var length = line ? way.Length() : Math.Min(way.Length(), _viewDistance.Value);
        var radius = line ? 0 : _sphereCastRadius.Value;
        var count = Physics.CastAll(from.Position, way, length, mask, _hitBuffer, radius, _queryTriggerInteraction);

        foreach (var hit in _hitBuffer.AsSpan(0, count))
        {
            var owner = hit.Collider!.SceneObject.Root;
            // Hits are taken in buffer order: on a line, the target listed before a blocker counts
            // as seen.
            if (line && owner == to.Root)
                return true;
            if (hit.Distance >= LeastBlockingDistance && owner != from.Root && owner != to.Root)
                return false;
        }
        // Reaching the end without a blocker means clear, even if the target itself was not hit.
        return true;
    }
}
