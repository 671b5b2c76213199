namespace Zarvel.Game.Player;

/// <summary>For fitting a cover's box to its colliders.</summary>
public static class CoverUtils
{
    /// <summary>In the world; the box of size 1 at the origin if there are none.</summary>
    public static Box CalculateBoundsByColliders(IEnumerable<Collider> colliders) => colliders
        .Select(collider => collider.Bounds)
        .DefaultIfEmpty(new Box(Vector3.Zero, new Vector3(0.5f)))
        .Aggregate((all, next) => all.Including(next));

    public static Box TranslateBounds(Box bounds, in Matrix4x4 matrix) => bounds.Transformed(matrix);

    /// <summary>Holds an object in another rotation until it is disposed.</summary>
    public readonly struct TransformRotationScope : IDisposable
    {
        readonly SceneObject _turned;
        readonly Quaternion _before;

        public TransformRotationScope(SceneObject transform, Quaternion rotation) =>
            (_turned, _before, transform.Rotation) = (transform, transform.Rotation, rotation);

        public void Dispose() => _turned.Rotation = _before;
    }
}
